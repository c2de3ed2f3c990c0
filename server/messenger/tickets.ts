/*
 * Keeps each person's support tickets and turns them into the shapes the API answers with.
 * requireTicket hands out the stored object itself, so callers change a ticket by writing to it.
 * The describe functions go the other way: they build fresh answers and work out the unread count,
 * last message, release and quoted parent at each call, so none of these is stored.
 */
import { Refusal } from '@/server/core/refusal';
import { createPersonalSlice } from '@/server/core/slices';
import { findParent, type KeptMessage } from '@/server/messenger/messages';
import { seedTickets } from '@/server/messenger/seed-tickets';
import type { Person } from '@/server/people/person';
import { getCatalogue } from '@/server/releases/catalogue';
import type {
  SupportChat,
  SupportMessage,
  SupportReleaseSummary,
} from '@/shared/api/generated/endpoints/support/support';

export type KeptTicketMessage = KeptMessage & { releaseId?: string };

export type Ticket = Pick<
  SupportChat,
  'id' | 'title' | 'createdAt' | 'status' | 'isDeleted' | 'userArchived'
> & {
  messages: KeptTicketMessage[];
  /** How many of the messages the user has seen. */
  readCount: number;
};

/**
 * The fallback starts with no tickets; the artist entry starts with the seeded ones.
 */
export const getTickets = createPersonalSlice<{ tickets: Ticket[] }>(() => ({ tickets: [] }), {
  artist: () => ({ tickets: seedTickets() }),
});

export function requireTicket(owner: Person, id: string | undefined): Ticket {
  // A deleted ticket counts as missing, and an undefined id matches none, so both end in the 404.
  const ticket = getTickets(owner).tickets.find((each) => each.id === id && !each.isDeleted);
  if (!ticket) throw new Refusal(404, 'Обращение не найдено');
  return ticket;
}

/**
 * messages and readCount are taken out so that the rest can be spread into the answer without
 * them. With five messages, readCount 3, the fourth from the user and the fifth with a null
 * sender, the unread count is 1. System messages are passed over for lastMessage, though not for
 * that count; an empty text shows as the release label.
 */
export function describeTicket({ messages, readCount, ...ticket }: Ticket): SupportChat {
  const last = messages.findLast(({ messageType }) => messageType !== 'system');
  return {
    ...ticket,
    unreadUserCount: messages.slice(readCount).filter(({ senderId }) => !senderId).length,
    lastMessage: last ? last.message || 'Релиз' : null,
    lastMessageAt: last?.createdAt ?? null,
  };
}

function describeRelease(owner: Person, id: string | undefined): SupportReleaseSummary | null {
  // Looked up anew each time, so a release that has left the catalogue becomes null in old
  // messages too.
  const release = getCatalogue(owner).releases.find((each) => each.id === id);
  if (!release) return null;
  const { name, version, type, mainArtist, releaseDate, imageKey } = release;
  return {
    id: release.id,
    name: name ?? '',
    version,
    type,
    mainArtist: mainArtist ?? '',
    releaseDate,
    coverUrl: imageKey,
  };
}

/**
 * Shared by a message and the one it quotes. It has no parent of its own, so quotes never nest.
 */
const describeCore = ({ id, messageType, senderId, message }: KeptTicketMessage) => ({
  id,
  messageType,
  isFromModerator: senderId === null,
  message,
});

export function describeTicketMessage(
  owner: Person,
  { messages }: Ticket,
  message: KeptTicketMessage,
): SupportMessage {
  const parent = findParent(messages, message);
  return {
    ...describeCore(message),
    createdAt: message.createdAt,
    release: describeRelease(owner, message.releaseId),
    replyToMessage: parent ? describeCore(parent) : null,
  };
}
