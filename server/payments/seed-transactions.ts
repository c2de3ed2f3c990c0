import { daysAgo } from '@/server/core/dates';
import type {
  BalanceTransaction,
  TransactionType,
} from '@/shared/api/generated/endpoints/balance/balance';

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

/** Every type, both currencies, three statuses; today, yesterday and last year among the days. */
export const seedTransactions = (): BalanceTransaction[] => [
  transaction(0, 'earnings', 12480.5, 'Роялти за прошлый месяц'),
  transaction(0, 'bonus', 10, 'Ежедневный бонус', { currency: 'BONUS' }),
  transaction(1, 'withdrawal', -15000, 'Вывод на карту', { status: 'pending' }),
  transaction(1, 'payment', -1990, 'Обложка для релиза «Первый снег»'),
  transaction(3, 'refund', 1990, 'Возврат за отменённый заказ'),
  transaction(5, 'deposit', 5000, 'Пополнение картой', { status: 'failed' }),
  transaction(6, 'deposit', 5000, ''),
  transaction(12, 'payment', -50, 'Скидка бонусами', { currency: 'BONUS' }),
  ...Array.from({ length: 14 }, (_, month) =>
    transaction(30 * (month + 1), 'earnings', 8000 + 350 * month, 'Роялти за месяц'),
  ),
  transaction(430, 'bonus', 100, 'Подарок за регистрацию', { currency: 'BONUS' }),
];
