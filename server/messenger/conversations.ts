import { createSlice } from '@/server/core/slices';
import type { State } from '@/server/core/state';
import { seedConversations } from '@/server/messenger/seed-conversations';
import { getPerson, getPublicSlug, type Person } from '@/server/people/person';
import type {
  ChatPerson,
  DirectConversation,
  DirectMessage,
} from '@/shared/api/generated/endpoints/direct/direct';

/** What two people write to each other. Both see this one record. */
export type Conversation = {
  id: string;
  memberIds: [string, string];
  createdAt: string;
  /** The oldest first. */
  messages: DirectMessage[];
};

const getConversations = createSlice(seedConversations);

export const listConversations = (state: State, { profile }: Person): Conversation[] =>
  getConversations(state).filter(({ memberIds }) => memberIds.includes(profile.id));

/** What the other one wrote and this person hasn't read yet. */
export const listUnread = ({ messages }: Conversation, { profile }: Person): DirectMessage[] =>
  messages.filter(({ senderId, isRead }) => !isRead && senderId !== profile.id);

function describeMember(state: State, id: string): ChatPerson {
  const member = getPerson(state, id);
  const { pseudonym, avatar } = member.profile;
  return { id, pseudonym, avatar, publicSlug: getPublicSlug(member) };
}

/** The conversation as that member sees it. */
export function describeConversation(
  state: State,
  conversation: Conversation,
  member: Person,
): DirectConversation {
  const { id, memberIds, createdAt, messages } = conversation;
  const last = messages.at(-1);
  return {
    id,
    participant1Id: memberIds[0],
    participant1: describeMember(state, memberIds[0]),
    participant2: describeMember(state, memberIds[1]),
    lastMessage: last?.message ?? null,
    lastMessageAt: last?.createdAt ?? null,
    lastMessageSenderId: last?.senderId ?? null,
    unreadCount: listUnread(conversation, member).length,
    notificationsEnabled: true,
    archived: false,
    createdAt,
  };
}
