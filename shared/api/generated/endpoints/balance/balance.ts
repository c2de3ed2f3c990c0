/*
 * Reads the user's balance and transaction history and starts withdrawals and deposits. The two
 * reads have typed answers; the two mutations declare none, so new amounts have to come from
 * balanceGetBalance.
 */
import type { PaginatedList } from '@/shared/api/envelope';
import { page, record } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

/** The server sends each amount as a number or as decimal text. */
export type BalanceAmounts = {
  /**
   * Convert before adding: if this is "100", then `available + 50` gives the text "10050", not
   * 150.
   */
  available: number | string;
  revenue: number | string;
  /** Bonus points; the other three are roubles. */
  bonus: number | string;
  pending: number | string;
};

export type TransactionType =
  'deposit' | 'withdrawal' | 'payment' | 'refund' | 'earnings' | 'bonus';

export type BalanceTransaction = {
  id: string;
  type: TransactionType;
  status: string;
  /** Below 0 when money or points went out. */
  amount: number;
  /** "BONUS" for bonus points; anything else is roubles. */
  currency: string;
  description: string;
  date: string;
};

export const {
  getUrl: getBalanceGetBalanceUrl,
  request: balanceGetBalance,
  getQueryKey: getBalanceGetBalanceQueryKey,
  getQueryOptions: getBalanceGetBalanceQueryOptions,
  useOperation: useBalanceGetBalance,
} = defineQuery('/balance', { answer: record<{ balance: BalanceAmounts }>('balance') });

/**
 * Text search, page size and page number are all optional. The path `'transactions[].id'` reaches
 * into the array, so it speaks of the id of each entry, not of the list.
 */
export const {
  getUrl: getBalanceGetTransactionsUrl,
  request: balanceGetTransactions,
  getQueryKey: getBalanceGetTransactionsQueryKey,
  getQueryOptions: getBalanceGetTransactionsQueryOptions,
  useOperation: useBalanceGetTransactions,
} = defineQuery('/balance/transactions', {
  answer: page<PaginatedList<'transactions', BalanceTransaction>>('transactions[].id'),
  params: type<{ search?: string; limit?: number; page?: number }>(),
});

/**
 * The body is typed only as `object`, so the compiler won't catch a misspelt or missing field.
 */
export const {
  getUrl: getBalanceWithdrawUrl,
  request: balanceWithdraw,
  getMutationKey: getBalanceWithdrawMutationKey,
  getMutationOptions: getBalanceWithdrawMutationOptions,
  useOperation: useBalanceWithdraw,
} = defineMutation('balanceWithdraw', 'POST', '/balance/withdraw', { body: type<object>() });

export const {
  getUrl: getBalanceDepositUrl,
  request: balanceDeposit,
  getMutationKey: getBalanceDepositMutationKey,
  getMutationOptions: getBalanceDepositMutationOptions,
  useOperation: useBalanceDeposit,
} = defineMutation('balanceDeposit', 'POST', '/balance/deposit', { body: type<object>() });
