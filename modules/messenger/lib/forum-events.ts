/*
 * Narrows untyped event payloads to the forum data in them: each reader checks the shape and
 * yields null when a needed text is missing. A new message passes the same check as an edit and
 * needs a forum id besides.
 */
import type { ForumMessage } from '@/shared/api/generated/endpoints/chat/chat';
import { hasTexts, readMember } from '@/shared/lib/unknown-value';

/**
 * An empty text passes; fields other than these aren't checked.
 */
export const isForumMessage = (value: unknown): value is ForumMessage =>
  hasTexts(value, 'id', 'message', 'createdAt') && hasTexts(readMember(value, 'user'), 'id');

export function readForumMessageEvent(
  payload: unknown,
): { forumId: string; message: ForumMessage } | null {
  const message = readForumEditEvent(payload);
  return hasTexts(payload, 'forumId') && message ? { forumId: payload.forumId, message } : null;
}

export function readForumEditEvent(payload: unknown): ForumMessage | null {
  const message = readMember(payload, 'message');
  return isForumMessage(message) ? message : null;
}

export const readForumRemovalEvent = (payload: unknown): string | null =>
  hasTexts(payload, 'messageId') ? payload.messageId : null;
