import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';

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
import { isAnswerLost } from '@/shared/lib/command';

/** A payment that couldn't leave by then is off: its user may have gone. */
const DEPARTURE_LIMIT_MS = 10000;

class SumChangedError extends Error {
  override readonly message = 'Сумма изменилась. Проверьте её и подтвердите ещё раз';
}

const loadBalance = async (client: QueryClient) =>
  selectBalance(await client.fetchQuery({ ...getBalanceGetBalanceQueryOptions(), staleTime: 0 }));

/**
 * What became of a checkout whose answer was lost: a payment empties the cart. True: it was paid, but
 * its order can't be read.
 */
async function findPaidOrder(client: QueryClient): Promise<ShopOrder | boolean> {
  const { items } = await loadCart(client);
  if (items.length > 0) return false;
  const newest = { limit: 1, ...ORDER_SORTS.newest, page: 1 };
  const answer = await shopGetMyOrders(newest).catch(() => null);
  return answer?.items[0] ?? true;
}

/** Pays for the cart from the balance, if that takes exactly the sum that the user has confirmed. */
export function useCheckout(confirmedAmount: number) {
  const client = useQueryClient();
  /** A checkout was sent, and nobody knows what became of it. */
  const isUnsettled = useRef(false);

  const findUnheardOrder = async () => {
    const order = isUnsettled.current && (await findPaidOrder(client));
    if (order) isUnsettled.current = false;
    return order;
  };

  return useCartCommand(
    {
      name: CHECKOUT_MUTATION_KEY[1],
      send: async (useBonus: boolean): Promise<ShopOrder | null> => {
        const pressedAt = Date.now();
        const [cart, balance] = await Promise.all([loadCart(client), loadBalance(client)]);
        const paidOrder = await findUnheardOrder();
        if (paidOrder) return paidOrder === true ? null : paidOrder;
        // The server knows no sum but its own, and another device may have changed the cart.
        if (getCartTotals(cart, balance, useBonus).finalAmount !== confirmedAmount) {
          throw new SumChangedError();
        }
        if (Date.now() - pressedAt > DEPARTURE_LIMIT_MS) throw createNetworkFailure();

        isUnsettled.current = true;
        const { data: order } = await cartCheckout({ useBonus }).catch((error) => {
          isUnsettled.current = isAnswerLost(error);
          throw error;
        });
        isUnsettled.current = false;
        await emptyCart(client);
        return order;
      },
      wasCarriedOut: findUnheardOrder,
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
