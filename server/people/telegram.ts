import { success } from '@/server/core/answers';
import { daysAgo } from '@/server/core/dates';
import { del, type EndpointsOf, get, post } from '@/server/core/endpoint';
import { createSecret } from '@/server/core/secrets';
import { createPersonalSlice } from '@/server/core/slices';
import type { Person } from '@/server/people/person';
import type * as Telegram from '@/shared/api/generated/endpoints/telegram/telegram';

const CODE_LIFE_MS = 10 * 60 * 1000;

const link = (telegramUsername: string, linkedAt: string): Telegram.TelegramStatus => ({
  isLinked: true,
  telegramUsername,
  linkedAt,
  botStarted: true,
});

export const getTelegram = createPersonalSlice<{ status: Telegram.TelegramStatus }>(
  () => ({ status: { isLinked: false } }),
  { artist: () => ({ status: link('leya_nord', daysAgo(90)) }) },
);

/** What the bot does with the code that it gets. */
export const linkTelegram = (person: Person, telegramUsername: string): void => {
  getTelegram(person).status = link(telegramUsername, new Date().toISOString());
};

export const telegram: EndpointsOf<typeof Telegram> = {
  telegramGetTelegramStatus: get('/telegram/status', ({ me }) => success(getTelegram(me).status)),

  telegramGenerateLinkToken: post('/telegram/generate-link-token', () =>
    success({
      token: createSecret(),
      expiresAt: new Date(Date.now() + CODE_LIFE_MS).toISOString(),
    }),
  ),

  telegramUnlinkTelegram: del('/telegram/unlink', ({ me }) => {
    getTelegram(me).status = { isLinked: false };
  }),
};
