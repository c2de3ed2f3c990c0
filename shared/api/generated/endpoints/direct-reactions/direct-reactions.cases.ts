/*
 * Expected request lines for adding and removing a direct reaction; only the removal has the emoji
 * in its path.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  {
    name: 'directReactionsAddReaction',
    sends: 'POST /direct/messages/{messageId}/reactions',
    data: { emoji: '👍' },
  },
  {
    name: 'directReactionsRemoveReaction',
    sends: 'DELETE /direct/messages/{messageId}/reactions/{emoji}',
  },
];
