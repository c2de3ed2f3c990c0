/*
 * Turns the unknown payloads of realtime events on direct messages into typed values, or into null
 * when a needed member is missing or of the wrong type. Callers have to check for null and drop
 * such an event, so that no half-filled record gets into the cache.
 */
import type {
  DirectMessage,
  MessageReaction,
} from '@/shared/api/generated/endpoints/direct/direct';
import { hasTexts, readMember } from '@/shared/lib/unknown-value';

type MessagePlace = { conversationId: string; messageId: string };

export type DirectReactionEvent =
  | (MessagePlace & { action: 'add'; reaction: MessageReaction })
  | (MessagePlace & { action: 'remove'; userId: string; emoji: string });

/**
 * Checks just the members named here; the others, such as the text or the reactions, are taken on
 * trust from the type.
 */
export const isDirectMessage = (value: unknown): value is DirectMessage =>
  hasTexts(value, 'id', 'senderId', 'createdAt');

export function readDirectMessageEvent(
  payload: unknown,
): { conversationId: string; message: DirectMessage } | null {
  const message = readMember(payload, 'message');
  return hasTexts(payload, 'conversationId') && isDirectMessage(message)
    ? { conversationId: payload.conversationId, message }
    : null;
}

export const readDirectRemovalEvent = (payload: unknown): MessagePlace | null =>
  hasTexts(payload, 'conversationId', 'messageId')
    ? { conversationId: payload.conversationId, messageId: payload.messageId }
    : null;

/**
 * The add event carries a whole reaction, which goes into the cache as it is, so it must have its
 * own id and time.
 */
const isReaction = (value: unknown): value is MessageReaction =>
  hasTexts(value, 'id', 'userId', 'emoji', 'createdAt');

export function readDirectReactionEvent(payload: unknown): DirectReactionEvent | null {
  // A reaction's payload names its place with the same two members as a removed message does.
  const place = readDirectRemovalEvent(payload);
  if (!place) return null;
  const action = readMember(payload, 'action');
  const reaction = readMember(payload, 'reaction');
  if (action === 'add' && isReaction(reaction)) return { ...place, action, reaction };
  // A removal has no reaction object: the user and the emoji stand in the payload itself. Without
  // either of them the event is null.
  if (action === 'remove' && hasTexts(payload, 'userId', 'emoji')) {
    return { ...place, action, userId: payload.userId, emoji: payload.emoji };
  }
  return null;
}

/** A flag that the event doesn't name is off. */
export const readConversationStateEvent = (payload: unknown) =>
  hasTexts(payload, 'conversationId')
    ? {
        conversationId: payload.conversationId,
        archived: readMember(payload, 'archived') === true,
        hidden: readMember(payload, 'hidden') === true,
        muted: readMember(payload, 'muted') === true,
      }
    : null;

export function readNotificationSettingsEvent(payload: unknown): boolean | null {
  const enabled = readMember(payload, 'enabled');
  // Unlike the flags of a conversation, a missing value doesn't mean off here: both undefined and
  // the text "true" give null, and the setting stays.
  return typeof enabled === 'boolean' ? enabled : null;
}
