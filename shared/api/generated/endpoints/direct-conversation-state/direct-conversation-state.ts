/*
 * Changes how a direct conversation is kept: deletes it, moves it in or out of the archive, or
 * turns its notifications on or off. Each call names the conversation in its path and sends one
 * required boolean.
 */
import { record } from '@/shared/api/promised-answer';
import { defineMutation, type } from '@/shared/api/rest-operation';

/**
 * A DELETE with a body: `forEveryone` has no default in the type, so the caller must state it each
 * time.
 */
export const {
  getUrl: getDirectConversationStateDeleteUrl,
  request: directConversationStateDelete,
  getMutationKey: getDirectConversationStateDeleteMutationKey,
  getMutationOptions: getDirectConversationStateDeleteMutationOptions,
  useOperation: useDirectConversationStateDelete,
} = defineMutation(
  'directConversationStateDelete',
  'DELETE',
  '/direct/conversations/{conversationId}',
  { body: type<{ forEveryone: boolean }>() },
);

/**
 * One call serves both directions: true archives, false brings back.
 */
export const {
  getUrl: getDirectConversationStateArchiveUrl,
  request: directConversationStateArchive,
  getMutationKey: getDirectConversationStateArchiveMutationKey,
  getMutationOptions: getDirectConversationStateArchiveMutationOptions,
  useOperation: useDirectConversationStateArchive,
} = defineMutation(
  'directConversationStateArchive',
  'PATCH',
  '/direct/conversations/{conversationId}/archive',
  { body: type<{ archived: boolean }>() },
);

/**
 * The only one of the three with a typed answer, which repeats the `enabled` value.
 */
export const {
  getUrl: getDirectConversationStateSetNotificationsUrl,
  request: directConversationStateSetNotifications,
  getMutationKey: getDirectConversationStateSetNotificationsMutationKey,
  getMutationOptions: getDirectConversationStateSetNotificationsMutationOptions,
  useOperation: useDirectConversationStateSetNotifications,
} = defineMutation(
  'directConversationStateSetNotifications',
  'PATCH',
  '/direct/conversations/{conversationId}/notifications',
  { body: type<{ enabled: boolean }>(), answer: record<{ enabled: boolean }>('enabled') },
);
