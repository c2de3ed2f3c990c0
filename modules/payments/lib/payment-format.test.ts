/*
 * Pins down the texts that the payment screens show for amounts, operations, orders and dates. The
 * inputs include nulls, empty strings and unknown names, because the formatters are expected to
 * give a readable text for them instead of throwing. Dates are written without a zone, so they are
 * read as local time and the results don't depend on where the tests run.
 */
import {
  findOrderStatus,
  formatBonuses,
  formatOrderDate,
  formatRubles,
  formatTime,
  formatTransactionAmount,
  getOrderTitle,
  getPaymentMethodName,
  getTransactionTypeName,
  groupTransactionsByDay,
} from '@/modules/payments/lib/payment-format';
import type { BalanceTransaction } from '@/shared/api/generated/endpoints/balance/balance';

/**
 * Written as escapes because in an editor these characters look just like a plain space and a
 * hyphen.
 */
const NBSP = '\u00a0';
const MINUS = '\u2212';

// An amount that doesn't parse as a whole counts as zero: "12 рублей" doesn't become 12. Kopecks
// are rounded to two digits and lose trailing zeros. Thousands are parted by a non-breaking space,
// but the space before the sign is a plain one, which the components replace themselves.
it.each([
  [0, '0 ₽'],
  [null, '0 ₽'],
  ['12 рублей', '0 ₽'],
  [' 2.50 ', '2,5 ₽'],
  [1234.567, `1${NBSP}234,57 ₽`],
  [1000000, `1${NBSP}000${NBSP}000 ₽`],
])('writes %j roubles as "%s"', (amount, text) => {
  expect(formatRubles(amount)).toBe(text);
});

it('writes bonus points with up to three decimals', () => {
  expect(formatBonuses('1500.125')).toBe(`1${NBSP}500,125 Б`);
});

// The sign is always written, and zero gets a plus.
it.each([
  [-100, 'RUB', `${MINUS}100 ₽`],
  [0, 'RUB', '+0 ₽'],
  [2500.5, 'RUB', `+2${NBSP}500,5 ₽`],
  [-5, 'BONUS', `${MINUS}5 Б`],
])('writes an operation of %d %s as "%s"', (amount, currency, text) => {
  expect(formatTransactionAmount({ amount, currency })).toBe(text);
});

// `constructor` and `toString` exist on every plain object, so a bare lookup in a table would find
// them. An unknown payment method is shown as it came, while an empty or null one gets the
// fallback text.
it('names what it knows and nothing that only looks known', () => {
  expect(getTransactionTypeName('bonus')).toBe('Бонусы');
  expect(getTransactionTypeName('constructor')).toBe('Операция');
  expect(findOrderStatus('delayed')).toEqual({ label: 'Задерживается', tone: 'warning' });
  expect([findOrderStatus('toString'), findOrderStatus(null)]).toEqual([null, null]);
  expect(['YooKassa', 'sbp', '', null].map(getPaymentMethodName)).toEqual([
    'ЮKassa',
    'sbp',
    'Не указан',
    'Не указан',
  ]);
});

/**
 * The date doubles as the id, so dates within one list should differ.
 */
const operation = (date: string): BalanceTransaction => ({
  id: date,
  type: 'deposit',
  status: 'completed',
  amount: 1,
  currency: 'RUB',
  description: '',
  date,
});

const listLabels = (dates: string[], now: string) =>
  groupTransactionsByDay(dates.map(operation), new Date(now)).map(
    ({ title, data }) => `${title}: ${data.length}`,
  );

describe('days of operations', () => {
  // At 00:05 an operation made six minutes earlier, at 23:59, is already yesterday's: calendar
  // days count, not spans of 24 hours. The year is added when it differs from the current one.
  it('are named by the calendar, across midnight and the year', () => {
    const dates = ['2026-01-01T00:01', '2025-12-31T23:59', '2025-12-30T12:00', '2024-03-05T12:00'];
    expect(listLabels(dates, '2026-01-01T00:05')).toEqual([
      'Сегодня: 1',
      'Вчера: 1',
      '30 декабря 2025: 1',
      '5 марта 2024: 1',
    ]);
    expect(listLabels(['2026-03-05T12:00'], '2026-12-01T12:00')).toEqual(['5 марта: 1']);
  });

  // The last date belongs to today as well but comes after yesterday's, so it opens a second group
  // and the order of the input is kept.
  it('join neighbours only', () => {
    const dates = ['2026-06-02T10:00', '2026-06-02T09:00', '2026-06-01T09:00', '2026-06-02T08:00'];
    expect(listLabels(dates, '2026-06-02T12:00')).toEqual(['Сегодня: 2', 'Вчера: 1', 'Сегодня: 1']);
  });
});

// The operation itself isn't lost: it stays in a group whose title is empty.
it('shows a date that does not parse as an empty text', () => {
  const now = new Date('2026-06-02T12:00');
  expect(formatTime('soon')).toBe('');
  expect(formatOrderDate('', now)).toBe('');
  expect(listLabels(['soon'], '2026-06-02T12:00')).toEqual([': 1']);
});

it('writes the moment of an order', () => {
  const now = new Date('2026-06-02T12:00');
  expect(formatOrderDate('2026-03-05T09:05', now)).toBe('5 марта, 09:05');
  expect(formatOrderDate('2025-03-05T00:07', now)).toBe('5 марта 2025, 00:07');
});

// The second case has three items but counts one more: the first gives the title, "A" is counted,
// and the item without a name is not. With no name at all the order number is used.
it.each([
  [[{ productName: 'Обложка' }], 'Обложка'],
  [[{ productName: '', product: { name: 'Клип' } }, { productName: 'A' }, {}], 'Клип и ещё 1'],
  [[{ productName: '' }], 'Заказ 17'],
  [null, 'Заказ 17'],
])('titles an order of %j', (items, title) => {
  expect(getOrderTitle({ items, orderNumber: 17 })).toBe(title);
});
