import {
  type NotificationLink,
  readPayloadText,
  readPayloadValue,
} from '@/modules/notifications/lib/notification-payload';
import { decodePercent } from '@/shared/lib/decode-percent';

export type PushMessage = {
  /** The id of the notification that the server lists for this push. */
  notificationId: string | null;
  link: NotificationLink;
};

/** Names one conversation, on its notifications and on its chat screen: "direct_message:42". */
export type ThreadKey = string;

function parseDetails(text: string | null): unknown {
  if (!text) return null;
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

/** Null when the data fields are not those of a push from our server. */
export function readPushMessage(payload: unknown): PushMessage | null {
  const read = (field: string) => readPayloadText({ data: payload }, field);
  const type = read('type');
  if (!type) return null;
  return {
    notificationId: read('notificationId'),
    link: { type, entityId: read('entityId') ?? '', data: parseDetails(read('data')) },
  };
}

export function getThreadKey(link: NotificationLink): ThreadKey | null {
  const { type, entityId } = link;
  if (type === 'forum_reply') {
    const forumId = readPayloadValue(link, 'forumId');
    return typeof forumId === 'string' ? `${type}:${forumId}` : null;
  }
  const isChat = type === 'direct_message' || type === 'ticket_updated';
  return isChat && entityId ? `${type}:${entityId}` : null;
}

/** The tag in the identifier of a notification that the system has shown without the app's help. */
export function readSystemTag(identifier: string): ThreadKey | null {
  const tag = /[?&]tag=([^&]+)/.exec(identifier)?.[1];
  return tag === undefined ? null : decodePercent(tag);
}
