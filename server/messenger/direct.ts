import { randomUUID } from 'node:crypto';

import { numberPage, success } from '@/server/core/answers';
import { type EndpointsOf, get, post } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import type { State } from '@/server/core/state';
import {
  type Conversation,
  describeConversation,
  listConversations,
  listUnread,
} from '@/server/messenger/conversations';
import type { Person } from '@/server/people/person';
import type * as Direct from '@/shared/api/generated/endpoints/direct/direct';

function requireConversation(state: State, member: Person, id: string): Conversation {
  const conversation = listConversations(state, member).find((other) => other.id === id);
  if (!conversation) throw new Refusal(404, 'Диалог не найден');
  return conversation;
}

export const direct: EndpointsOf<typeof Direct> = {
  directGetUnreadCount: get('/direct/unread-count', ({ me, state }) =>
    success({
      count: listConversations(state, me).flatMap((each) => listUnread(each, me)).length,
    }),
  ),

  directGetUserConversations: get('/direct/conversations', ({ me, state, query }) => {
    const conversations = listConversations(state, me)
      .map((conversation) => describeConversation(state, conversation, me))
      .sort((one, other) => (other.lastMessageAt ?? '').localeCompare(one.lastMessageAt ?? ''));
    return success({ ...numberPage('conversations', conversations, query), archivedCount: 0 });
  }),

  // The first page holds the latest messages; each page begins with its oldest.
  directGetConversationMessages: get(
    '/direct/conversations/{id}/messages',
    ({ me, state, path, query }) => {
      const { messages } = requireConversation(state, me, path.id);
      const page = numberPage('messages', messages.toReversed(), query);
      return success({ ...page, messages: page.messages.toReversed() });
    },
  ),

  directSendMessage: post(
    '/direct/conversations/{conversationId}/messages',
    ({ me, state, path, body }) => {
      const conversation = requireConversation(state, me, path.conversationId);
      if (!body.message.trim()) throw new Refusal(400, 'Напишите сообщение');
      const message: Direct.DirectMessage = {
        id: randomUUID(),
        senderId: me.profile.id,
        message: body.message,
        messageType: 'text',
        isRead: false,
        createdAt: new Date().toISOString(),
      };
      conversation.messages.push(message);
      state.realtime.publish(
        { type: 'direct.message', payload: { conversationId: conversation.id, message } },
        conversation.memberIds,
      );
      return success(message);
    },
  ),

  directMarkConversationAsRead: post(
    '/direct/conversations/{conversationId}/mark-read',
    ({ me, state, path }) => {
      const conversation = requireConversation(state, me, path.conversationId);
      for (const message of listUnread(conversation, me)) message.isRead = true;
    },
  ),
};
