import { useEffect, useState } from 'react';

import { isWaitingForBotStart, toTelegramStatus } from '@/modules/settings/lib/telegram-status';
import {
  getTelegramGetTelegramStatusQueryKey,
  telegramGenerateLinkToken,
  telegramGetTelegramStatus,
  telegramUnlinkTelegram,
  useTelegramGetTelegramStatus,
} from '@/shared/api/generated/endpoints/telegram/telegram';
import { showToast } from '@/shared/lib/show-toast';
import { useCommand } from '@/shared/lib/use-command';

const STATUS_KEY = getTelegramGetTelegramStatusQueryKey();
const STATUS_POLL_MS = 3000;

const TELEGRAM_SUBJECT = ['telegram'];
const UNLINKED = 'Telegram отвязан';

/** What the user sends to the bot; it expires at a moment in milliseconds. */
export type LinkCode = { token: string; expiresAt: number };

/** Links the account to the Telegram bot: the user sends it a code, and the server tells when it came. */
export function useTelegramLink() {
  const [heldCode, setHeldCode] = useState<LinkCode | null>(null);
  const status = useTelegramGetTelegramStatus({
    query: {
      select: toTelegramStatus,
      refetchInterval: () => heldCode !== null && Date.now() < heldCode.expiresAt && STATUS_POLL_MS,
      // The user may come back from the bot.
      refetchOnWindowFocus: ({ state }) => (isWaitingForBotStart(state.data) ? 'always' : true),
    },
  });
  const isLinked = status.data?.isLinked === true;

  const generate = useCommand({
    subject: TELEGRAM_SUBJECT,
    name: 'generate',
    isExclusive: true,
    send: async (_, run) => {
      const { data } = await telegramGenerateLinkToken(run);
      setHeldCode({ token: data.token, expiresAt: Date.parse(data.expiresAt) });
    },
    texts: { anyFailure: 'Не удалось получить код. Попробуйте ещё раз' },
  });

  const unlink = useCommand({
    subject: TELEGRAM_SUBJECT,
    name: 'unlink',
    isExclusive: true,
    send: async (_, run) => {
      await telegramUnlinkTelegram(run);
      setHeldCode(null);
    },
    wasCarriedOut: async (_, run) => !(await telegramGetTelegramStatus(run)).data.isLinked,
    waitsFor: [STATUS_KEY],
    onDone: () => showToast(UNLINKED),
    texts: { done: UNLINKED, failed: 'Не удалось отвязать Telegram. Попробуйте ещё раз' },
  });

  const username = status.data?.username;
  const news =
    heldCode && isLinked ? `Telegram подключён${username ? `: @${username}` : ''}` : null;
  useEffect(() => {
    if (news) showToast(news);
  }, [news]);

  return {
    status,
    linkCode: isLinked ? null : heldCode,
    generate,
    unlink,
    cancelLinking: () => setHeldCode(null),
  };
}
