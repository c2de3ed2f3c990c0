import { type QueryClient, useQueryClient } from '@tanstack/react-query';

import { BALANCE_KEYS, ORDER_SORTS, selectBalance } from '@/modules/payments/lib/payment-queries';
import {
  CART_SUBJECT,
  CHECKOUT_MUTATION_KEY,
  emptyCart,
  loadCart,
  useCartCommand,
} from '@/modules/shop/lib/cart-queries';
import { getCartTotals } from '@/modules/shop/lib/cart-totals';
import {
  getBalanceGetBalanceQueryOptions,
  getBalanceGetTransactionsQueryKey,
} from '@/shared/api/generated/endpoints/balance/balance';
import { cartCheckout } from '@/shared/api/generated/endpoints/cart/cart';
import {
  getShopGetMyOrdersQueryKey,
  shopGetMyOrders,
  type ShopOrder,
} from '@/shared/api/generated/endpoints/shop/shop';
import { createNetworkFailure, getRequestErrorMessage } from '@/shared/api/http-client';
import { loadAnew } from '@/shared/api/load-anew';
import { followSession } from '@/shared/api/session-tokens';
import { isAnswerLost } from '@/shared/lib/command';

/** A payment that couldn't leave by then is off: its user may have gone. */
const DEPARTURE_LIMIT_MS = 10000;

class SumChangedError extends Error {
  override readonly message = 'Сумма изменилась. Проверьте её и подтвердите ещё раз';
}

const loadBalance = async (client: QueryClient) =>
  selectBalance(await loadAnew(client, getBalanceGetBalanceQueryOptions()));

async function loadNewestOrder(): Promise<ShopOrder | undefined> {
  const { items } = await shopGetMyOrders({ limit: 1, ...ORDER_SORTS.newest, page: 1 });
  return items[0];
}

/** Payments for one cart, sent until one is heard of. */
type Attempts = {
  count: number;
  /** The newest order before the first of them. */
  lastOrderId: string | undefined;
  isSessionOver: () => boolean;
};

/** Those of which nobody knows what became of them. They outlive the dialog and its screen. */
let unheard: Attempts | null = null;

/** A payment leaves a new order and an empty cart. Either alone has another cause. */
async function findPaidOrder(
  client: QueryClient,
  attempts: Attempts | null,
): Promise<ShopOrder | null> {
  if (!attempts) return null;
  const [{ items }, order] = await Promise.all([loadCart(client), loadNewestOrder()]);
  if (items.length > 0 || !order || order.id === attempts.lastOrderId) return null;
  unheard = null;
  return order;
}

async function pay(
  client: QueryClient,
  useBonus: boolean,
  lastOrderId: string | undefined,
): Promise<ShopOrder> {
  const attempts = (unheard ??= { count: 0, lastOrderId, isSessionOver: followSession() });
  attempts.count += 1;
  try {
    const { data: order } = await cartCheckout({ useBonus });
    unheard = null;
    await emptyCart(client);
    return order;
  } catch (error) {
    if (isAnswerLost(error)) throw error;
    if (attempts.count === 1) unheard = null;
    // Another of them may have been late, and left nothing to pay for.
    const order = attempts.count > 1 && (await findPaidOrder(client, attempts));
    if (order) return order;
    throw error;
  }
}

export type ConfirmedPayment = { amount: number; useBonus: boolean };

/** Pays for the cart from the balance, if that takes exactly the sum that the user has confirmed. */
export function useCheckout({ amount, useBonus }: ConfirmedPayment) {
  const client = useQueryClient();

  return useCartCommand(
    {
      name: CHECKOUT_MUTATION_KEY[1],
      send: async (): Promise<ShopOrder> => {
        const pressedAt = Date.now();
        if (unheard?.isSessionOver()) unheard = null;
        const paidOrder = await findPaidOrder(client, unheard);
        if (paidOrder) return paidOrder;

        const [cart, balance, lastOrder] = await Promise.all([
          loadCart(client),
          loadBalance(client),
          // Whoever can't see orders may pay all the same.
          loadNewestOrder().catch(() => undefined),
        ]);
        // The server knows no sum but its own, and another device may have changed the cart.
        if (getCartTotals(cart, balance, useBonus).finalAmount !== amount) {
          throw new SumChangedError();
        }
        if (Date.now() - pressedAt > DEPARTURE_LIMIT_MS) throw createNetworkFailure();
        return pay(client, useBonus, lastOrder?.id);
      },
      wasCarriedOut: async () => (await findPaidOrder(client, unheard)) ?? false,
      reads: [...BALANCE_KEYS, getShopGetMyOrdersQueryKey(), getBalanceGetTransactionsQueryKey()],
      texts: {
        done: 'Оплата прошла успешно!',
        failed: (error) =>
          error instanceof SumChangedError
            ? error.message
            : getRequestErrorMessage(error, 'Произошла ошибка при оформлении заказа'),
      },
    },
    // What else changes the cart changes the sum.
    CART_SUBJECT,
  );
}
