/*
 * Joins the chats into one family: the endpoints of direct, forum and support messaging, and a few
 * controls that write a message on somebody's behalf. The controls find people by email and then
 * call the same send functions as the rest of the messenger, so a direct message written this way
 * is stored and published like one from the endpoint.
 */
import type { Family } from '@/server/core/family';
import type { State } from '@/server/core/state';
import { chat, sendToForum } from '@/server/messenger/chat';
import { conversationState, notificationSettings } from '@/server/messenger/conversation-state';
import { requireConversation } from '@/server/messenger/conversations';
import { direct, sendDirect } from '@/server/messenger/direct';
import { directReactions } from '@/server/messenger/direct-reactions';
import { requireForum } from '@/server/messenger/forums';
import { sendToTicket, support, supportArchive } from '@/server/messenger/support';
import { requireTicket } from '@/server/messenger/tickets';
import { requirePerson } from '@/server/people/person';

/**
 * The groups are spread into one object, so two endpoints of the same name would leave only the
 * later one.
 */
export const messenger = {
  endpoints: {
    ...direct,
    ...conversationState,
    ...directReactions,
    ...notificationSettings,
    ...support,
    ...supportArchive,
    ...chat,
  },
  control: {
    /** A member writes in one of their conversations. */
    writeDirect: (state: State, email: string, conversationId: string, message: string): void => {
      const sender = requirePerson(state, email);
      // The sender must be a member who still sees the conversation; otherwise this throws the
      // same 404 as the endpoint.
      const conversation = requireConversation(state, sender, conversationId);
      sendDirect(state, conversation, sender, { message, origin: '' });
    },

    writeToForum: (state: State, email: string, forumId: string, message: string): void => {
      const forum = requireForum(state, forumId);
      sendToForum(state, forum, requirePerson(state, email), { message, origin: '' });
    },

    /** Support writes in a ticket of that user. */
    answerTicket: (state: State, email: string, chatId: string, message: string): void => {
      const owner = requirePerson(state, email);
      // The ticket is looked up by its owner, and the null sender is what marks the message as
      // coming from support.
      sendToTicket(state, owner, requireTicket(owner, chatId), { senderId: null, message });
    },
  },
} satisfies Family;
