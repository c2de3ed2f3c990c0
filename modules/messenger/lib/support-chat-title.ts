/*
 * Decides what a support chat is called and which titles may be given to it. A chat without a
 * title is named after its day, or after its id where the date can't be read.
 */
import { formatLongDay } from '@/modules/messenger/lib/chat-time';
import type { SupportChat } from '@/shared/api/generated/endpoints/support/support';
import { readDate } from '@/shared/lib/read-date';

export const SUPPORT_CHAT_TITLE_MAX_LENGTH = 100;

/**
 * The letter ranges leave out 'Ё' and 'ё', and the plain space is the one kind allowed. An empty
 * title matches too.
 */
const ALLOWED_TITLE = /^[А-Яа-я0-9 #!()%$@*/]*$/;

const SHORT_ID_LENGTH = 6;

export const collapseSpaces = (text: string): string => text.replace(/\s+/g, ' ').trim();

/** Why the server would refuse the title, or null. An empty one brings the default title back. */
export function describeTitleProblem(text: string): string | null {
  if (text.length > SUPPORT_CHAT_TITLE_MAX_LENGTH) {
    return 'Название не должно превышать 100 символов';
  }
  return ALLOWED_TITLE.test(text)
    ? null
    : 'Название может содержать только буквы А-Я, цифры, пробел и символы # ! ( ) % $ @ * /';
}

export function getDefaultSupportChatTitle(
  { id, createdAt }: Pick<SupportChat, 'id' | 'createdAt'>,
  now = new Date(),
): string {
  const date = readDate(createdAt);
  return date
    ? `Обращение от ${formatLongDay(date, now)}`
    : `Обращение #${id.slice(0, SHORT_ID_LENGTH)}`;
}

/**
 * `||` rather than `??`, so that a title of mere spaces also gives way to the default one.
 */
export const getSupportChatTitle = (
  chat: Pick<SupportChat, 'id' | 'title' | 'createdAt'>,
  now = new Date(),
): string => chat.title?.trim() || getDefaultSupportChatTitle(chat, now);
