/*
 * Serves the caller's balance and their transactions, both read from the wallet and left
 * unchanged.
 */
import { paginate, success } from '@/server/core/answers';
import { type EndpointsOf, get } from '@/server/core/endpoint';
import { includesText } from '@/server/core/includes-text';
import { getWallet } from '@/server/payments/wallet';
import type * as Balance from '@/shared/api/generated/endpoints/balance/balance';

export const balance: EndpointsOf<typeof Balance> = {
  balanceGetBalance: get('/balance', ({ me }) => success({ balance: getWallet(me).balance })),

  balanceGetTransactions: get('/balance/transactions', ({ me, query }) => {
    // Searches descriptions alone, not amounts or types. The filter runs before paging, so pages
    // are cut from the matches rather than from the whole history.
    const found = getWallet(me).transactions.filter(({ description }) =>
      includesText(query.search, description),
    );
    return success(paginate('transactions', found, query));
  }),
};
