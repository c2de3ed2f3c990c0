import { type QueryKey, useQuery, useQueryClient } from '@tanstack/react-query';

import type { ApiEnvelope } from '@/shared/api/envelope';
import {
  balanceGetTransactions,
  type BalanceAmounts,
  getBalanceGetBalanceQueryKey,
  getBalanceGetBalanceQueryOptions,
  getBalanceGetTransactionsQueryKey,
} from '@/shared/api/generated/endpoints/balance/balance';
import {
  getShopGetMyOrdersQueryKey,
  type OrderStatus,
  shopGetMyOrders,
  type ShopOrdersParams,
} from '@/shared/api/generated/endpoints/shop/shop';
import {
  getTariffsGetMyEntitlementsQueryKey,
  getTariffsGetMyTariffQueryKey,
  useTariffsGetMyTariff,
  type UserTariff,
} from '@/shared/api/generated/endpoints/tariffs/tariffs';
import { usePagedList } from '@/shared/api/use-paged-list';
import { joinCopies } from '@/shared/lib/join-copies';

export const TRANSACTIONS_PAGE_SIZE = 20;
export const ORDERS_PAGE_SIZE = 20;

/** The number that a text begins with; 0 when there is none. */
const readAmount = (amount: unknown) => Number.parseFloat(String(amount)) || 0;

export type Balance = Record<keyof BalanceAmounts, number>;

export const selectBalance = ({ data }: ApiEnvelope<{ balance: BalanceAmounts }>): Balance => ({
  available: readAmount(data.balance.available),
  revenue: readAmount(data.balance.revenue),
  bonus: readAmount(data.balance.bonus),
  pending: readAmount(data.balance.pending),
});

export const useBalanceSummary = () =>
  useQuery(getBalanceGetBalanceQueryOptions({ query: { select: selectBalance } }));

/** Null: no tariff, which the server may also say by an envelope around nothing. */
export const selectTariff = (tariff: UserTariff | null) => (tariff?.name ? tariff : null);

export const useMyTariff = () => useTariffsGetMyTariff({ query: { select: selectTariff } });

/** What a payment changes besides its lists: the balance, the tariff and what the tariff opens. */
export const BALANCE_KEYS: readonly QueryKey[] = [
  getBalanceGetBalanceQueryKey(),
  getTariffsGetMyTariffQueryKey(),
  getTariffsGetMyEntitlementsQueryKey(),
];

export function useRefreshBalance(): () => Promise<unknown> {
  const queryClient = useQueryClient();
  return () =>
    Promise.all(BALANCE_KEYS.map((queryKey) => queryClient.invalidateQueries({ queryKey })));
}

/** The operations on the balance. One that two pages hold is listed twice. */
export const useTransactions = () =>
  usePagedList({
    queryKey: getBalanceGetTransactionsQueryKey({ limit: TRANSACTIONS_PAGE_SIZE }),
    list: 'transactions',
    pageSize: TRANSACTIONS_PAGE_SIZE,
    loadPage: ({ page, limit, signal }) => balanceGetTransactions({ limit, page }, { signal }),
    select: (pages) => ({
      transactions: pages.flatMap(({ transactions }) => transactions),
      total: pages.at(-1)?.pagination.total ?? 0,
    }),
  });

export type OrderSort = 'newest' | 'oldest' | 'relevance';

export const ORDER_SORTS: Record<OrderSort, Required<Pick<ShopOrdersParams, 'sort' | 'order'>>> = {
  newest: { sort: 'createdAt', order: 'DESC' },
  oldest: { sort: 'createdAt', order: 'ASC' },
  relevance: { sort: 'updatedAt', order: 'DESC' },
};

export type OrderFilters = { search: string; status: OrderStatus | null; sort: OrderSort };

/** The members stand in the order in which the address names them. */
export function toOrdersParams({ search, status, sort }: OrderFilters): ShopOrdersParams {
  const text = search.trim();
  return {
    limit: ORDERS_PAGE_SIZE,
    ...(text && { search: text }),
    ...(status && { status }),
    ...ORDER_SORTS[sort],
  };
}

/** The user's orders. Other filters keep the rows until theirs have come. */
export function useOrders(filters: OrderFilters) {
  const params = toOrdersParams(filters);
  return usePagedList({
    queryKey: getShopGetMyOrdersQueryKey(params),
    list: 'items',
    pageSize: ORDERS_PAGE_SIZE,
    loadPage: ({ page, signal }) => shopGetMyOrders({ ...params, page }, { signal }),
    select: (pages) => ({
      orders: joinCopies(pages.flatMap(({ items }) => items)),
      total: pages.at(-1)?.pagination.total ?? 0,
    }),
    keepsRows: true,
  });
}
