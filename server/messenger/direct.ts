/*
 * Answers the direct message endpoints: listing and opening conversations, paging messages,
 * sending texts and files, and marking as read. Handlers that take a conversation id pass it
 * through requireConversation first, which keeps out everybody who is no member. Texts and uploads
 * meet in sendDirect, which stores the message, describes it and publishes it. Reading flips the
 * flags on the same kept messages and informs their sender.
 */
import { randomUUID } from 'node:crypto';

import { numberPage, success } from '@/server/core/answers';
import { type EndpointsOf, get, post } from '@/server/core/endpoint';
import { getOrigin } from '@/server/core/origin';
import { Refusal } from '@/server/core/refusal';
import type { State } from '@/server/core/state';
import {
  type Conversation,
  describeConversation,
  describeDirectMessage,
  getConversations,
  listConversations,
  listMessagesOf,
  listUnread,
  requireConversation,
} from '@/server/messenger/conversations';
import {
  makeMessage,
  type NewMessage,
  pageMessages,
  requireText,
} from '@/server/messenger/messages';
import { readFileMessage } from '@/server/messenger/uploads';
import type { Person } from '@/server/people/person';
import type * as Direct from '@/shared/api/generated/endpoints/direct/direct';

/** Both members hear of it at once. */
export function sendDirect(
  state: State,
  conversation: Conversation,
  sender: Person,
  { origin, ...given }: Omit<NewMessage, 'senderId'> & { origin: string },
): Direct.DirectMessage {
  const senderId = sender.profile.id;
  // makeMessage lets given values win over its defaults, but its type allows a null sender;
  // setting senderId again narrows it to a string.
  const kept = { ...makeMessage({ ...given, senderId }), senderId, isRead: false };
  // Appending keeps the list oldest first, on which paging and the deleted counts rest. It also
  // brings the conversation back for a member who had deleted it.
  conversation.messages.push(kept);
  const message = describeDirectMessage(state, conversation, kept, origin);
  state.realtime.publish(
    { type: 'direct.message', payload: { conversationId: conversation.id, message } },
    conversation.memberIds,
  );
  return message;
}

/** The other member sees the marks change. */
function markRead(state: State, conversation: Conversation, reader: Person, origin: string) {
  // listUnread has built its own array before the loop begins, so flipping flags does not disturb
  // the walk. With nothing unread, no event goes out.
  for (const kept of listUnread(conversation, reader)) {
    // Set before describing, so that the published message already carries isRead as true.
    kept.isRead = true;
    const message = describeDirectMessage(state, conversation, kept, origin);
    state.realtime.publish(
      { type: 'direct.message_updated', payload: { conversationId: conversation.id, message } },
      [kept.senderId],
    );
  }
}

export const direct: EndpointsOf<typeof Direct> = {
  directGetUnreadCount: get('/direct/unread-count', ({ me, state }) =>
    success({
      count: listConversations(state, me).flatMap((each) => listUnread(each, me)).length,
    }),
  ),

  directGetUserConversations: get('/direct/conversations', ({ me, state, query }) => {
    // Described before filtering, because the archived flag and the last message depend on who
    // asks.
    const all = listConversations(state, me).map((each) => describeConversation(state, each, me));
    // The query holds text, so the flag is compared as 'true' or 'false', and a missing one means
    // 'false'. The newest comes first; a conversation with no messages left is placed by its
    // creation time.
    const asked = all
      .filter(({ archived }) => String(archived) === (query.archived ?? 'false'))
      .sort((one, other) =>
        (other.lastMessageAt ?? other.createdAt).localeCompare(one.lastMessageAt ?? one.createdAt),
      );
    // archivedCount is taken from all conversations, so it stays the same whichever of the two
    // lists is asked for.
    return success({
      ...numberPage('conversations', asked, query),
      archivedCount: all.filter(({ archived }) => archived).length,
    });
  }),

  directCreateConversation: post('/direct/conversations', ({ me, state, body }) => {
    const { id } = me.profile;
    const peer = state.people.find(({ profile }) => profile.id === body.participantId);
    // Writing to oneself is refused like an unknown person. The check compares objects, so it
    // needs the caller to be the very entry held in state.people.
    if (!peer || peer === me) throw new Refusal(404, 'Пользователь не найден');
    // Takes the full list and not listConversations: one the caller has deleted is hidden there,
    // and the pair would end up with a second conversation.
    const conversations = getConversations(state);
    const known = conversations.find(({ memberIds }) =>
      [id, peer.profile.id].every((member) => memberIds.includes(member)),
    );
    if (known) {
      // Without the entry isSeenBy accepts the conversation again, even if no new message has
      // come.
      known.deletedCounts.delete(id);
      return success({ id: known.id });
    }
    // Asked only after the search for a known conversation, so an existing one still opens when
    // the peer takes no new ones.
    if (!peer.profile.allowDirectMessages) {
      throw new Refusal(403, 'Пользователь не принимает личные сообщения');
    }
    const conversation: Conversation = {
      id: randomUUID(),
      memberIds: [id, peer.profile.id],
      createdAt: new Date().toISOString(),
      messages: [],
      archivedBy: new Set(),
      mutedBy: new Set(),
      deletedCounts: new Map(),
    };
    // No event is published; the peer finds the empty conversation in their list, as they have no
    // deleted count for it.
    conversations.push(conversation);
    return success({ id: conversation.id });
  }),

  directGetConversationById: get('/direct/conversations/{id}', ({ me, state, path }) =>
    success(describeConversation(state, requireConversation(state, me, path.id), me)),
  ),

  directGetConversationMessages: get('/direct/conversations/{id}/messages', (call) => {
    const { me, state, path, query } = call;
    const conversation = requireConversation(state, me, path.id);
    // Pages are counted over what the reader still has. With 120 messages and 100 deleted, 20 are
    // left to page through.
    const page = pageMessages(listMessagesOf(conversation, me), query);
    return success({
      ...page,
      messages: page.messages.map((message) =>
        describeDirectMessage(state, conversation, message, getOrigin(call)),
      ),
    });
  }),

  directSendMessage: post('/direct/conversations/{conversationId}/messages', (call) => {
    const { me, state, path, body } = call;
    // Comes before the text check, so a conversation the caller can't see gives 404 even when the
    // text is blank.
    const conversation = requireConversation(state, me, path.conversationId);
    return success(
      sendDirect(state, conversation, me, {
        message: requireText(body.message),
        replyToId: body.replyToId,
        origin: getOrigin(call),
      }),
    );
  }),

  directUploadFile: post('/direct/conversations/{conversationId}/upload', async (call) => {
    const { me, state, path } = call;
    // Settled before the upload is read, so a caller without access is refused first.
    const conversation = requireConversation(state, me, path.conversationId);
    // The conversation comes from the path; chatId is taken out so that it does not end up in the
    // kept message.
    const { chatId: _, ...file } = await readFileMessage(call, { maxMb: 25 });
    return success(sendDirect(state, conversation, me, { ...file, origin: getOrigin(call) }));
  }),

  directMarkConversationAsRead: post('/direct/conversations/{conversationId}/mark-read', (call) => {
    const { me, state, path } = call;
    markRead(state, requireConversation(state, me, path.conversationId), me, getOrigin(call));
  }),
};
