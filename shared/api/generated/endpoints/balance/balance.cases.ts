/*
 * Pairs each balance operation with the request line expected of it; the Cyrillic search term must
 * leave as percent-encoded UTF-8, ahead of the limit.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  { name: 'balanceGetBalance', sends: 'GET /balance' },
  {
    name: 'balanceGetTransactions',
    sends: 'GET /balance/transactions?search=%D0%B0%D0%B2%D0%B0%D0%BD%D1%81&limit=20',
    params: { search: 'аванс', limit: 20 },
  },
  { name: 'balanceWithdraw', sends: 'POST /balance/withdraw', data: { any: 1 } },
  { name: 'balanceDeposit', sends: 'POST /balance/deposit', data: { any: 1 } },
];
