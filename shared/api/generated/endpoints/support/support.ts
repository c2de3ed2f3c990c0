/*
 * Declares the support endpoints: the user's tickets and messages, forms, file download, status
 * reads, and the admin side under `/support/admin`. Each definition yields a URL builder, a
 * request function, a key, options and a hook, renamed on export per operation. The ticket id
 * links the calls: it comes from a `SupportChat` and then goes into a path, a query or a body,
 * depending on the operation. Answer shapes are declared for part of the user side only; the admin
 * operations declare none, and their inputs are typed as plain `object`.
 */
import type { ImageRef } from '@/shared/api/image-url';
import { page, record } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

/** One ticket of the user. */
export type SupportChat = {
  /**
   * Passed as `chatId` to the operations that work on one ticket.
   */
  id: string;
  /** Null until the user names the ticket. */
  title: string | null;
  createdAt: string;
  /** "active" while the ticket is open; anything else is closed. */
  status: string;
  isDeleted: boolean;
  /**
   * Separate from `status` and `isDeleted`. The type allows any mix of the three, so a list has to
   * check each one it cares about.
   */
  userArchived: boolean;
  /**
   * May be absent, and adding `undefined` to a total gives `NaN`, so a sum over tickets needs a
   * fallback.
   */
  unreadUserCount?: number;
  lastMessage: string | null;
  /**
   * Can be null, so sorting by last activity must handle such a ticket; `createdAt` is the date
   * that is present on each one.
   */
  lastMessageAt: string | null;
};

/**
 * The part of a release shown inside a message. The request sends only its id, as `releaseId`, and
 * the message comes back with this summary.
 */
export type SupportReleaseSummary = {
  id: string;
  name: string;
  version: string | null;
  /**
   * Arrives as text or as a number, and `'1' === 1` is false, so compare only after bringing both
   * sides to one form.
   */
  type: string | number | null;
  mainArtist: string;
  releaseDate: string | null;
  coverUrl: ImageRef | null;
};

/** The picture or file of a message is fetched by the message's id. */
export type SupportMessage = {
  id: string;
  /** "system" is a notice of the service. */
  messageType: 'text' | 'image' | 'file' | 'system';
  /**
   * Tells the two sides of the conversation apart; `messageType` does not say who wrote the
   * message.
   */
  isFromModerator: boolean;
  message: string;
  createdAt: string;
  /**
   * Both a missing field and null are allowed, so test for a value rather than for null alone.
   */
  release?: SupportReleaseSummary | null;
  /**
   * The quoted message is cut to four fields. It has no `replyToMessage` of its own, so quoting
   * stops at one level, and no `release`, so a quoted release can't be drawn from it.
   */
  replyToMessage?: Pick<
    SupportMessage,
    'id' | 'isFromModerator' | 'message' | 'messageType'
  > | null;
};

/**
 * `hasMore` is the only paging signal; there is no total, so a reader goes on to the next `page`
 * while it is true.
 */
export type SupportMessagesPage = { messages: SupportMessage[]; hasMore: boolean };

/**
 * Body for a new message from the user. The ticket is named here because the path,
 * `/support/chat/messages`, has no placeholder for it.
 */
export type SupportMessageBody = {
  chatId: string;
  /** Empty when a release is sent. */
  message: string;
  releaseId?: string;
  /**
   * The id of the message being answered; the sent message then carries the quote as
   * `replyToMessage`.
   */
  replyToMessageId?: string;
};

/**
 * The singular path takes no ticket id and declares no answer type, unlike the list at
 * `/support/chats`.
 */
export const {
  getUrl: getSupportGetUserChatUrl,
  request: supportGetUserChat,
  getQueryKey: getSupportGetUserChatQueryKey,
  getQueryOptions: getSupportGetUserChatQueryOptions,
  useOperation: useSupportGetUserChat,
} = defineQuery('/support/chat');

/**
 * The ticket goes in the query, not the path, and all three parameters are optional to the
 * compiler. Leaving out `chatId` therefore compiles, though the request then names no ticket.
 * `messages[].id` points at the id of each item inside the page object.
 */
export const {
  getUrl: getSupportGetChatMessagesUrl,
  request: supportGetChatMessages,
  getQueryKey: getSupportGetChatMessagesQueryKey,
  getQueryOptions: getSupportGetChatMessagesQueryOptions,
  useOperation: useSupportGetChatMessages,
} = defineQuery('/support/chat/messages', {
  answer: page<SupportMessagesPage>('messages[].id'),
  params: type<{ chatId?: string; page?: number; limit?: number }>(),
});

/**
 * The answer is the stored message, whose `id` the edit and delete operations need.
 */
export const {
  getUrl: getSupportSendMessageUrl,
  request: supportSendMessage,
  getMutationKey: getSupportSendMessageMutationKey,
  getMutationOptions: getSupportSendMessageMutationOptions,
  useOperation: useSupportSendMessage,
} = defineMutation('supportSendMessage', 'POST', '/support/chat/messages', {
  body: type<SupportMessageBody>(),
  answer: record<SupportMessage>('id'),
});

/**
 * Addresses the message without its ticket, whereas the admin edit needs both ids in the path.
 */
export const {
  getUrl: getSupportEditOwnMessageUrl,
  request: supportEditOwnMessage,
  getMutationKey: getSupportEditOwnMessageMutationKey,
  getMutationOptions: getSupportEditOwnMessageMutationOptions,
  useOperation: useSupportEditOwnMessage,
} = defineMutation('supportEditOwnMessage', 'PATCH', '/support/chat/messages/{messageId}', {
  body: type<object>(),
});

/**
 * Same path as the edit; only the verb differs. Neither names the ticket, so a caller refreshing
 * its messages must know the `chatId` already.
 */
export const {
  getUrl: getSupportDeleteOwnMessageUrl,
  request: supportDeleteOwnMessage,
  getMutationKey: getSupportDeleteOwnMessageMutationKey,
  getMutationOptions: getSupportDeleteOwnMessageMutationOptions,
  useOperation: useSupportDeleteOwnMessage,
} = defineMutation('supportDeleteOwnMessage', 'DELETE', '/support/chat/messages/{messageId}');

/**
 * Neither a body nor an answer type is declared, so the compiler says nothing about the file's
 * form or about what comes back.
 */
export const {
  getUrl: getSupportUploadFileUrl,
  request: supportUploadFile,
  getMutationKey: getSupportUploadFileMutationKey,
  getMutationOptions: getSupportUploadFileMutationOptions,
  useOperation: useSupportUploadFile,
} = defineMutation('supportUploadFile', 'POST', '/support/chat/upload');

/**
 * Takes the ticket, not a message, so it marks at chat level. The counter it concerns,
 * `unreadUserCount`, is read from the ticket list.
 */
export const {
  getUrl: getSupportMarkAsReadUrl,
  request: supportMarkAsRead,
  getMutationKey: getSupportMarkAsReadMutationKey,
  getMutationOptions: getSupportMarkAsReadMutationOptions,
  useOperation: useSupportMarkAsRead,
} = defineMutation('supportMarkAsRead', 'POST', '/support/chat/{chatId}/read');

/**
 * The tickets sit under `chats` in an object, not in a bare array, so callers read `answer.chats`.
 */
export const {
  getUrl: getSupportGetUserChatsUrl,
  request: supportGetUserChats,
  getQueryKey: getSupportGetUserChatsQueryKey,
  getQueryOptions: getSupportGetUserChatsQueryOptions,
  useOperation: useSupportGetUserChats,
} = defineQuery('/support/chats', { answer: record<{ chats: SupportChat[] }>('chats[].id') });

/**
 * Needs no body: a ticket starts without a title, and `supportRenameUserChat` sets one later using
 * the `id` answered here.
 */
export const {
  getUrl: getSupportCreateUserChatUrl,
  request: supportCreateUserChat,
  getMutationKey: getSupportCreateUserChatMutationKey,
  getMutationOptions: getSupportCreateUserChatMutationOptions,
  useOperation: useSupportCreateUserChat,
} = defineMutation('supportCreateUserChat', 'POST', '/support/chats', {
  answer: record<SupportChat>('id'),
});

/**
 * Answers in the same shape as the full list, so one component can show either. `search` is
 * optional; with `upc` the URL ends in `?search=upc`.
 */
export const {
  getUrl: getSupportSearchUserChatsUrl,
  request: supportSearchUserChats,
  getQueryKey: getSupportSearchUserChatsQueryKey,
  getQueryOptions: getSupportSearchUserChatsQueryOptions,
  useOperation: useSupportSearchUserChats,
} = defineQuery('/support/chats/search', {
  answer: record<{ chats: SupportChat[] }>('chats[].id'),
  params: type<{ search?: string }>(),
});

/**
 * `title` is a required string, so null can't be sent to clear a name. The answer is the whole
 * ticket, which can replace the one held by the caller.
 */
export const {
  getUrl: getSupportRenameUserChatUrl,
  request: supportRenameUserChat,
  getMutationKey: getSupportRenameUserChatMutationKey,
  getMutationOptions: getSupportRenameUserChatMutationOptions,
  useOperation: useSupportRenameUserChat,
} = defineMutation('supportRenameUserChat', 'PATCH', '/support/chats/{chatId}', {
  body: type<{ title: string }>(),
  answer: record<SupportChat>('id'),
});

/**
 * Not tied to a ticket: the path has no `chatId`, and the fields are left unchecked by `object`.
 */
export const {
  getUrl: getSupportSubmitContactFormUrl,
  request: supportSubmitContactForm,
  getMutationKey: getSupportSubmitContactFormMutationKey,
  getMutationOptions: getSupportSubmitContactFormMutationOptions,
  useOperation: useSupportSubmitContactForm,
} = defineMutation('supportSubmitContactForm', 'POST', '/support/contact', {
  body: type<object>(),
});

export const {
  getUrl: getSupportSubmitFeedbackUrl,
  request: supportSubmitFeedback,
  getMutationKey: getSupportSubmitFeedbackMutationKey,
  getMutationOptions: getSupportSubmitFeedbackMutationOptions,
  useOperation: useSupportSubmitFeedback,
} = defineMutation('supportSubmitFeedback', 'POST', '/support/feedback', { body: type<object>() });

/**
 * Answers with a link, not the file's bytes, so a download takes two steps: ask here with the
 * message's id, then open `downloadUrl`.
 */
export const {
  getUrl: getSupportDownloadFileUrl,
  request: supportDownloadFile,
  getQueryKey: getSupportDownloadFileQueryKey,
  getQueryOptions: getSupportDownloadFileQueryOptions,
  useOperation: useSupportDownloadFile,
} = defineQuery('/support/files/{id}/download', {
  answer: record<{ downloadUrl: string }>('downloadUrl'),
});

/**
 * Takes no input and declares no answer type, as do the info and status reads that follow.
 */
export const {
  getUrl: getSupportHealthCheckUrl,
  request: supportHealthCheck,
  getQueryKey: getSupportHealthCheckQueryKey,
  getQueryOptions: getSupportHealthCheckQueryOptions,
  useOperation: useSupportHealthCheck,
} = defineQuery('/support/health');

export const {
  getUrl: getSupportGetSupportInfoUrl,
  request: supportGetSupportInfo,
  getQueryKey: getSupportGetSupportInfoQueryKey,
  getQueryOptions: getSupportGetSupportInfoQueryOptions,
  useOperation: useSupportGetSupportInfo,
} = defineQuery('/support/info');

export const {
  getUrl: getSupportGetSystemStatusUrl,
  request: supportGetSystemStatus,
  getQueryKey: getSupportGetSystemStatusQueryKey,
  getQueryOptions: getSupportGetSystemStatusQueryOptions,
  useOperation: useSupportGetSystemStatus,
} = defineQuery('/support/status');

/**
 * Filters go into the query string through an untyped `object`, so a misspelt key compiles and is
 * sent as written.
 */
export const {
  getUrl: getSupportGetAllChatsUrl,
  request: supportGetAllChats,
  getQueryKey: getSupportGetAllChatsQueryKey,
  getQueryOptions: getSupportGetAllChatsQueryOptions,
  useOperation: useSupportGetAllChats,
} = defineQuery('/support/admin/chats', { params: type<object>() });

/**
 * Unlike the user's `supportCreateUserChat`, this one takes a body and declares no answer, so the
 * new ticket's id is not typed here.
 */
export const {
  getUrl: getSupportCreateChatUrl,
  request: supportCreateChat,
  getMutationKey: getSupportCreateChatMutationKey,
  getMutationOptions: getSupportCreateChatMutationOptions,
  useOperation: useSupportCreateChat,
} = defineMutation('supportCreateChat', 'POST', '/support/admin/chats', { body: type<object>() });

/**
 * Distinct from the permanent deletion, which has its own path ending in `/permanent`. Swapping
 * the two still compiles, since both take only a `chatId`.
 */
export const {
  getUrl: getSupportDeleteSupportChatUrl,
  request: supportDeleteSupportChat,
  getMutationKey: getSupportDeleteSupportChatMutationKey,
  getMutationOptions: getSupportDeleteSupportChatMutationOptions,
  useOperation: useSupportDeleteSupportChat,
} = defineMutation('supportDeleteSupportChat', 'DELETE', '/support/admin/chats/{chatId}');

/**
 * Here the ticket is part of the path and the remaining parameters go in the query, while the
 * user's read puts `chatId` in the query too.
 */
export const {
  getUrl: getSupportGetChatMessagesForAdminUrl,
  request: supportGetChatMessagesForAdmin,
  getQueryKey: getSupportGetChatMessagesForAdminQueryKey,
  getQueryOptions: getSupportGetChatMessagesForAdminQueryOptions,
  useOperation: useSupportGetChatMessagesForAdmin,
} = defineQuery('/support/admin/chats/{chatId}/messages', { params: type<object>() });

/**
 * The ticket comes from the path, so the body does not have to repeat it as `SupportMessageBody`
 * does.
 */
export const {
  getUrl: getSupportSendModeratorMessageUrl,
  request: supportSendModeratorMessage,
  getMutationKey: getSupportSendModeratorMessageMutationKey,
  getMutationOptions: getSupportSendModeratorMessageMutationOptions,
  useOperation: useSupportSendModeratorMessage,
} = defineMutation(
  'supportSendModeratorMessage',
  'POST',
  '/support/admin/chats/{chatId}/messages',
  { body: type<object>() },
);

/**
 * Both placeholders must be filled: the ticket's id and the message's id are separate values.
 */
export const {
  getUrl: getSupportEditSupportChatMessageUrl,
  request: supportEditSupportChatMessage,
  getMutationKey: getSupportEditSupportChatMessageMutationKey,
  getMutationOptions: getSupportEditSupportChatMessageMutationOptions,
  useOperation: useSupportEditSupportChatMessage,
} = defineMutation(
  'supportEditSupportChatMessage',
  'PATCH',
  '/support/admin/chats/{chatId}/messages/{messageId}',
  { body: type<object>() },
);

/**
 * Shares its path with the edit above, so a change to one path has to be made in both.
 */
export const {
  getUrl: getSupportDeleteSupportChatMessageUrl,
  request: supportDeleteSupportChatMessage,
  getMutationKey: getSupportDeleteSupportChatMessageMutationKey,
  getMutationOptions: getSupportDeleteSupportChatMessageMutationOptions,
  useOperation: useSupportDeleteSupportChatMessage,
} = defineMutation(
  'supportDeleteSupportChatMessage',
  'DELETE',
  '/support/admin/chats/{chatId}/messages/{messageId}',
);

/**
 * Works on the whole ticket, with no body to carry a confirmation; asking the moderator first is
 * up to the caller.
 */
export const {
  getUrl: getSupportPermanentlyDeleteSupportChatUrl,
  request: supportPermanentlyDeleteSupportChat,
  getMutationKey: getSupportPermanentlyDeleteSupportChatMutationKey,
  getMutationOptions: getSupportPermanentlyDeleteSupportChatMutationOptions,
  useOperation: useSupportPermanentlyDeleteSupportChat,
} = defineMutation(
  'supportPermanentlyDeleteSupportChat',
  'DELETE',
  '/support/admin/chats/{chatId}/permanent',
);

/**
 * The input is query parameters, so differing filters give differing URLs.
 */
export const {
  getUrl: getSupportGetSupportMetricsUrl,
  request: supportGetSupportMetrics,
  getQueryKey: getSupportGetSupportMetricsQueryKey,
  getQueryOptions: getSupportGetSupportMetricsQueryOptions,
  useOperation: useSupportGetSupportMetrics,
} = defineQuery('/support/admin/metrics', { params: type<object>() });

/**
 * Template ids for the update and delete operations come from this list, though its shape is not
 * declared.
 */
export const {
  getUrl: getSupportGetChatTemplatesUrl,
  request: supportGetChatTemplates,
  getQueryKey: getSupportGetChatTemplatesQueryKey,
  getQueryOptions: getSupportGetChatTemplatesQueryOptions,
  useOperation: useSupportGetChatTemplates,
} = defineQuery('/support/admin/templates');

export const {
  getUrl: getSupportCreateChatTemplateUrl,
  request: supportCreateChatTemplate,
  getMutationKey: getSupportCreateChatTemplateMutationKey,
  getMutationOptions: getSupportCreateChatTemplateMutationOptions,
  useOperation: useSupportCreateChatTemplate,
} = defineMutation('supportCreateChatTemplate', 'POST', '/support/admin/templates', {
  body: type<object>(),
});

/**
 * The placeholder is `{id}`, not `{chatId}`: templates belong to no single ticket.
 */
export const {
  getUrl: getSupportUpdateChatTemplateUrl,
  request: supportUpdateChatTemplate,
  getMutationKey: getSupportUpdateChatTemplateMutationKey,
  getMutationOptions: getSupportUpdateChatTemplateMutationOptions,
  useOperation: useSupportUpdateChatTemplate,
} = defineMutation('supportUpdateChatTemplate', 'PATCH', '/support/admin/templates/{id}', {
  body: type<object>(),
});

export const {
  getUrl: getSupportDeleteChatTemplateUrl,
  request: supportDeleteChatTemplate,
  getMutationKey: getSupportDeleteChatTemplateMutationKey,
  getMutationOptions: getSupportDeleteChatTemplateMutationOptions,
  useOperation: useSupportDeleteChatTemplate,
} = defineMutation('supportDeleteChatTemplate', 'DELETE', '/support/admin/templates/{id}');

/**
 * Separate from the user's upload path, and like it declares neither body nor answer.
 */
export const {
  getUrl: getSupportUploadModeratorFileUrl,
  request: supportUploadModeratorFile,
  getMutationKey: getSupportUploadModeratorFileMutationKey,
  getMutationOptions: getSupportUploadModeratorFileMutationOptions,
  useOperation: useSupportUploadModeratorFile,
} = defineMutation('supportUploadModeratorFile', 'POST', '/support/admin/upload');

/**
 * A read with query filters only; no answer type means callers must narrow the result themselves.
 */
export const {
  getUrl: getSupportGetAllUsersUrl,
  request: supportGetAllUsers,
  getQueryKey: getSupportGetAllUsersQueryKey,
  getQueryOptions: getSupportGetAllUsersQueryOptions,
  useOperation: useSupportGetAllUsers,
} = defineQuery('/support/admin/users', { params: type<object>() });
