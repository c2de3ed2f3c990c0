import type { ApiEnvelope } from '@/shared/api/envelope';
import type { MessageReaction } from '@/shared/api/generated/endpoints/direct/direct';
import { defineMutation, type } from '@/shared/api/rest-operation';

export const {
  getUrl: getDirectReactionsAddReactionUrl,
  request: directReactionsAddReaction,
  getMutationKey: getDirectReactionsAddReactionMutationKey,
  getMutationOptions: getDirectReactionsAddReactionMutationOptions,
  useOperation: useDirectReactionsAddReaction,
} = defineMutation('directReactionsAddReaction', 'POST', '/direct/messages/{messageId}/reactions', {
  body: type<{ emoji: string }>(),
  answer: type<ApiEnvelope<MessageReaction>>(),
});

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
