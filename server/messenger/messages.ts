import { randomUUID } from 'node:crypto';

import { numberPage } from '@/server/core/answers';
import { Refusal } from '@/server/core/refusal';
import type { State } from '@/server/core/state';
import { getPerson, getPublicSlug } from '@/server/people/person';
import type { ChatPerson, MessageReaction } from '@/shared/api/generated/endpoints/direct/direct';

/** A message as all chats keep it; each chat adds what it alone knows. */
export type KeptMessage = {
  id: string;
  /** Who wrote it; of support and of the service itself nobody is known. */
  senderId: string | null;
  message: string;
  messageType: 'text' | 'image' | 'file' | 'system';
  fileKey?: string;
  replyToId?: string;
  createdAt: string;
  reactions: MessageReaction[];
};

export type NewMessage = Pick<KeptMessage, 'senderId' | 'message'> & Partial<KeptMessage>;

/** A text that is sent now, but for what is given. */
export const makeMessage = (given: NewMessage): KeptMessage => ({
  id: randomUUID(),
  messageType: 'text',
  createdAt: new Date().toISOString(),
  reactions: [],
  ...given,
});

export function requireText(text: string): string {
  if (!text.trim()) throw new Refusal(400, 'Напишите сообщение');
  return text;
}

/** The first page holds the latest messages; each page begins with its oldest. */
export function pageMessages<Message>(
  messages: readonly Message[],
  query: { page?: string; limit?: string },
) {
  const { page, totalPages, ...list } = numberPage('messages', messages.toReversed(), query);
  return { messages: list.messages.toReversed(), page, totalPages };
}

export const findParent = <Message extends KeptMessage>(
  messages: readonly Message[],
  { replyToId }: KeptMessage,
): Message | undefined => messages.find(({ id }) => id === replyToId);

/** Somebody as chats show them. */
export function describeMember(state: State, id: string): ChatPerson {
  const member = getPerson(state, id);
  const { pseudonym, avatar } = member.profile;
  return { id, pseudonym, avatar, publicSlug: getPublicSlug(member) };
}

/** Yields the reaction that is there already when the same was given before. */
export function react(
  { id, reactions }: KeptMessage,
  userId: string,
  emoji: string,
): MessageReaction {
  const given = reactions.find((each) => each.userId === userId && each.emoji === emoji);
  if (given) return given;
  const createdAt = new Date().toISOString();
  const reaction = { id: randomUUID(), messageId: id, userId, emoji, createdAt };
  reactions.push(reaction);
  return reaction;
}

export function takeBackReaction(message: KeptMessage, userId: string, emoji: string): void {
  message.reactions = message.reactions.filter(
    (each) => each.userId !== userId || each.emoji !== emoji,
  );
}
