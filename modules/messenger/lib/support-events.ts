/*
 * Turns payloads of unknown shape into typed support events, or into null where a required field
 * is missing or of the wrong type. The message check serves for upload answers as well.
 */
import type { SupportMessage } from '@/shared/api/generated/endpoints/support/support';
import { hasTexts, readMember } from '@/shared/lib/unknown-value';

export const isSupportMessage = (value: unknown): value is SupportMessage =>
  hasTexts(value, 'id', 'createdAt', 'messageType');

export function readMessageEvent(
  payload: unknown,
): { chatId: string; message: SupportMessage } | null {
  const message = readMember(payload, 'message');
  return hasTexts(payload, 'chatId') && isSupportMessage(message)
    ? { chatId: payload.chatId, message }
    : null;
}

export const readRemovalEvent = (payload: unknown): { chatId: string; messageId: string } | null =>
  hasTexts(payload, 'chatId', 'messageId')
    ? { chatId: payload.chatId, messageId: payload.messageId }
    : null;

export function readArchiveEvent(payload: unknown): { chatId: string; archived: boolean } | null {
  // Tested by its type and not by its truth: false is a valid value, for a chat that was brought
  // back.
  const archived = readMember(payload, 'archived');
  return hasTexts(payload, 'chatId') && typeof archived === 'boolean'
    ? { chatId: payload.chatId, archived }
    : null;
}
