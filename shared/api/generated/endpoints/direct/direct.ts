/*
 * Covers conversations between two people: starting and listing them, paging through messages,
 * sending, editing and deleting, uploading files, and tracking what is unread. It also holds the
 * person and reaction types that the forum chat shares, so a change to either reaches both chats.
 * Starting a conversation answers with no more than an id, which then fills the path of the calls
 * that read the conversation, list its messages or send a new one.
 */
import type { NumberedPage } from '@/shared/api/envelope';
import type { ImageRef } from '@/shared/api/image-url';
import { page, record } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

/** A user as conversations, forum messages and reactions carry it. */
export type ChatPerson = {
  id: string;
  pseudonym: string | null;
  /** Null or blank: the user has no public profile. */
  publicSlug: string | null;
  avatar: ImageRef | null;
};

/** One user's reaction; a message holds each pair of user and emoji at most once. */
export type MessageReaction = {
  id: string;
  messageId: string;
  userId: string;
  emoji: string;
  createdAt: string;
  /** Forum reactions carry their author, direct ones don't. */
  user?: ChatPerson;
};

export type DirectConversation = {
  id: string;
  /**
   * Tells which side is the user: if it equals the user's own id, the other person is
   * `participant2`, otherwise `participant1`.
   */
  participant1Id: string;
  participant1: ChatPerson;
  participant2: ChatPerson;
  lastMessage: string | null;
  lastMessageAt: string | null;
  /**
   * Set against the user's own id, it tells whether the last message was theirs.
   */
  lastMessageSenderId: string | null;
  /**
   * May be absent, which isn't the same as 0: the answer then says nothing about unread messages.
   */
  unreadCount?: number;
  notificationsEnabled: boolean;
  archived: boolean;
  createdAt: string;
};

/**
 * Has only the sender's id; the name and avatar come from the conversation's participants.
 */
export type DirectMessage = {
  id: string;
  senderId: string;
  message: string;
  messageType: 'text' | 'image' | 'file';
  /** A signed address that expires. */
  fileUrl?: string | null;
  /** Read by the other person. */
  isRead: boolean;
  createdAt: string;
  reactions?: MessageReaction[];
  /**
   * A quote has neither a time nor a file, and no quote of its own, so the nesting ends after one
   * level.
   */
  replyToMessage?: Pick<DirectMessage, 'id' | 'senderId' | 'message' | 'messageType'> | null;
};

/** `archivedCount` counts the whole archive, whatever list was asked for. */
export type DirectConversationsPage = NumberedPage<'conversations', DirectConversation> & {
  archivedCount: number;
};

/**
 * Only the id is promised, so read the participants and the rest through
 * directGetConversationById.
 */
export const {
  getUrl: getDirectCreateConversationUrl,
  request: directCreateConversation,
  getMutationKey: getDirectCreateConversationMutationKey,
  getMutationOptions: getDirectCreateConversationMutationOptions,
  useOperation: useDirectCreateConversation,
} = defineMutation('directCreateConversation', 'POST', '/direct/conversations', {
  body: type<{ participantId: string }>(),
  answer: record<{ id: string }>('id'),
});

/**
 * Both participants are named along with the id, since either may be the other person whose name
 * the list shows. `archived` is optional, and `archivedCount` comes with the page whichever list
 * was asked for.
 */
export const {
  getUrl: getDirectGetUserConversationsUrl,
  request: directGetUserConversations,
  getQueryKey: getDirectGetUserConversationsQueryKey,
  getQueryOptions: getDirectGetUserConversationsQueryOptions,
  useOperation: useDirectGetUserConversations,
} = defineQuery('/direct/conversations', {
  answer: page<DirectConversationsPage>(
    'conversations[].id',
    'conversations[].participant1',
    'conversations[].participant2',
  ),
  params: type<{ page?: number; limit?: number; archived?: boolean }>(),
});

export const {
  getUrl: getDirectGetConversationByIdUrl,
  request: directGetConversationById,
  getQueryKey: getDirectGetConversationByIdQueryKey,
  getQueryOptions: getDirectGetConversationByIdQueryOptions,
  useOperation: useDirectGetConversationById,
} = defineQuery('/direct/conversations/{id}', {
  answer: record<DirectConversation>('id', 'participant1', 'participant2'),
});

/**
 * Only the message id is named, where the forum's query also names the author, as a DirectMessage
 * has no person in it.
 */
export const {
  getUrl: getDirectGetConversationMessagesUrl,
  request: directGetConversationMessages,
  getQueryKey: getDirectGetConversationMessagesQueryKey,
  getQueryOptions: getDirectGetConversationMessagesQueryOptions,
  useOperation: useDirectGetConversationMessages,
} = defineQuery('/direct/conversations/{id}/messages', {
  answer: page<NumberedPage<'messages', DirectMessage>>('messages[].id'),
  params: type<{ page?: number; limit?: number }>(),
});

/**
 * The conversation is in the path, so the body holds just the text and, for a reply, the id of the
 * quoted message. The answer is the stored message with its own id.
 */
export const {
  getUrl: getDirectSendMessageUrl,
  request: directSendMessage,
  getMutationKey: getDirectSendMessageMutationKey,
  getMutationOptions: getDirectSendMessageMutationOptions,
  useOperation: useDirectSendMessage,
} = defineMutation('directSendMessage', 'POST', '/direct/conversations/{conversationId}/messages', {
  body: type<{ message: string; replyToId?: string }>(),
  answer: record<DirectMessage>('id'),
});

/**
 * Takes the conversation from the path and declares neither a body nor an answer type.
 */
export const {
  getUrl: getDirectUploadFileUrl,
  request: directUploadFile,
  getMutationKey: getDirectUploadFileMutationKey,
  getMutationOptions: getDirectUploadFileMutationOptions,
  useOperation: useDirectUploadFile,
} = defineMutation('directUploadFile', 'POST', '/direct/conversations/{conversationId}/upload');

export const {
  getUrl: getDirectMarkMessageAsReadUrl,
  request: directMarkMessageAsRead,
  getMutationKey: getDirectMarkMessageAsReadMutationKey,
  getMutationOptions: getDirectMarkMessageAsReadMutationOptions,
  useOperation: useDirectMarkMessageAsRead,
} = defineMutation('directMarkMessageAsRead', 'POST', '/direct/messages/{messageId}/read');

/**
 * Marks a whole conversation at once; directMarkMessageAsRead does it for a single message and
 * needs no conversation id.
 */
export const {
  getUrl: getDirectMarkConversationAsReadUrl,
  request: directMarkConversationAsRead,
  getMutationKey: getDirectMarkConversationAsReadMutationKey,
  getMutationOptions: getDirectMarkConversationAsReadMutationOptions,
  useOperation: useDirectMarkConversationAsRead,
} = defineMutation(
  'directMarkConversationAsRead',
  'POST',
  '/direct/conversations/{conversationId}/mark-read',
);

/**
 * Takes no conversation, so the count isn't tied to one; directGetConversationUnreadCount asks
 * about a single conversation and has no typed answer.
 */
export const {
  getUrl: getDirectGetUnreadCountUrl,
  request: directGetUnreadCount,
  getQueryKey: getDirectGetUnreadCountQueryKey,
  getQueryOptions: getDirectGetUnreadCountQueryOptions,
  useOperation: useDirectGetUnreadCount,
} = defineQuery('/direct/unread-count', { answer: record<{ count: number }>('count') });

export const {
  getUrl: getDirectGetConversationUnreadCountUrl,
  request: directGetConversationUnreadCount,
  getQueryKey: getDirectGetConversationUnreadCountQueryKey,
  getQueryOptions: getDirectGetConversationUnreadCountQueryOptions,
  useOperation: useDirectGetConversationUnreadCount,
} = defineQuery('/direct/conversations/{id}/unread-count');

/**
 * The body is typed as `object` and there is no answer type, unlike chatUpdateMessage, which types
 * its text and returns the edited message.
 */
export const {
  getUrl: getDirectUpdateMessageUrl,
  request: directUpdateMessage,
  getMutationKey: getDirectUpdateMessageMutationKey,
  getMutationOptions: getDirectUpdateMessageMutationOptions,
  useOperation: useDirectUpdateMessage,
} = defineMutation('directUpdateMessage', 'PATCH', '/direct/messages/{messageId}', {
  body: type<object>(),
});

/**
 * Deletes by message id alone, with no body, so unlike deleting a conversation it offers no
 * `forEveryone` choice.
 */
export const {
  getUrl: getDirectDeleteMessageUrl,
  request: directDeleteMessage,
  getMutationKey: getDirectDeleteMessageMutationKey,
  getMutationOptions: getDirectDeleteMessageMutationOptions,
  useOperation: useDirectDeleteMessage,
} = defineMutation('directDeleteMessage', 'DELETE', '/direct/messages/{messageId}');
