/*
 * Serves a user's support tickets: listing, searching, opening, renaming, reading, writing,
 * attaching files and archiving. Handlers look the ticket up among the caller's own and change
 * that stored object in place. Whatever the user writes, text or file, goes through ask into
 * sendToTicket, which keeps the message, describes it and publishes it; the automatic first answer
 * takes the same last step with a null sender. Reading moves only readCount, from which
 * describeTicket works out the unread number.
 */
import { randomUUID } from 'node:crypto';

import { success } from '@/server/core/answers';
import { type EndpointsOf, get, patch, post } from '@/server/core/endpoint';
import { getOrigin } from '@/server/core/origin';
import { Refusal } from '@/server/core/refusal';
import type { State } from '@/server/core/state';
import { getFileLinks } from '@/server/files/file-links';
import {
  makeMessage,
  type NewMessage,
  pageMessages,
  requireText,
} from '@/server/messenger/messages';
import {
  describeTicket,
  describeTicketMessage,
  getTickets,
  requireTicket,
  type Ticket,
} from '@/server/messenger/tickets';
import { readFileMessage } from '@/server/messenger/uploads';
import type { Person } from '@/server/people/person';
import { getCatalogue } from '@/server/releases/catalogue';
import type * as Support from '@/shared/api/generated/endpoints/support/support';
import type * as SupportArchive from '@/shared/api/generated/endpoints/support-archive/support-archive';

const ANSWER_DELAY_MS = 1500;
const FIRST_ANSWER = 'Спасибо за обращение! Уже разбираемся, напишем вам здесь.';

/** The owner of the ticket hears of it at once, whoever wrote. */
export function sendToTicket(
  state: State,
  owner: Person,
  ticket: Ticket,
  given: NewMessage & { releaseId?: string },
): Support.SupportMessage {
  // The release id is laid over the made message because a ticket message is a KeptMessage with
  // that one extra field.
  const kept = { ...makeMessage(given), releaseId: given.releaseId };
  // Kept before it is published, so a client that fetches the ticket on hearing the event finds
  // the message in it.
  ticket.messages.push(kept);
  const message = describeTicketMessage(owner, ticket, kept);
  state.realtime.publish({ type: 'support.message', payload: { chatId: ticket.id, message } }, [
    owner.profile.id,
  ]);
  return message;
}

/** What the user writes; the first message of a ticket gets an answer soon. */
function ask(
  state: State,
  owner: Person,
  ticket: Ticket,
  given: Omit<Parameters<typeof sendToTicket>[3], 'senderId'>,
): Support.SupportMessage {
  // Has to be checked before sendToTicket below adds the message, or the list would never be empty
  // here. A second message sent within the delay finds the first already kept and starts no second
  // answer.
  if (ticket.messages.length === 0) {
    const answer = () =>
      sendToTicket(state, owner, ticket, { senderId: null, message: FIRST_ANSWER });
    // Without unref the pending timer would hold the process open; with it, an exit within the 1.5
    // seconds simply drops the answer.
    setTimeout(answer, ANSWER_DELAY_MS).unref();
  }
  // The sender comes after the spread, so it is the owner whatever the given fields hold.
  return sendToTicket(state, owner, ticket, { ...given, senderId: owner.profile.id });
}

export const support: EndpointsOf<typeof Support> = {
  supportGetUserChats: get('/support/chats', ({ me }) =>
    success({ chats: getTickets(me).tickets.map(describeTicket) }),
  ),

  supportSearchUserChats: get('/support/chats/search', ({ me, query }) => {
    const text = (query.search ?? '').trim().toLowerCase();
    // A blank search finds every ticket: any string includes the empty one, and the title slot is
    // there even when the title is null and no messages exist.
    const found = getTickets(me).tickets.filter(({ title, messages }) =>
      [title ?? '', ...messages.map(({ message }) => message)].some((each) =>
        each.toLowerCase().includes(text),
      ),
    );
    return success({ chats: found.map(describeTicket) });
  }),

  supportCreateUserChat: post('/support/chats', ({ me }) => {
    const ticket: Ticket = {
      id: randomUUID(),
      title: null,
      createdAt: new Date().toISOString(),
      status: 'active',
      isDeleted: false,
      userArchived: false,
      messages: [],
      readCount: 0,
    };
    // Put at the front so that a new ticket leads the list. Its empty messages are what makes ask
    // send the first answer later.
    getTickets(me).tickets.unshift(ticket);
    return success(describeTicket(ticket));
  }),

  supportRenameUserChat: patch('/support/chats/{chatId}', ({ me, path, body }) => {
    const ticket = requireTicket(me, path.chatId);
    // Exactly 100 UTF-16 units still pass. An empty title is stored as null, as in a ticket never
    // named.
    if (body.title.length > 100) {
      throw new Refusal(400, 'Название не должно превышать 100 символов');
    }
    ticket.title = body.title || null;
    return success(describeTicket(ticket));
  }),

  supportGetChatMessages: get('/support/chat/messages', ({ me, query }) => {
    const ticket = requireTicket(me, query.chatId);
    const { messages, page, totalPages } = pageMessages(ticket.messages, query);
    // Fetching page 1 marks the whole ticket as read, including messages that fall on other pages;
    // fetching a later page leaves the count alone.
    if (page === 1) ticket.readCount = ticket.messages.length;
    return success({
      messages: messages.map((message) => describeTicketMessage(me, ticket, message)),
      hasMore: page < totalPages,
    });
  }),

  supportSendMessage: post('/support/chat/messages', ({ me, state, body }) => {
    const { chatId, message, releaseId, replyToMessageId } = body;
    const ticket = requireTicket(me, chatId);
    // Checked only when a release is attached. An empty catalogue refuses too, since every holds
    // for an empty list. With a release the text skips requireText, so it may be empty.
    if (releaseId && getCatalogue(me).releases.every(({ id }) => id !== releaseId)) {
      throw new Refusal(404, 'Релиз не найден');
    }
    return success(
      ask(state, me, ticket, {
        message: releaseId ? message : requireText(message),
        releaseId,
        replyToId: replyToMessageId,
      }),
    );
  }),

  supportUploadFile: post('/support/chat/upload', async (call) => {
    // The form is read first because the ticket's id arrives inside it. Taking chatId out leaves
    // just the message fields for ask.
    const { chatId, ...file } = await readFileMessage(call, { maxMb: 10 });
    return success(ask(call.state, call.me, requireTicket(call.me, chatId), file));
  }),

  supportMarkAsRead: post('/support/chat/{chatId}/read', ({ me, path }) => {
    const ticket = requireTicket(me, path.chatId);
    // Unread messages are those from index readCount on, so setting it to the length leaves none.
    ticket.readCount = ticket.messages.length;
  }),

  supportDownloadFile: get('/support/files/{id}/download', (call) => {
    // Messages carry the ids in this route, so all the caller's tickets are flattened and
    // searched. An unknown id and a message without a file end in the same 404.
    const { fileKey } =
      getTickets(call.me)
        .tickets.flatMap(({ messages }) => messages)
        .find(({ id }) => id === call.path.id) ?? {};
    if (!fileKey) throw new Refusal(404, 'Файл не найден');
    return success({ downloadUrl: getFileLinks(call.state).sign(fileKey, getOrigin(call)) });
  }),
};

export const supportArchive: EndpointsOf<typeof SupportArchive> = {
  supportArchiveArchive: patch('/support/chats/{chatId}/archive', ({ me, state, path, body }) => {
    const ticket = requireTicket(me, path.chatId);
    ticket.userArchived = body.archived;
    // Published to the caller alone, with the ticket's id and its new archived state.
    state.realtime.publish(
      { type: 'support.chat_archive', payload: { chatId: ticket.id, archived: body.archived } },
      [me.profile.id],
    );
  }),
};
