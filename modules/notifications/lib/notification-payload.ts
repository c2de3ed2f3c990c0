import type { AppNotification } from '@/shared/api/generated/endpoints/notifications/notifications';

/** What decides where a notification leads. */
export type NotificationLink = Pick<AppNotification, 'type' | 'entityId' | 'data'>;

type Details = Pick<NotificationLink, 'data'>;

export function readPayloadValue({ data }: Details, key: string): unknown {
  const isObject = typeof data === 'object' && data !== null && !Array.isArray(data);
  return isObject ? (data as Record<string, unknown>)[key] : undefined;
}

/** Null for an empty text too. */
export function readPayloadText(link: Details, key: string): string | null {
  const value = readPayloadValue(link, key);
  return typeof value === 'string' && value ? value : null;
}

export const readPayloadFlag = (link: Details, key: string): boolean =>
  readPayloadValue(link, key) === true;

/** What was written in answer to the user's comment, else the comment itself. */
export const getReplyQuote = (notification: NotificationLink): string | null =>
  notification.type === 'comment_reply'
    ? (readPayloadText(notification, 'replyContent') ??
      readPayloadText(notification, 'parentContent'))
    : null;
