/*
 * Tracks whether each person has linked Telegram. The status becomes linked when linkTelegram
 * runs, and unlinked again when the person asks for it. Asking for a link token changes no status:
 * it returns a code of eight hex characters and the time it expires.
 */
import { randomBytes } from 'node:crypto';

import { success } from '@/server/core/answers';
import { daysAgo } from '@/server/core/dates';
import { del, type EndpointsOf, get, post } from '@/server/core/endpoint';
import { createPersonalSlice } from '@/server/core/slices';
import type { Person } from '@/server/people/person';
import type * as Telegram from '@/shared/api/generated/endpoints/telegram/telegram';

/**
 * Ten minutes, or 600,000 milliseconds, added to the current time for expiresAt.
 */
const CODE_LIFE_MS = 10 * 60 * 1000;

/**
 * Builds the linked form of the status; only a seed passes false for botStarted.
 */
const link = (
  telegramUsername: string,
  linkedAt: string,
  botStarted = true,
): Telegram.TelegramStatus => ({ isLinked: true, telegramUsername, linkedAt, botStarted });

export const getTelegram = createPersonalSlice<{ status: Telegram.TelegramStatus }>(
  () => ({ status: { isLinked: false } }),
  {
    artist: () => ({ status: link('leya_nord', daysAgo(90)) }),
    // Since before the service changed its bot.
    sonya: () => ({ status: link('sonya_rassvet', daysAgo(700), false) }),
  },
);

/** What the bot does with the code that it gets. */
export const linkTelegram = (person: Person, telegramUsername: string): void => {
  getTelegram(person).status = link(telegramUsername, new Date().toISOString());
};

export const telegram: EndpointsOf<typeof Telegram> = {
  telegramGetTelegramStatus: get('/telegram/status', ({ me }) => success(getTelegram(me).status)),

  telegramGenerateLinkToken: post('/telegram/generate-link-token', () =>
    success({
      token: randomBytes(4).toString('hex').toUpperCase(),
      expiresAt: new Date(Date.now() + CODE_LIFE_MS).toISOString(),
    }),
  ),

  telegramUnlinkTelegram: del('/telegram/unlink', ({ me }) => {
    // A whole new object, so that the old username and date do not linger.
    getTelegram(me).status = { isLinked: false };
  }),
};
