import { useCart, useIsCartChanging } from '@/modules/shop/lib/cart-queries';
import type { CartTotals } from '@/modules/shop/lib/cart-totals';
import { describeGoods, useCheckout } from '@/modules/shop/lib/checkout';
import { formatShopMoney } from '@/modules/shop/lib/shop-card';
import { useDebouncedValue } from '@/shared/lib/use-debounced-value';
import { CommandDialog } from '@/shared/ui/command-dialog';

/**
 * How long new goods or a new sum stand before they can be confirmed: a cart that loads may change them
 * under the finger.
 */
const READING_MS = 600;

type CheckoutDialogProps = { totals: CartTotals; onPaid: () => void; onClose: () => void };

export function CheckoutDialog({ totals, onPaid, onClose }: CheckoutDialogProps) {
  const { finalAmount, bonusAmount, shortfall } = totals;
  const { data: cart } = useCart();
  const goods = describeGoods(cart);
  const checkout = useCheckout({ goods, amount: finalAmount, useBonus: bonusAmount > 0 });
  const isChanging = useIsCartChanging();
  const shown = `${finalAmount} for ${goods}`;
  const isUnread = useDebouncedValue(shown, READING_MS) !== shown;
  // After a payment of which nobody has heard there may be nothing left to pay for.
  const isEmpty = cart?.items.length === 0;

  return (
    <CommandDialog
      command={checkout}
      note="Оформление заказа"
      title="Оформить заказ?"
      subject={isEmpty ? undefined : `К оплате ${formatShopMoney(finalAmount)}`}
      confirmLabel="Оформить заказ"
      confirmingLabel="Оформляем…"
      isConfirmDisabled={isChanging || isUnread || shortfall > 0}
      success={{
        title: 'Оплата прошла успешно!',
        text: `Ваш заказ успешно оформлен и оплачен. Номер заказа: ${checkout.result?.orderNumber}`,
      }}
      onDone={() => {
        onPaid();
        onClose();
      }}
      onClose={onClose}
    />
  );
}
