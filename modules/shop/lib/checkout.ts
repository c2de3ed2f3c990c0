import { type QueryClient, useQueryClient } from '@tanstack/react-query';

import { BALANCE_KEYS, ORDER_SORTS, selectBalance } from '@/modules/payments/lib/payment-queries';
import {
  CHANGES_CART,
  CHECKOUT_MUTATION_KEY,
  emptyCart,
  loadCart,
} from '@/modules/shop/lib/cart-queries';
import { getCartTotals } from '@/modules/shop/lib/cart-totals';
import { getAnswerInTime } from '@/shared/api/answer-in-time';
import {
  getBalanceGetBalanceQueryOptions,
  getBalanceGetTransactionsQueryKey,
} from '@/shared/api/generated/endpoints/balance/balance';
import {
  type Cart,
  cartCheckout,
  getCartGetCartQueryKey,
} from '@/shared/api/generated/endpoints/cart/cart';
import {
  getShopGetMyOrdersQueryKey,
  shopGetMyOrders,
  type ShopOrder,
} from '@/shared/api/generated/endpoints/shop/shop';
import { ApiError, createNetworkFailure, getRequestErrorMessage } from '@/shared/api/http-client';
import { loadAnew } from '@/shared/api/load-anew';
import type { CommandRun } from '@/shared/lib/command';
import { isAnswerLost } from '@/shared/lib/lost-answer';
import { useCommand } from '@/shared/lib/use-command';

/** A payment that couldn't leave by then is off: its user may have gone. */
const DEPARTURE_LIMIT_MS = 10000;
/** Orders that take longer don't keep a payment from leaving. */
const ORDERS_LIMIT_MS = 5000;

/** Nothing was sent, for a reason that the user can read. */
class HeldPaymentError extends Error {}

/** What is said of a payment without an answer. As a lost one it lets all be read again that has changed. */
const tellOfPayment = (message: string) => new ApiError(0, undefined, message);

const UNCLEAR = 'Неизвестно, прошла ли оплата. Проверьте заказы, прежде чем платить снова';

const loadBalance = async (client: QueryClient) =>
  selectBalance(await loadAnew(client, getBalanceGetBalanceQueryOptions()));

/** Null: there is none. Undefined: nobody knows, and whoever can't see orders may pay all the same. */
async function findNewestOrder(): Promise<ShopOrder | null | undefined> {
  try {
    const { items } = await getAnswerInTime(
      shopGetMyOrders({ limit: 1, ...ORDER_SORTS.newest, page: 1 }),
      ORDERS_LIMIT_MS,
    );
    return items[0] ?? null;
  } catch {
    return undefined;
  }
}

/** Payments for one cart, sent until one is heard of. */
type Attempts = {
  count: number;
  /** The newest order before the first of them, as `findNewestOrder` has it. */
  lastOrderId: string | null | undefined;
  isSessionOver: () => boolean;
};

/** Those of which nobody knows what became of them. They outlive the dialog and its screen. */
let unheard: Attempts | null = null;

/** The order that one of the payments has made; null as long as the cart still waits for one. */
async function findPaidOrder(
  client: QueryClient,
  { lastOrderId }: Attempts,
): Promise<ShopOrder | null> {
  const cart = await loadCart(client).catch(() => null);
  if (!cart) throw tellOfPayment(UNCLEAR);
  // Asked for after the cart: a payment that has emptied it has made its order by now.
  const order = await findNewestOrder();
  const isNew = order && lastOrderId !== undefined && order.id !== lastOrderId;

  if (!isNew) {
    if (cart.items.length > 0) return null;
    // Another device may have emptied it.
    throw tellOfPayment(UNCLEAR);
  }
  unheard = null;
  if (cart.items.length === 0) return order;
  throw tellOfPayment(
    `Прошлая оплата прошла: заказ №${order.orderNumber}. Если нужен ещё один, подтвердите снова`,
  );
}

async function pay(
  client: QueryClient,
  useBonus: boolean,
  lastOrderId: Attempts['lastOrderId'],
  run: CommandRun,
): Promise<ShopOrder> {
  const attempts = (unheard ??= { count: 0, lastOrderId, isSessionOver: run.isSessionOver });
  attempts.count += 1;
  if (attempts.lastOrderId === undefined) attempts.lastOrderId = lastOrderId;
  try {
    const { data: order } = await cartCheckout({ useBonus }, run);
    unheard = null;
    await emptyCart(client);
    return order;
  } catch (error) {
    // Who gave it up asks by itself.
    if (run.signal.aborted) throw error;
    if (attempts.count === 1 && !isAnswerLost(error)) {
      unheard = null;
      throw error;
    }
    // It may have been carried out, or an earlier one was late and left nothing to pay for.
    const order = await findPaidOrder(client, attempts);
    if (order) return order;
    throw error;
  }
}

/** Tells carts apart that cost the same. */
export const describeGoods = (cart: Cart | undefined): string =>
  (cart?.items ?? [])
    .map(({ productId, quantity }) => `${quantity} ${productId}`)
    .sort()
    .join();

export type ConfirmedPayment = { goods: string; amount: number; useBonus: boolean };

/** Pays from the balance for exactly the goods and the sum that the user has confirmed. */
export function useCheckout({ goods, amount, useBonus }: ConfirmedPayment) {
  const client = useQueryClient();

  return useCommand({
    // What else changes the cart changes the sum.
    ...CHANGES_CART,
    name: CHECKOUT_MUTATION_KEY[1],
    send: async (_: void, run): Promise<ShopOrder> => {
      const pressedAt = Date.now();
      if (unheard?.isSessionOver()) unheard = null;
      const paidOrder = unheard && (await findPaidOrder(client, unheard));
      if (paidOrder) return paidOrder;

      const [cart, balance, lastOrder] = await Promise.all([
        loadCart(client),
        loadBalance(client),
        findNewestOrder(),
      ]);
      if (cart.items.length === 0) {
        // A payment that was looked for above may have arrived since.
        const lateOrder = unheard && (await findPaidOrder(client, unheard));
        if (lateOrder) return lateOrder;
        throw new HeldPaymentError('Корзина уже пуста. Возможно, заказ оплачен: проверьте заказы');
      }
      // The server pays for what it has, and another device may have changed the cart.
      if (getCartTotals(cart, balance, useBonus).finalAmount !== amount) {
        throw new HeldPaymentError('Сумма изменилась. Проверьте её и подтвердите ещё раз');
      }
      if (describeGoods(cart) !== goods) {
        throw new HeldPaymentError('Корзина изменилась. Проверьте её и подтвердите ещё раз');
      }
      if (Date.now() - pressedAt > DEPARTURE_LIMIT_MS) throw createNetworkFailure();
      return pay(client, useBonus, lastOrder && lastOrder.id, run);
    },
    wasCarriedOut: async () => (unheard && (await findPaidOrder(client, unheard))) ?? false,
    reads: [
      // Another device may have filled it again by the time of the answer.
      getCartGetCartQueryKey(),
      ...BALANCE_KEYS,
      getShopGetMyOrdersQueryKey(),
      getBalanceGetTransactionsQueryKey(),
    ],
    texts: {
      done: 'Оплата прошла успешно!',
      failed: (error) =>
        error instanceof HeldPaymentError
          ? error.message
          : getRequestErrorMessage(error, 'Произошла ошибка при оформлении заказа'),
    },
  });
}
