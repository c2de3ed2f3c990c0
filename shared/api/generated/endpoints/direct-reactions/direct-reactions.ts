/*
 * Adds and removes emoji reactions on direct messages. Adding sends the emoji in the body and
 * answers with the reaction; removing names it in the path and has no typed answer.
 */
import type { MessageReaction } from '@/shared/api/generated/endpoints/direct/direct';
import { record } from '@/shared/api/promised-answer';
import { defineMutation, type } from '@/shared/api/rest-operation';

export const {
  getUrl: getDirectReactionsAddReactionUrl,
  request: directReactionsAddReaction,
  getMutationKey: getDirectReactionsAddReactionMutationKey,
  getMutationOptions: getDirectReactionsAddReactionMutationOptions,
  useOperation: useDirectReactionsAddReaction,
} = defineMutation('directReactionsAddReaction', 'POST', '/direct/messages/{messageId}/reactions', {
  body: type<{ emoji: string }>(),
  answer: record<MessageReaction>('messageId', 'userId', 'emoji'),
});

/**
 * Needs the message's id and the emoji, not the `id` of the MessageReaction, so a reaction can be
 * removed without knowing its own id.
 */
export const {
  getUrl: getDirectReactionsRemoveReactionUrl,
  request: directReactionsRemoveReaction,
  getMutationKey: getDirectReactionsRemoveReactionMutationKey,
  getMutationOptions: getDirectReactionsRemoveReactionMutationOptions,
  useOperation: useDirectReactionsRemoveReaction,
} = defineMutation(
  'directReactionsRemoveReaction',
  'DELETE',
  '/direct/messages/{messageId}/reactions/{emoji}',
);
