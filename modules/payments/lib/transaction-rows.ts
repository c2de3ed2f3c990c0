/*
 * Describes the rows of a flat transaction list, and leaves the splitting into days to
 * `groupTransactionsByDay`, which gets the same `now`.
 */
import { groupTransactionsByDay } from '@/modules/payments/lib/payment-format';
import type { BalanceTransaction } from '@/shared/api/generated/endpoints/balance/balance';

/**
 * `kind` narrows the union: a day row has a label, while a transaction row carries the transaction
 * and two flags for its place.
 */
export type TransactionListRow =
  | { kind: 'day'; key: string; label: string }
  | {
      kind: 'transaction';
      key: string;
      transaction: BalanceTransaction;
      isFirst: boolean;
      isLast: boolean;
    };

/** Days and their operations as rows of one list: a day may hold hundreds. */
export const listTransactionRows = (
  transactions: readonly BalanceTransaction[],
  now = new Date(),
): TransactionListRow[] =>
  groupTransactionsByDay(transactions, now).flatMap((day) => [
    { kind: 'day', key: day.key, label: day.label },
    ...day.transactions.map((transaction, index) => ({
      kind: 'transaction' as const,
      key: transaction.id,
      transaction,
      isFirst: index === 0,
      isLast: index === day.transactions.length - 1,
    })),
  ]);
