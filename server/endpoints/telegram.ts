/*
 * Reports the caller's Telegram link, issues a fresh token for linking and removes the link.
 */
import { success } from '@/server/core/answers';
import { del, type EndpointsOf, get, post } from '@/server/core/endpoint';
import { createSecret } from '@/server/core/secrets';
import type * as Telegram from '@/shared/api/generated/endpoints/telegram/telegram';

/**
 * Ten minutes, or 600000 ms, added to the current time to give expiresAt.
 */
const CODE_LIFE_MS = 10 * 60 * 1000;

export const telegram: EndpointsOf<typeof Telegram> = {
  telegramGetTelegramStatus: get('/telegram/status', ({ account }) => success(account.telegram)),

  telegramGenerateLinkToken: post('/telegram/generate-link-token', () =>
    success({
      token: createSecret(),
      expiresAt: new Date(Date.now() + CODE_LIFE_MS).toISOString(),
    }),
  ),

  telegramUnlinkTelegram: del('/telegram/unlink', ({ account }) => {
    // The whole object is replaced, so any other details of the link go with it.
    account.telegram = { isLinked: false };
  }),
};
