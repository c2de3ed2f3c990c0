/*
 * Keeps the forums with their messages and works out what is unread for each reader. A forum is
 * shared by everybody, while the reading times lie in a personal slice, so the unread count is
 * computed whenever a forum is described and is not stored. Deleted messages stay in the list for
 * the sake of quotes and are filtered out where messages are listed or counted.
 */
import { Refusal } from '@/server/core/refusal';
import { createPersonalSlice, createSlice } from '@/server/core/slices';
import type { State } from '@/server/core/state';
import { getFileLinks } from '@/server/files/file-links';
import { describeMember, findParent, type KeptMessage } from '@/server/messenger/messages';
import { seedForumReadTimes, seedForums } from '@/server/messenger/seed-forums';
import type { Person } from '@/server/people/person';
import type { Forum, ForumMessage } from '@/shared/api/generated/endpoints/chat/chat';

export type KeptForumMessage = KeptMessage & {
  senderId: string;
  /** Only quotes still know of it. */
  isDeleted?: boolean;
};

/**
 * unreadCount is left out because it differs from reader to reader; describeForum adds it.
 */
export type KeptForum = Omit<Forum, 'unreadCount'> & { messages: KeptForumMessage[] };

export const getForums = createSlice(seedForums);

/** Until when each person has read each forum. Whoever comes anew has missed nothing. */
const getReading = createPersonalSlice(
  () => ({ since: new Date().toISOString(), readTimes: new Map<string, string>() }),
  { artist: () => ({ readTimes: seedForumReadTimes() }) },
);

export function requireForum(state: State, id: string): KeptForum {
  const forum = getForums(state).find((each) => each.id === id);
  if (!forum) throw new Refusal(404, 'Форум не найден');
  return forum;
}

export const listForumMessages = ({ messages }: KeptForum): KeptForumMessage[] =>
  messages.filter(({ isDeleted }) => !isDeleted);

/**
 * Stores one time for the whole forum, so everything written up to now counts as read at once.
 */
export const markForumRead = ({ id }: KeptForum, reader: Person): void =>
  void getReading(reader).readTimes.set(id, new Date().toISOString());

export function describeForum(forum: KeptForum, reader: Person): Forum {
  const { messages: _, ...shown } = forum;
  const { since, readTimes } = getReading(reader);
  // A forum never marked as read falls back to the start of this person's reading, so older
  // messages don't count as unread.
  const readUntil = readTimes.get(forum.id) ?? since;
  // Times are compared as text, which works while they all share the ISO format. One's own
  // messages never count, nor does one written at exactly readUntil.
  const unread = listForumMessages(forum).filter(
    ({ senderId, createdAt }) => senderId !== reader.profile.id && createdAt > readUntil,
  );
  return { ...shown, unreadCount: unread.length };
}

export function describeForumMessage(
  state: State,
  { messages }: KeptForum,
  message: KeptForumMessage,
  origin: string,
): ForumMessage {
  // Searches deleted messages too. An answer to a deleted one still gets its quote, with the text
  // emptied and isDeleted true.
  const parent = findParent(messages, message);
  return {
    id: message.id,
    user: describeMember(state, message.senderId),
    message: message.message,
    messageType: message.messageType as ForumMessage['messageType'],
    fileUrl: message.fileKey ? getFileLinks(state).sign(message.fileKey, origin) : null,
    createdAt: message.createdAt,
    reactions: message.reactions.map((reaction) => ({
      ...reaction,
      user: describeMember(state, reaction.userId),
    })),
    replyToMessage: parent
      ? {
          id: parent.id,
          user: describeMember(state, parent.senderId),
          message: parent.isDeleted ? '' : parent.message,
          messageType: parent.messageType as ForumMessage['messageType'],
          isDeleted: parent.isDeleted === true,
        }
      : null,
  };
}
