import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { DepositSheet } from '@/modules/payments/components/deposit-sheet';
import { useBalanceSummary } from '@/modules/payments/lib/payment-queries';
import { CartCheckout } from '@/modules/shop/components/cart-checkout';
import { CartItemRow } from '@/modules/shop/components/cart-item-row';
import {
  useCart,
  useChangeCartQuantity,
  useClearCart,
  useIsCartChanging,
} from '@/modules/shop/lib/cart-queries';
import { describeCartSize, getCartTotals } from '@/modules/shop/lib/cart-totals';
import { useCheckout } from '@/modules/shop/lib/checkout';
import { formatShopMoney } from '@/modules/shop/lib/shop-card';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { useBottomInset } from '@/shared/ui/bottom-inset';
import { CommandDialog } from '@/shared/ui/command-dialog';
import { FramedGroup } from '@/shared/ui/framed-group';
import { CartShoppingSolidIcon } from '@/shared/ui/icons/cart-shopping-solid-icon';
import { PillAction } from '@/shared/ui/pill-action';
import { PullRefreshControl } from '@/shared/ui/pull-refresh-control';
import { QueryView } from '@/shared/ui/query-view';
import { QuietEmpty } from '@/shared/ui/quiet-empty';

export function CartScreen() {
  const styles = useThemedStyles();
  const bottomInset = useBottomInset();
  const [isSpendingBonus, setIsSpendingBonus] = useState(false);
  const [dialog, setDialog] = useState<'clear' | 'checkout' | 'deposit' | null>(null);
  const [now] = useState(Date.now);

  const cart = useCart();
  const balance = useBalanceSummary();
  const knownBalance = balance.isError ? undefined : balance.data;
  const totals = getCartTotals(cart.data, knownBalance, isSpendingBonus);
  const change = useChangeCartQuantity();
  const isChanging = useIsCartChanging();
  const clearing = useClearCart();
  const checkout = useCheckout(totals.finalAmount);

  const closeDialog = () => setDialog(null);
  const closeCheckout = () => {
    checkout.forget();
    closeDialog();
  };

  return (
    <CabinetScreen title="Корзина" isSectionHeader gutter={PAGE_GUTTER}>
      <KeyboardAwareScrollView
        keyboardShouldPersistTaps="handled"
        refreshControl={
          <PullRefreshControl onRefresh={() => Promise.all([cart.refetch(), balance.refetch()])} />
        }
        contentContainerStyle={[styles.content, { paddingBottom: bottomInset + SPACE.xxl }]}
      >
        <QueryView query={cart} errorMessage="Ошибка при получении корзины">
          {(loaded) =>
            loaded.items.length === 0 ? (
              <EmptyCart />
            ) : (
              <View style={styles.cart}>
                <AppText variant="composerChip" style={styles.size}>
                  {describeCartSize(loaded.summary.itemCount)}
                </AppText>
                <FramedGroup>
                  {loaded.items.map((item) => (
                    <CartItemRow
                      key={item.id}
                      item={item}
                      now={now}
                      isBusy={change.isRunning && change.variables?.productId === item.productId}
                      onChangeQuantity={(quantity) =>
                        change.run({ productId: item.productId, quantity })
                      }
                    />
                  ))}
                </FramedGroup>
                <CartCheckout
                  cart={loaded}
                  totals={totals}
                  availableBalance={knownBalance?.available}
                  isSpendingBonus={isSpendingBonus}
                  isCheckingOut={checkout.isRunning}
                  onToggleBonus={setIsSpendingBonus}
                  onDeposit={() => setDialog('deposit')}
                  onCheckout={() => setDialog('checkout')}
                  onClear={() => setDialog('clear')}
                />
              </View>
            )
          }
        </QueryView>
      </KeyboardAwareScrollView>

      {dialog === 'clear' && (
        <CommandDialog
          command={clearing}
          note="Очистка"
          title="Вы уверены, что хотите очистить корзину?"
          confirmLabel="Очистить"
          confirmingLabel="Очищаем…"
          confirmVariant="softDanger"
          onClose={closeDialog}
        />
      )}
      {dialog === 'checkout' && (
        <CommandDialog
          command={checkout}
          variables={totals.bonusAmount > 0}
          note="Оформление заказа"
          title="Оформить заказ?"
          subject={`К оплате ${formatShopMoney(totals.finalAmount)}`}
          confirmLabel="Оформить заказ"
          confirmingLabel="Оформляем…"
          isConfirmDisabled={isChanging || totals.shortfall > 0}
          success={{
            title: 'Оплата прошла успешно!',
            text:
              'Ваш заказ успешно оформлен и оплачен.' +
              (checkout.result ? ` Номер заказа: ${checkout.result.orderNumber}` : ''),
          }}
          onDone={() => {
            setIsSpendingBonus(false);
            closeCheckout();
          }}
          onClose={closeCheckout}
        />
      )}
      <DepositSheet isOpen={dialog === 'deposit'} onClose={closeDialog} />
    </CabinetScreen>
  );
}

function EmptyCart() {
  const router = useRouter();
  return (
    <QuietEmpty icon={CartShoppingSolidIcon} title="Пока тут пусто">
      <PillAction
        tone="accent"
        label="Перейти в магазин"
        isInline
        onPress={() => (router.canGoBack() ? router.back() : router.replace('/shop'))}
      />
    </QuietEmpty>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  content: { paddingHorizontal: PAGE_GUTTER },
  cart: { gap: SPACE.lg, paddingTop: SPACE.sm },
  size: { color: palette.composerFaint },
}));
