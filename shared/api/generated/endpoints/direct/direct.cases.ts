/*
 * Expected request lines of the direct conversation operations. The list case shows that a false
 * value is still sent: `archived: false` becomes `archived=false` and isn't dropped as if it were
 * unset. Placeholders keep the name each path uses, so reading a conversation has `{id}` while
 * sending, uploading and marking as read have `{conversationId}`. Message texts are given as data
 * and don't show in the line.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  {
    name: 'directCreateConversation',
    sends: 'POST /direct/conversations',
    data: { participantId: 'user' },
  },
  {
    name: 'directGetUserConversations',
    sends: 'GET /direct/conversations?page=1&limit=20&archived=false',
    params: { page: 1, limit: 20, archived: false },
  },
  { name: 'directGetConversationById', sends: 'GET /direct/conversations/{id}' },
  {
    name: 'directGetConversationMessages',
    sends: 'GET /direct/conversations/{id}/messages?page=1&limit=50',
    params: { page: 1, limit: 50 },
  },
  {
    name: 'directSendMessage',
    sends: 'POST /direct/conversations/{conversationId}/messages',
    data: { message: 'Привет' },
  },
  { name: 'directUploadFile', sends: 'POST /direct/conversations/{conversationId}/upload' },
  { name: 'directMarkMessageAsRead', sends: 'POST /direct/messages/{messageId}/read' },
  {
    name: 'directMarkConversationAsRead',
    sends: 'POST /direct/conversations/{conversationId}/mark-read',
  },
  { name: 'directGetUnreadCount', sends: 'GET /direct/unread-count' },
  {
    name: 'directGetConversationUnreadCount',
    sends: 'GET /direct/conversations/{id}/unread-count',
  },
  { name: 'directUpdateMessage', sends: 'PATCH /direct/messages/{messageId}', data: { any: 1 } },
  { name: 'directDeleteMessage', sends: 'DELETE /direct/messages/{messageId}' },
];
