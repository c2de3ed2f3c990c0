/*
 * Builds a wallet's starting history, latest first, with dates counted back from the call.
 * Outgoing amounts are negative.
 */
import { daysAgo } from '@/server/core/dates';
import type {
  BalanceTransaction,
  TransactionType,
} from '@/shared/api/generated/endpoints/balance/balance';

/**
 * The id comes from type and day, so a second entry of the same type on one day needs its own id
 * in given, as the discount beside payment-1 has. Being spread last, given wins over every
 * default.
 */
const transaction = (
  days: number,
  type: TransactionType,
  amount: number,
  description: string,
  given: Partial<BalanceTransaction> = {},
): BalanceTransaction => ({
  id: `${type}-${days}`,
  type,
  status: 'completed',
  amount,
  currency: 'RUB',
  description,
  date: daysAgo(days),
  ...given,
});

/**
 * The royalties go round these names: number 5 takes index 5 % 4 = 1, the second track, with an
 * amount of 8.25 + 13.5 * 5 = 75.75.
 */
const TRACKS = ['Полярный день', 'Ночной поезд', 'Бумажные лодки', 'Первый снег'];

/** Every type and one that no app knows, both currencies, all statuses; four days and last year. */
export const seedTransactions = (): BalanceTransaction[] => [
  transaction(0, 'earnings', 12480.5, 'Роялти за прошлый месяц'),
  transaction(0, 'bonus', 10, 'Ежедневный бонус', { currency: 'BONUS' }),
  transaction(1, 'withdrawal', -15000, 'Вывод на карту', { status: 'pending' }),
  transaction(1, 'payment', -1990, 'Обложка для релиза «Первый снег»'),
  transaction(1, 'payment', -50, 'Скидка бонусами: промокод ЗИМА', {
    id: 'discount',
    currency: 'BONUS',
  }),
  transaction(2, 'refund', 1990, 'Возврат за отменённый заказ'),
  transaction(2, 'deposit', 5000, 'Пополнение картой', { status: 'failed' }),
  transaction(2, 'deposit', 5000, '', { id: 'nameless' }),
  transaction(2, 'correction' as TransactionType, 0, 'Сверка баланса'),
  ...Array.from({ length: 35 }, (_, index) =>
    transaction(3, 'earnings', 8.25 + 13.5 * index, `Роялти: ${TRACKS[index % TRACKS.length]}`, {
      id: `royalty-${index}`,
    }),
  ),
  transaction(380, 'bonus', 100, 'Подарок за регистрацию', { currency: 'BONUS' }),
];
