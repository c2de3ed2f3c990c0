/*
 * Declares the single operation that sets the archived state of a support chat.
 */
import { defineMutation, type } from '@/shared/api/rest-operation';

/**
 * The boolean carries the direction, so one PATCH serves both ways.
 */
export const {
  getUrl: getSupportArchiveArchiveUrl,
  request: supportArchiveArchive,
  getMutationKey: getSupportArchiveArchiveMutationKey,
  getMutationOptions: getSupportArchiveArchiveMutationOptions,
  useOperation: useSupportArchiveArchive,
} = defineMutation('supportArchiveArchive', 'PATCH', '/support/chats/{chatId}/archive', {
  body: type<{ archived: boolean }>(),
});
