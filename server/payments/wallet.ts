/*
 * Holds the balance of each person, with their transactions and bonus tasks, as one record per
 * person. Without a seed it starts at zero with empty lists.
 */
import { createPersonalSlice } from '@/server/core/slices';
import { seedBonusTasks } from '@/server/payments/seed-bonus-tasks';
import { seedTransactions } from '@/server/payments/seed-transactions';
import type {
  BalanceAmounts,
  BalanceTransaction,
} from '@/shared/api/generated/endpoints/balance/balance';
import type { BonusTask } from '@/shared/api/generated/endpoints/bonus-tasks/bonus-tasks';

type Wallet = {
  /**
   * Amounts come as numbers or as decimal strings, so convert them before adding: '3200.00' + 1
   * gives '3200.001'.
   */
  balance: BalanceAmounts;
  /** The latest first. */
  transactions: BalanceTransaction[];
  bonusTasks: BonusTask[];
};

export const getWallet = createPersonalSlice<Wallet>(
  () => ({
    balance: { available: 0, revenue: 0, bonus: 0, pending: 0 },
    transactions: [],
    bonusTasks: [],
  }),
  {
    artist: () => ({
      balance: { available: '48250.75', revenue: '126940.10', bonus: 340, pending: '3200.00' },
      transactions: seedTransactions(),
      bonusTasks: seedBonusTasks(),
    }),
    sonya: () => ({ balance: { available: 900, revenue: 1200, bonus: 1000, pending: 0 } }),
    polus: () => ({ balance: { available: 12345.5, revenue: 98760, bonus: 0, pending: 0 } }),
  },
);
