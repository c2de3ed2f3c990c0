/*
 * Covers the forum chat: the forums with their unread counts, paged messages, search, file upload,
 * and writing, editing, deleting and reacting. People and reactions have the types that direct
 * conversations use, but the answers go through the bare helpers, where the direct endpoints use
 * `record` and `page`. Creating and editing both answer with the whole ForumMessage, so the result
 * can take its place in a list of messages already loaded.
 */
import type { ChatPerson, MessageReaction } from '@/shared/api/generated/endpoints/direct/direct';
import { bareList, barePage, bareRecord } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

export type Forum = {
  id: string;
  name: string;
  /** The name of an icon. */
  icon: string | null;
  description: string | null;
  /**
   * Counted per forum; chatMarkForumAsRead is the call that marks one forum as read.
   */
  unreadCount: number;
};

/**
 * Carries its author as a whole person, unlike DirectMessage, which has only a sender id, because
 * a forum isn't limited to two known participants.
 */
export type ForumMessage = {
  id: string;
  user: ChatPerson;
  message: string;
  messageType: 'text' | 'image' | 'file';
  /** A signed address that expires. */
  fileUrl?: string | null;
  createdAt: string;
  reactions?: MessageReaction[];
  /**
   * Absent or null when there is no quoted message to show. Only three fields are picked from
   * ForumMessage, so a quote doesn't carry a quote of its own and the nesting ends after one
   * level.
   */
  replyToMessage?:
    | (Pick<ForumMessage, 'id' | 'message' | 'messageType'> & {
        /**
         * May be null here, though the author of the message itself may not, so a quote needs a
         * fallback for the name.
         */
        user: ChatPerson | null;
        isDeleted: boolean;
      })
    | null;
};

/** Page 1 holds the newest messages, each page its own oldest first; `total` counts the forum's. */
export type ForumMessagesPage = { messages: ForumMessage[]; total: number };

/**
 * Holds too little to be shown as a ForumMessage: no author and no time. The forum's id and name
 * come along because hits may be from different forums.
 */
export type ForumSearchHit = { id: string; message: string; forumId: string; forumName: string };

export const {
  getUrl: getChatGetForumsUrl,
  request: chatGetForums,
  getQueryKey: getChatGetForumsQueryKey,
  getQueryOptions: getChatGetForumsQueryOptions,
  useOperation: useChatGetForums,
} = defineQuery('/chat/forums', { answer: bareList<Forum>('id') });

export const {
  getUrl: getChatMarkForumAsReadUrl,
  request: chatMarkForumAsRead,
  getMutationKey: getChatMarkForumAsReadMutationKey,
  getMutationOptions: getChatMarkForumAsReadMutationOptions,
  useOperation: useChatMarkForumAsRead,
} = defineMutation('chatMarkForumAsRead', 'POST', '/chat/forums/{forumId}/read');

/**
 * Pages run backwards in time, so an older page goes in front of the ones already shown. With 120
 * messages and a limit of 50, page 1 holds the newest 50, page 2 the 50 before them and page 3 the
 * oldest 20.
 */
export const {
  getUrl: getChatGetForumMessagesUrl,
  request: chatGetForumMessages,
  getQueryKey: getChatGetForumMessagesQueryKey,
  getQueryOptions: getChatGetForumMessagesQueryOptions,
  useOperation: useChatGetForumMessages,
} = defineQuery('/chat/forums/{id}/messages', {
  answer: barePage<ForumMessagesPage>('messages[].id', 'messages[].user'),
  params: type<{ page?: number; limit?: number }>(),
});

/**
 * Neither a body nor an answer type is declared, so the compiler knows nothing of the form sent or
 * of what comes back.
 */
export const {
  getUrl: getChatUploadForumFileUrl,
  request: chatUploadForumFile,
  getMutationKey: getChatUploadForumFileMutationKey,
  getMutationOptions: getChatUploadForumFileMutationOptions,
  useOperation: useChatUploadForumFile,
} = defineMutation('chatUploadForumFile', 'POST', '/chat/forums/{forumId}/upload');

/**
 * Searches across forums with `q`; chatSearchMessages stays within the one forum in its path and
 * leaves its params untyped.
 */
export const {
  getUrl: getChatSearchAllForumsUrl,
  request: chatSearchAllForums,
  getQueryKey: getChatSearchAllForumsQueryKey,
  getQueryOptions: getChatSearchAllForumsQueryOptions,
  useOperation: useChatSearchAllForums,
} = defineQuery('/chat/search', {
  answer: bareRecord<{ messages: ForumSearchHit[] }>('messages[].id'),
  params: type<{ q?: string; limit?: number }>(),
});

export const {
  getUrl: getChatSearchMessagesUrl,
  request: chatSearchMessages,
  getQueryKey: getChatSearchMessagesQueryKey,
  getQueryOptions: getChatSearchMessagesQueryOptions,
  useOperation: useChatSearchMessages,
} = defineQuery('/chat/forums/{id}/search', { params: type<object>() });

export const {
  getUrl: getChatGetMessagesUrl,
  request: chatGetMessages,
  getQueryKey: getChatGetMessagesQueryKey,
  getQueryOptions: getChatGetMessagesQueryOptions,
  useOperation: useChatGetMessages,
} = defineQuery('/chat/messages', { params: type<object>() });

/**
 * The forum is named in the body, not in the path. The quoted message goes in `replyToMessageId`,
 * while directSendMessage calls the same thing `replyToId`.
 */
export const {
  getUrl: getChatCreateMessageUrl,
  request: chatCreateMessage,
  getMutationKey: getChatCreateMessageMutationKey,
  getMutationOptions: getChatCreateMessageMutationOptions,
  useOperation: useChatCreateMessage,
} = defineMutation('chatCreateMessage', 'POST', '/chat/messages', {
  body: type<{ message: string; forumId: string; replyToMessageId?: string }>(),
  answer: bareRecord<ForumMessage>('id', 'user'),
});

/**
 * Only the text can be changed; the forum and the quoted message are not part of the body.
 */
export const {
  getUrl: getChatUpdateMessageUrl,
  request: chatUpdateMessage,
  getMutationKey: getChatUpdateMessageMutationKey,
  getMutationOptions: getChatUpdateMessageMutationOptions,
  useOperation: useChatUpdateMessage,
} = defineMutation('chatUpdateMessage', 'PATCH', '/chat/messages/{id}', {
  body: type<{ message: string }>(),
  answer: bareRecord<ForumMessage>('id', 'user'),
});

export const {
  getUrl: getChatDeleteMessageUrl,
  request: chatDeleteMessage,
  getMutationKey: getChatDeleteMessageMutationKey,
  getMutationOptions: getChatDeleteMessageMutationOptions,
  useOperation: useChatDeleteMessage,
} = defineMutation('chatDeleteMessage', 'DELETE', '/chat/messages/{id}');

/**
 * The three named fields are what identifies a reaction: which message, whose and which emoji.
 */
export const {
  getUrl: getChatAddReactionUrl,
  request: chatAddReaction,
  getMutationKey: getChatAddReactionMutationKey,
  getMutationOptions: getChatAddReactionMutationOptions,
  useOperation: useChatAddReaction,
} = defineMutation('chatAddReaction', 'POST', '/chat/messages/{id}/reactions', {
  body: type<{ emoji: string }>(),
  answer: bareRecord<MessageReaction>('messageId', 'userId', 'emoji'),
});

export const {
  getUrl: getChatGetMessageReactionsUrl,
  request: chatGetMessageReactions,
  getQueryKey: getChatGetMessageReactionsQueryKey,
  getQueryOptions: getChatGetMessageReactionsQueryOptions,
  useOperation: useChatGetMessageReactions,
} = defineQuery('/chat/messages/{id}/reactions');

/**
 * The emoji is a path segment, and in a URL it stands as percent-encoded UTF-8: 👍 is %F0%9F%91%8D.
 * No user id is passed.
 */
export const {
  getUrl: getChatRemoveReactionUrl,
  request: chatRemoveReaction,
  getMutationKey: getChatRemoveReactionMutationKey,
  getMutationOptions: getChatRemoveReactionMutationOptions,
  useOperation: useChatRemoveReaction,
} = defineMutation('chatRemoveReaction', 'DELETE', '/chat/messages/{id}/reactions/{emoji}');
