/*
 * Each row lays a few changed sums over `SUMS` and compares the whole result of
 * `calculateCartTotals`, so it states all four figures. A second test takes the size of a cart
 * through the Russian plural forms.
 */
import { calculateCartTotals, describeCartSize } from '@/modules/shop/lib/cart-totals';

/**
 * Payable is 1500 - 200 = 1300. The products allow 2 * 300 = 600 points and the balance 40 percent
 * of 1000 = 400, so 400 are spent, 900 is left to pay and 900 - 500 = 400 is lacking.
 */
const SUMS = {
  items: [{ quantity: 2, product: { bonusPrice: 300 } }],
  totalAmount: 1500,
  discountAmount: 200,
  bonusBalance: 1000,
  availableBalance: 500,
  isSpendingBonus: true,
};

it.each([
  ['points pay what products and balance allow', {}, [400, 400, 900, 400]],
  ['unwanted points stay', { isSpendingBonus: false }, [400, 0, 1300, 800]],
  ['a discount above the total', { discountAmount: 5000 }, [0, 0, 0, 0]],
  ['40 percent of few points is none', { bonusBalance: 2 }, [0, 0, 1300, 800]],
  [
    'points pay whole units alone',
    {
      totalAmount: 999.5,
      discountAmount: 0,
      items: [{ quantity: 9, product: { bonusPrice: 900 } }],
      bonusBalance: 9000,
    },
    [999, 999, 0.5, 0],
  ],
  [
    'fractions that don’t add up in binary',
    { totalAmount: 0.1 + 0.2, discountAmount: 0, isSpendingBonus: false, availableBalance: 0.3 },
    [0, 0, 0.3, 0],
  ],
  [
    'who topped up exactly what was missing can pay',
    {
      totalAmount: 1490.1,
      discountAmount: 0,
      isSpendingBonus: false,
      availableBalance: 48.2 + 1441.9,
    },
    [400, 0, 1490.1, 0],
  ],
])('%s', (_, given, [bonusAvailable, bonusAmount, finalAmount, shortfall]) => {
  // `toEqual` compares numbers exactly: 0.1 + 0.2 passes for 0.3 only because the sums are
  // rounded.
  expect(calculateCartTotals({ ...SUMS, ...given })).toEqual({
    bonusAvailable,
    bonusAmount,
    finalAmount,
    shortfall,
  });
});

// 11 ends in 1 and still takes the form of many.
it('counts what the cart holds', () => {
  expect([0, 1, 3, 11].map(describeCartSize)).toEqual([
    'Корзина пуста',
    '1 товар',
    '3 товара',
    '11 товаров',
  ]);
});
