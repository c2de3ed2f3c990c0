/*
 * Keeps the conversations between two people and shows each member their own side of them. Both
 * share one record, and what differs between them (archived, muted, deleted) is kept beside the
 * messages by profile id. A read starts at the slice, drops conversations the member no longer
 * sees, cuts off the messages they deleted, and describes the rest for the API. Callers change the
 * records they get here in place.
 */
import { Refusal } from '@/server/core/refusal';
import { createSlice } from '@/server/core/slices';
import type { State } from '@/server/core/state';
import { getFileLinks } from '@/server/files/file-links';
import { describeMember, findParent, type KeptMessage } from '@/server/messenger/messages';
import { seedConversations } from '@/server/messenger/seed-conversations';
import type { Person } from '@/server/people/person';
import type {
  DirectConversation,
  DirectMessage,
} from '@/shared/api/generated/endpoints/direct/direct';

/**
 * One isRead flag is enough for two people, as it speaks of the member who did not send the
 * message. The intersection narrows senderId from a nullable string to a string.
 */
export type KeptDirectMessage = KeptMessage & { senderId: string; isRead: boolean };

/** What two people write to each other. Both see this one record. */
export type Conversation = {
  id: string;
  memberIds: [string, string];
  createdAt: string;
  /** The oldest first. */
  messages: KeptDirectMessage[];
  archivedBy: Set<string>;
  mutedBy: Set<string>;
  /** How many of the oldest messages a member has deleted for themselves. */
  deletedCounts: Map<string, number>;
};

/**
 * New conversations are pushed into the array this yields, so later calls with the same state must
 * get that very array.
 */
export const getConversations = createSlice(seedConversations);

/** What the member still has of a conversation. */
export const listMessagesOf = (
  { messages, deletedCounts }: Conversation,
  { profile }: Person,
): KeptDirectMessage[] => messages.slice(deletedCounts.get(profile.id) ?? 0);

/** Whoever deletes a conversation sees it again with the next message. */
const isSeenBy = (conversation: Conversation, member: Person) =>
  conversation.memberIds.includes(member.profile.id) &&
  (!conversation.deletedCounts.has(member.profile.id) ||
    listMessagesOf(conversation, member).length > 0);

export const listConversations = (state: State, member: Person): Conversation[] =>
  getConversations(state).filter((conversation) => isSeenBy(conversation, member));

/**
 * Searches only what the member still sees, so a stranger's conversation is refused like an
 * unknown id. With 5 messages and a deleted count of 5 it is refused too; a sixth message opens it
 * again.
 */
export function requireConversation(state: State, member: Person, id: string): Conversation {
  const conversation = listConversations(state, member).find((other) => other.id === id);
  if (!conversation) throw new Refusal(404, 'Диалог не найден');
  return conversation;
}

/** What the other one wrote and this person hasn't read yet. */
export const listUnread = (conversation: Conversation, member: Person): KeptDirectMessage[] =>
  listMessagesOf(conversation, member).filter(
    ({ senderId, isRead }) => !isRead && senderId !== member.profile.id,
  );

/** The conversation as that member sees it. */
export function describeConversation(
  state: State,
  conversation: Conversation,
  member: Person,
): DirectConversation {
  const { id, memberIds, createdAt, archivedBy, mutedBy } = conversation;
  // Taken from what the member has left; when that is nothing, the lastMessage fields become null.
  const last = listMessagesOf(conversation, member).at(-1);
  return {
    id,
    participant1Id: memberIds[0],
    participant1: describeMember(state, memberIds[0]),
    participant2: describeMember(state, memberIds[1]),
    lastMessage: last?.message ?? null,
    lastMessageAt: last?.createdAt ?? null,
    lastMessageSenderId: last?.senderId ?? null,
    unreadCount: listUnread(conversation, member).length,
    notificationsEnabled: !mutedBy.has(member.profile.id),
    archived: archivedBy.has(member.profile.id),
    createdAt,
  };
}

export function describeDirectMessage(
  state: State,
  { messages }: Conversation,
  message: KeptDirectMessage,
  origin: string,
): DirectMessage {
  const { fileKey, replyToId: _, messageType, ...shown } = message;
  // Looks through the whole record and not one member's part, since sendDirect publishes a single
  // description to both.
  const parent = findParent(messages, message);
  return {
    ...shown,
    messageType: messageType as DirectMessage['messageType'],
    fileUrl: fileKey ? getFileLinks(state).sign(fileKey, origin) : null,
    replyToMessage: parent
      ? {
          id: parent.id,
          senderId: parent.senderId,
          message: parent.message,
          messageType: parent.messageType as DirectMessage['messageType'],
        }
      : null,
  };
}
