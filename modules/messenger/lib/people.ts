import type {
  ChatPerson,
  DirectConversation,
} from '@/shared/api/generated/endpoints/direct/direct';
import { getFirstCharacter } from '@/shared/lib/whole-characters';

const NAMELESS = 'Пользователь';

/** The other member of a conversation. */
export const getPeer = (
  { participant1Id, participant1, participant2 }: DirectConversation,
  myId: string | null,
): ChatPerson => (participant1Id === myId ? participant2 : participant1);

const getPseudonym = (person: ChatPerson | null | undefined): string =>
  person?.pseudonym?.trim() ?? '';

export const getPersonName = (person: ChatPerson | null | undefined): string =>
  getPseudonym(person) || NAMELESS;

/** Stands in for a missing picture. */
export const getPersonInitial = (person: ChatPerson | null | undefined): string =>
  getFirstCharacter(getPseudonym(person)).toLocaleUpperCase('ru-RU') || '?';

/** Null for somebody without a public page. */
export function getProfileHandle(person: ChatPerson | null | undefined): string | null {
  const slug = person?.publicSlug?.trim();
  return slug ? `@${slug}` : null;
}

export const describeReplyAuthor = (
  senderId: string,
  { myId, peer }: { myId: string | null; peer: ChatPerson | null | undefined },
): string => (senderId === myId ? 'Вы' : getPersonName(peer));

/** What tells the user's own last message from the other one's in a list. */
export const getOwnPreviewPrefix = (
  { lastMessage, lastMessageSenderId }: DirectConversation,
  myId: string | null,
): string => (lastMessage && myId !== null && lastMessageSenderId === myId ? 'Вы: ' : '');
