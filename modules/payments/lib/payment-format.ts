/*
 * Turns raw balance and order values into the Russian texts a user reads: amounts, names,
 * statuses, times and day titles. Lookups take plain strings, so an unknown key ends in a general
 * word, the raw text, null or undefined, depending on the lookup. Transactions are grouped in a
 * single pass, with one `now` for all day titles.
 */
import type {
  BalanceTransaction,
  TransactionType,
} from '@/shared/api/generated/endpoints/balance/balance';
import { formatNearDay, getRecentDay } from '@/shared/lib/day-format';
import type { RowGroup } from '@/shared/lib/grouped-rows';
import { formatDate } from '@/shared/lib/read-date';

const MONEY = new Intl.NumberFormat('ru-RU', { maximumFractionDigits: 2 });
const COUNT = new Intl.NumberFormat('ru-RU');
/**
 * The h23 cycle writes midnight as 00:00, not 24:00.
 */
const TIME = new Intl.DateTimeFormat('ru-RU', {
  hour: '2-digit',
  minute: '2-digit',
  hourCycle: 'h23',
});

type Amount = number | string | null | undefined;

/** A text that is not wholly a number counts as 0. */
const toNumber = (amount: Amount) => Number(amount) || 0;

export const formatRubles = (amount: Amount): string => `${MONEY.format(toNumber(amount))} ₽`;

export const formatBonuses = (amount: Amount): string => `${COUNT.format(toNumber(amount))} Б`;

export function formatTransactionAmount({
  amount,
  currency,
}: Pick<BalanceTransaction, 'amount' | 'currency'>): string {
  // Any currency other than 'BONUS' is shown in rubles.
  const format = currency === 'BONUS' ? formatBonuses : formatRubles;
  // The sign is written by hand, so `Math.abs` keeps the formatter from adding a second minus:
  // -250 with 'BONUS' gives "−250 Б", and 0 gives a plus.
  return (amount < 0 ? '−' : '+') + format(Math.abs(amount));
}

/**
 * `satisfies` makes a missing or extra transaction type a compile error, while the Map's string
 * keys still allow a lookup of any text.
 */
const TRANSACTION_TYPE_NAMES = new Map<string, string>(
  Object.entries({
    deposit: 'Пополнение',
    withdrawal: 'Вывод',
    payment: 'Платеж',
    refund: 'Возврат',
    earnings: 'Доходы',
    bonus: 'Бонусы',
  } satisfies Record<TransactionType, string>),
);

export const getTransactionTypeName = (type: string): string =>
  TRANSACTION_TYPE_NAMES.get(type) ?? 'Операция';

export const TRANSACTION_STATUS_LABEL: Partial<Record<string, string>> = {
  pending: 'В ожидании',
  failed: 'Не выполнена',
};

/** In the order in which the orders are filtered by them. */
export const ORDER_STATUS = {
  pending: { label: 'В ожидании', tone: 'warning' },
  processing: { label: 'В обработке', tone: 'info' },
  in_progress: { label: 'Выполняется', tone: 'info' },
  completed: { label: 'Выполнен', tone: 'success' },
  delayed: { label: 'Задерживается', tone: 'warning' },
  failed: { label: 'Не выполнен', tone: 'danger' },
  cancelled: { label: 'Отменён', tone: 'danger' },
  refunded: { label: 'Возвращён', tone: 'muted' },
} as const;

export type OrderStatus = keyof typeof ORDER_STATUS;

/**
 * Counts own keys alone, so an inherited name such as 'toString' is no status.
 */
const isOrderStatus = (status: string): status is OrderStatus =>
  Object.hasOwn(ORDER_STATUS, status);

export const findOrderStatus = (status: string | null) =>
  status !== null && isOrderStatus(status) ? ORDER_STATUS[status] : null;

const PAYMENT_METHOD_NAMES = new Map([
  ['balance', 'Баланс'],
  ['card', 'Банковская карта'],
  ['yookassa', 'ЮKassa'],
  ['crypto', 'Криптовалюта'],
]);

/**
 * Case matters for the lookup only: 'CARD' finds its name, while an unknown method is returned as
 * it was written. Null and an empty text both count as not stated.
 */
export const getPaymentMethodName = (method: string | null | undefined): string =>
  method ? (PAYMENT_METHOD_NAMES.get(method.toLowerCase()) ?? method) : 'Не указан';

export const formatTime = (date: string): string => formatDate(date, TIME.format);

const formatDay = (date: Date, now: Date) => formatNearDay(date, now, 'full', 'plain');

/** Joins neighbours of one day, so the order of the server stays. */
export function groupTransactionsByDay(
  transactions: readonly BalanceTransaction[],
  now = new Date(),
): RowGroup<BalanceTransaction>[] {
  const groups: RowGroup<BalanceTransaction>[] = [];
  for (const transaction of transactions) {
    // `toDateString` cuts days by the device's time zone, so two moments share a key when their
    // local calendar day is the same.
    const key = formatDate(transaction.date, (date) => date.toDateString());
    const last = groups.at(-1);
    // With no group yet, `last?.key` is undefined and the first transaction opens one. Days in the
    // order A, A, B, A give three groups, because only the latest group is compared.
    if (last?.key === key) last.data.push(transaction);
    else {
      const title = formatDate(
        transaction.date,
        (date) => getRecentDay(date, now) ?? formatDay(date, now),
      );
      groups.push({ key, title, data: [transaction] });
    }
  }
  return groups;
}

export const formatOrderDate = (date: string, now: Date): string =>
  formatDate(date, (moment) => `${formatDay(moment, now)}, ${TIME.format(moment)}`);

type TitledOrder = {
  orderNumber: string | number;
  items?:
    readonly { productName?: string | null; product?: { name?: string | null } | null }[] | null;
};

export function getOrderTitle({ items, orderNumber }: TitledOrder): string {
  const names = (items ?? []).flatMap((item) => item.productName || item.product?.name || []);
  if (names.length > 1) return `${names[0]} и ещё ${names.length - 1}`;
  return names[0] ?? `Заказ ${orderNumber}`;
}
