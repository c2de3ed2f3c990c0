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
    send: async (_, run): Promise<LinkCode> => {
      const { data } = await telegramGenerateLinkToken(run);
      return { token: data.token, expiresAt: Date.parse(data.expiresAt) };
    },
    texts: { anyFailure: 'Не удалось получить код. Попробуйте ещё раз' },
  });
  // The old code stays while a new one is on its way.
  if (generate.result && generate.result !== heldCode) setHeldCode(generate.result);

  const dropCode = () => {
    generate.forget();
    setHeldCode(null);
  };

  const unlink = useCommand({
    subject: TELEGRAM_SUBJECT,
    name: 'unlink',
    isExclusive: true,
    send: async (_, run) => {
      await telegramUnlinkTelegram(run);
      dropCode();
    },
    wasCarriedOut: async (_, run) => {
      const { data } = await telegramGetTelegramStatus(run);
      if (!data.isLinked) dropCode();
      return !data.isLinked;
    },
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
    cancelLinking: dropCode,
  };
}
