/*
 * Answers with the caller's balance and with a page of their transactions, narrowed by an optional
 * search in the descriptions.
 */
import { paginate, success } from '@/server/core/answers';
import { type EndpointsOf, get } from '@/server/core/endpoint';
import type * as Balance from '@/shared/api/generated/endpoints/balance/balance';

export const balance: EndpointsOf<typeof Balance> = {
  balanceGetBalance: get('/balance', ({ account }) => success({ balance: account.balance })),

  balanceGetTransactions: get('/balance/transactions', ({ account, query }) => {
    const search = query.search?.toLowerCase() ?? '';
    // Every text contains the empty string, so without a search the whole history is paged.
    const found = account.transactions.filter(({ description }) =>
      description.toLowerCase().includes(search),
    );
    return success(paginate('transactions', found, query));
  }),
};
