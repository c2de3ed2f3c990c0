/*
 * Gathers the payment endpoints into one family and adds controls that act on a person found by
 * email, outside any request of theirs. Paying in changes the balance and records a transaction;
 * subscribing sets the professional tariff, or null to take it away.
 */
import { randomUUID } from 'node:crypto';

import type { Family } from '@/server/core/family';
import { fromKopecks, toKopecks } from '@/server/core/money';
import type { State } from '@/server/core/state';
import { balance } from '@/server/payments/balance';
import { bonusTasks } from '@/server/payments/bonus-tasks';
import { PROFESSIONAL_TARIFF } from '@/server/payments/seed-tariffs';
import { setTariff, tariffs } from '@/server/payments/tariffs';
import { getWallet } from '@/server/payments/wallet';
import { requirePerson } from '@/server/people/person';

export const payments = {
  endpoints: { ...balance, ...bonusTasks, ...tariffs },
  control: {
    /** Pays money in, which the app leaves to the website. */
    deposit: (state: State, email: string, amount: number): void => {
      // Written as a negation so that NaN is refused along with zero and negative amounts.
      if (!(amount > 0)) throw new Error('How much?');
      const wallet = getWallet(requirePerson(state, email));
      // Added up in kopecks to avoid fractions: 0.1 + 0.2 in floating point gives
      // 0.30000000000000004, while 10 + 20 kopecks are exactly 30.
      const available = fromKopecks(toKopecks(wallet.balance.available) + toKopecks(amount));
      wallet.balance = { ...wallet.balance, available };
      wallet.transactions.unshift({
        id: randomUUID(),
        type: 'deposit',
        status: 'completed',
        amount,
        currency: 'RUB',
        description: 'Пополнение баланса',
        date: new Date().toISOString(),
      });
    },

    /** Gives somebody the tariff that opens everything, or takes it away. */
    subscribe: (state: State, email: string, isSubscribed = true): void =>
      setTariff(requirePerson(state, email), isSubscribed ? PROFESSIONAL_TARIFF : null),
  },
} satisfies Family;
