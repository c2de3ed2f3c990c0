/*
 * Pays for the caller's cart from the wallet and returns the stored order. The cart is priced in
 * kopecks, bonus points lower the price, and the refusals for an empty cart, a missing product or
 * too little money come before the first change. Then the wallet, the list of orders and the
 * basket are changed with no await between them, so no other request sees half of it.
 */
import { randomUUID } from 'node:crypto';

import { fromKopecks, toKopecks } from '@/server/core/money';
import { Refusal } from '@/server/core/refusal';
import type { State } from '@/server/core/state';
import { getWallet } from '@/server/payments/wallet';
import type { Person } from '@/server/people/person';
import { clearBasket, viewCart } from '@/server/shop/basket';
import { getOrders } from '@/server/shop/orders';
import { makeOrder, type StoredOrder } from '@/server/shop/seed-orders';
import type { Cart } from '@/shared/api/generated/endpoints/cart/cart';

const BONUS_SHARE = 0.4;

/** Whole points: what the products allow, of a part of what the person has. */
function countBonus({ items }: Cart, owned: number, payable: number): number {
  // A product without a bonusPrice allows no points. With 300 allowed, 500 owned and 75000 kopecks
  // to pay, the result is min(300, 200, 750) = 200.
  const allowed = items.reduce(
    (sum, { product, quantity }) => sum + (product?.bonusPrice ?? 0) * quantity,
    0,
  );
  return Math.min(allowed, Math.floor(owned * BONUS_SHARE), Math.floor(payable / 100));
}

/** Turns the cart into an order: the balance, the operations, the orders and the cart change as one. */
export function payForCart(state: State, person: Person, useBonus: boolean): StoredOrder {
  const cart = viewCart(state, person);
  if (cart.items.length === 0) throw new Refusal(400, 'Корзина пуста');
  const goods = cart.items.map(({ product, quantity }) => {
    if (!product) throw new Refusal(409, 'Одного из товаров больше нет в продаже');
    return { ...product, quantity };
  });

  const wallet = getWallet(person);
  const { orders } = getOrders(person);
  const discount = cart.appliedCoupon?.discountAmount ?? 0;
  const payable = toKopecks(cart.summary.totalAmount) - toKopecks(discount);
  const bonus = useBonus ? countBonus(cart, Number(wallet.balance.bonus), payable) : 0;
  // A point pays for one rouble, or 100 kopecks: 75000 with 200 points leaves 55000.
  const price = payable - bonus * 100;
  const rest = toKopecks(wallet.balance.available) - price;
  if (rest < 0) throw new Refusal(402, 'Недостаточно средств на балансе');

  // The floor makes a person's first order 10481; after the seeded ones, which go up to 10505, the
  // next is 10506.
  const number = Math.max(10480, ...orders.map(({ orderNumber }) => Number(orderNumber))) + 1;
  const order = makeOrder(number, goods, {
    status: 'processing',
    totalAmount: fromKopecks(price),
    discountAmount: discount,
    bonusAmount: bonus,
    couponCode: cart.appliedCoupon?.code ?? null,
  });

  // Nothing is recorded for a zero amount, so paying without points leaves no bonus operation.
  const charge = (amount: number, currency: string) =>
    amount > 0 &&
    wallet.transactions.unshift({
      id: randomUUID(),
      type: 'payment',
      status: 'completed',
      amount: -amount,
      currency,
      description: `Заказ №${number}`,
      date: order.createdAt,
    });
  charge(bonus, 'BONUS');
  // Charged second, so it lands above the points in the list.
  charge(price / 100, 'RUB');
  wallet.balance = {
    ...wallet.balance,
    available: fromKopecks(rest),
    bonus: Number(wallet.balance.bonus) - bonus,
  };
  orders.unshift(order);
  clearBasket(person);
  return order;
}
