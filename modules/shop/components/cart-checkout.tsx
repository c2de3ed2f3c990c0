/*
 * Shows what a cart costs and lets the user order or clear it. It holds no state and works out no
 * amounts: cart, totals and balance come in as props, and the presses handled here go out through
 * callbacks. The bonus switch therefore changes the sums only when the parent passes new totals.
 * CartSums and Shortfall draw the parts of the framed group that depend on which amounts are known
 * or above zero.
 */
import { View } from 'react-native';

import { CartPromoCode } from '@/modules/shop/components/cart-promo-code';
import type { CartTotals } from '@/modules/shop/lib/cart-totals';
import { formatShopMoney, formatWholeShopMoney } from '@/modules/shop/lib/shop-card';
import type { Cart } from '@/shared/api/generated/endpoints/cart/cart';
import { formatCount } from '@/shared/lib/format-count';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FramedGroup } from '@/shared/ui/framed-group';
import { GiftSolidIcon } from '@/shared/ui/icons/gift-solid-icon';
import { PlusSolidIcon } from '@/shared/ui/icons/plus-solid-icon';
import { LiveRegion } from '@/shared/ui/live-region';
import { PillAction } from '@/shared/ui/pill-action';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { QuietFact } from '@/shared/ui/quiet-fact';
import { SettingsToggleRow } from '@/shared/ui/settings-list';

type CartCheckoutProps = {
  cart: Cart;
  /**
   * Worked out by the caller, and has to agree with isSpendingBonus, since the switch and the sums
   * are drawn from separate props.
   */
  totals: CartTotals;
  /** None while it isn't known. */
  availableBalance: number | undefined;
  isSpendingBonus: boolean;
  /**
   * Relabels the order button, shows it as loading and keeps the cart from being cleared
   * meanwhile.
   */
  isCheckingOut: boolean;
  onToggleBonus: (isSpendingBonus: boolean) => void;
  onDeposit: () => void;
  onCheckout: () => void;
  onClear: () => void;
};

export function CartCheckout({
  cart,
  totals,
  availableBalance,
  isSpendingBonus,
  isCheckingOut,
  onToggleBonus,
  onDeposit,
  onCheckout,
  onClear,
}: CartCheckoutProps) {
  const styles = useThemedStyles();
  // An unknown balance is not a shortage: with a shortfall of 300 and no balance yet, the warning
  // stays hidden. The order button tests for the missing balance separately and is disabled all
  // the same.
  const isShort = availableBalance !== undefined && totals.shortfall > 0;

  return (
    <View style={styles.panel}>
      <CartPromoCode appliedCoupon={cart.appliedCoupon} />
      <FramedGroup>
        {totals.bonusAvailable > 0 ? (
          <SettingsToggleRow
            icon={GiftSolidIcon}
            title="Потратить бонусы"
            meta={`${formatCount(totals.bonusAvailable)} Б`}
            isEnabled={isSpendingBonus}
            onChange={onToggleBonus}
          />
        ) : null}
        <CartSums cart={cart} totals={totals} availableBalance={availableBalance} />
        <View accessible style={[styles.row, styles.total]}>
          <AppText variant="contentName" style={styles.totalLabel}>
            К оплате
          </AppText>
          <AppText variant="priceValue" style={styles.text}>
            {formatWholeShopMoney(totals.finalAmount)}
          </AppText>
        </View>
        {isShort ? <Shortfall amount={totals.shortfall} onDeposit={onDeposit} /> : null}
      </FramedGroup>
      <View style={styles.actions}>
        <PillAction
          tone="accent"
          label={isCheckingOut ? 'Оформляем…' : 'Оформить заказ'}
          isLoading={isCheckingOut}
          isDisabled={availableBalance === undefined || isShort}
          onPress={onCheckout}
        />
        <PillAction
          tone="quiet"
          label="Очистить корзину"
          isDisabled={isCheckingOut}
          onPress={onClear}
        />
      </View>
    </View>
  );
}

/**
 * The sum and the balance are always listed, the discount and the bonuses only above zero. The
 * minus signs are part of the text, so both deductions have to arrive as positive amounts.
 */
function CartSums({
  cart: { summary, appliedCoupon },
  totals: { bonusAmount },
  availableBalance,
}: Pick<CartCheckoutProps, 'cart' | 'totals' | 'availableBalance'>) {
  const styles = useThemedStyles();
  // No coupon counts as a discount of 0, which leaves its fact out.
  const discount = appliedCoupon?.discountAmount ?? 0;
  return (
    <View style={[styles.row, styles.sums]}>
      <QuietFact label="Сумма" value={formatShopMoney(summary.totalAmount)} />
      {discount > 0 ? <QuietFact label="Скидка" value={`−${formatShopMoney(discount)}`} /> : null}
      {bonusAmount > 0 ? (
        <QuietFact label="Бонусами" value={`−${formatShopMoney(bonusAmount)}`} />
      ) : null}
      <QuietFact
        label="На балансе"
        value={availableBalance === undefined ? '…' : formatShopMoney(availableBalance)}
      />
    </View>
  );
}

/**
 * Mounted only while the balance is known and the shortfall is above zero. The alert role marks
 * the text as urgent for screen readers, and the chip beside it leads to the deposit.
 */
function Shortfall({ amount, onDeposit }: { amount: number; onDeposit: () => void }) {
  const styles = useThemedStyles();
  return (
    <View style={[styles.row, styles.shortfall]}>
      <LiveRegion role="alert" style={styles.shortfallText}>
        <AppText variant="dialogText" tone="danger">
          {`Не хватает ${formatShopMoney(amount)} — пополните баланс, чтобы оформить заказ.`}
        </AppText>
      </LiveRegion>
      <QuietChip label="Пополнить" icon={PlusSolidIcon} isInline onPress={onDeposit} />
    </View>
  );
}

/**
 * The sums, the total and the shortfall share the padding of row and add their own layout, so a
 * change to row moves all three together.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  panel: { gap: SPACE.lg },
  row: { paddingVertical: SPACE.md + SPACE.xxs, paddingHorizontal: SPACE.lg },
  sums: { gap: SPACE.sm },
  total: { flexDirection: 'row', alignItems: 'baseline', gap: SPACE.md },
  totalLabel: { flex: 1, color: palette.contentText },
  text: { color: palette.contentText },
  shortfall: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  shortfallText: { flex: 1 },
  actions: { gap: SPACE.sm },
}));
