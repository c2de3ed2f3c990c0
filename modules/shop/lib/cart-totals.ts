import type { Balance } from '@/modules/payments/lib/payment-queries';
import type { Cart, CartProduct } from '@/shared/api/generated/endpoints/cart/cart';
import { pluralizeRu } from '@/shared/lib/plural-ru';

/** How much of the bonus balance one order may spend. */
const BONUS_SPEND_PERCENT = 40;

export type CartTotals = {
  /** Whole bonus points that this cart may spend. */
  bonusAvailable: number;
  /** Those that it does spend. */
  bonusAmount: number;
  /** What the balance is charged. */
  finalAmount: number;
  /** What the balance lacks for it. */
  shortfall: number;
};

/** Sums of decimal fractions drift, and who has the exact sum must be able to pay. */
const roundToKopecks = (amount: number) => Math.round(amount * 100) / 100;

export const getBonusSpendLimit = (bonusBalance: number | string | null): number =>
  Math.max(0, Math.floor(((Number(bonusBalance) || 0) * BONUS_SPEND_PERCENT) / 100));

type CartSums = {
  items: readonly { quantity: number; product: Pick<CartProduct, 'bonusPrice'> | null }[];
  totalAmount: number;
  discountAmount: number;
  bonusBalance: number;
  availableBalance: number;
  isSpendingBonus: boolean;
};

export function calculateCartTotals({
  items,
  totalAmount,
  discountAmount,
  bonusBalance,
  availableBalance,
  isSpendingBonus,
}: CartSums): CartTotals {
  const payable = roundToKopecks(Math.max(0, totalAmount - discountAmount));
  const eligible = items.reduce(
    (sum, { product, quantity }) => sum + (product?.bonusPrice ?? 0) * quantity,
    0,
  );
  const bonusAvailable = Math.min(
    Math.floor(eligible),
    getBonusSpendLimit(bonusBalance),
    Math.floor(payable),
  );
  const bonusAmount = isSpendingBonus ? bonusAvailable : 0;
  const finalAmount = roundToKopecks(payable - bonusAmount);
  const shortfall = roundToKopecks(Math.max(0, finalAmount - availableBalance));
  return { bonusAvailable, bonusAmount, finalAmount, shortfall };
}

/** What isn't loaded counts as 0. */
export const getCartTotals = (
  cart: Cart | undefined,
  balance: Balance | undefined,
  isSpendingBonus: boolean,
): CartTotals =>
  calculateCartTotals({
    items: cart?.items ?? [],
    totalAmount: cart?.summary.totalAmount ?? 0,
    discountAmount: cart?.appliedCoupon?.discountAmount ?? 0,
    bonusBalance: balance?.bonus ?? 0,
    availableBalance: balance?.available ?? 0,
    isSpendingBonus,
  });

export const describeCartSize = (count: number): string =>
  count === 0 ? 'Корзина пуста' : pluralizeRu(count, ['товар', 'товара', 'товаров']);
