/*
 * Expected request lines for deleting, archiving and muting a conversation. The DELETE carries
 * data too, and none of the three bodies shows in its line.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  {
    name: 'directConversationStateDelete',
    sends: 'DELETE /direct/conversations/{conversationId}',
    data: { forEveryone: false },
  },
  {
    name: 'directConversationStateArchive',
    sends: 'PATCH /direct/conversations/{conversationId}/archive',
    data: { archived: true },
  },
  {
    name: 'directConversationStateSetNotifications',
    sends: 'PATCH /direct/conversations/{conversationId}/notifications',
    data: { enabled: false },
  },
];
