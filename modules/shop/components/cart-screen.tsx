/*
 * Puts the cart page together from two queries, the cart and the balance, and from the bonus
 * switch kept here. These three give the totals that both the checkout block and the checkout
 * dialog receive, so the two show the same sums. Rows report quantities to one shared change
 * command, and the checkout block only asks for a dialog to be opened. Pulling to refresh reloads
 * both queries together.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { DepositSheet } from '@/modules/payments/components/deposit-sheet';
import { useBalanceSummary } from '@/modules/payments/lib/payment-queries';
import { CartCheckout } from '@/modules/shop/components/cart-checkout';
import { CartItemRow } from '@/modules/shop/components/cart-item-row';
import { CheckoutDialog } from '@/modules/shop/components/checkout-dialog';
import { ClearCartDialog } from '@/modules/shop/components/clear-cart-dialog';
import { useCart, useChangeCartQuantity, useIsCheckingOut } from '@/modules/shop/lib/cart-queries';
import { describeCartSize, getCartTotals } from '@/modules/shop/lib/cart-totals';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FramedGroup } from '@/shared/ui/framed-group';
import { CartShoppingSolidIcon } from '@/shared/ui/icons/cart-shopping-solid-icon';
import { PillAction } from '@/shared/ui/pill-action';
import { QueryView } from '@/shared/ui/query-view';
import { QuietEmpty } from '@/shared/ui/quiet-empty';
import { ScrollPage } from '@/shared/ui/scroll-page';

export function CartScreen() {
  const styles = useThemedStyles();
  // Kept on the screen because the totals, the checkout block and the dialog all depend on it. It
  // goes back to false when a payment is done, so the next order starts without bonuses.
  const [isSpendingBonus, setIsSpendingBonus] = useState(false);
  // One value for three overlays means that no two can be open together. The clear and checkout
  // dialogs are mounted only while open, so each opening starts them afresh; the deposit sheet
  // stays mounted and is told through isOpen.
  const [dialog, setDialog] = useState<'clear' | 'checkout' | 'deposit' | null>(null);
  // Date.now is passed uncalled, so React runs it once on mount. All rows are built against that
  // one moment, which doesn't advance with later renders.
  const [now] = useState(Date.now);

  const cart = useCart();
  // After an error the checkout block gets undefined as the available balance even if an older
  // figure is still in data, whereas the totals go on using that older figure.
  const balance = useBalanceSummary();
  // After a failed reload the sums stay as they were confirmed.
  const totals = getCartTotals(cart.data, balance.data, isSpendingBonus);
  // One command serves all rows. Its variables name the product being changed, and a row counts as
  // busy only if that is its own product; the other rows stay enabled.
  const change = useChangeCartQuantity();
  // Counts a checkout started from any screen, not just from the dialog below.
  const isCheckingOut = useIsCheckingOut();
  const closeDialog = () => setDialog(null);

  return (
    <CabinetScreen title="Корзина" isSectionHeader gutter={PAGE_GUTTER}>
      <ScrollPage
        onRefresh={() => Promise.all([cart.refetch(), balance.refetch()])}
        keyboardGap={SPACE.xl}
        gutter={PAGE_GUTTER}
        topSpace={0}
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
                  availableBalance={balance.isError ? undefined : balance.data?.available}
                  isSpendingBonus={isSpendingBonus}
                  isCheckingOut={isCheckingOut}
                  onToggleBonus={setIsSpendingBonus}
                  onDeposit={() => setDialog('deposit')}
                  onCheckout={() => setDialog('checkout')}
                  onClear={() => setDialog('clear')}
                />
              </View>
            )
          }
        </QueryView>
      </ScrollPage>

      {dialog === 'clear' && <ClearCartDialog onClose={closeDialog} />}
      {dialog === 'checkout' && (
        <CheckoutDialog
          totals={totals}
          onPaid={() => setIsSpendingBonus(false)}
          onClose={closeDialog}
        />
      )}
      <DepositSheet isOpen={dialog === 'deposit'} onClose={closeDialog} />
    </CabinetScreen>
  );
}

/**
 * Returns to the previous screen when there is one. Without history, as when the cart was opened
 * directly, it replaces the cart with the shop, so that going back doesn't lead to the empty cart
 * again.
 */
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
  cart: { gap: SPACE.lg, paddingTop: SPACE.sm },
  size: { color: palette.composerFaint },
}));
