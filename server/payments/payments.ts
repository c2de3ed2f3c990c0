import type { Family } from '@/server/core/family';
import { balance } from '@/server/payments/balance';
import { bonusTasks } from '@/server/payments/bonus-tasks';
import { tariffs } from '@/server/payments/tariffs';

export const payments = { endpoints: { ...balance, ...bonusTasks, ...tariffs } } satisfies Family;
