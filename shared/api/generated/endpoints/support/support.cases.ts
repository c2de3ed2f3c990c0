/*
 * Pairs each support operation with the request it is expected to send, from the user's own chats
 * through the public forms and status reads to the admin paths. A case may add `params`, which
 * show up in the query string, or `data`, which is the body and leaves `sends` unchanged. Each
 * `name` equals a `request` export of the support endpoints, and the cases follow the same order
 * as the definitions there, which makes a gap easy to spot.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

/**
 * Query values appear in `sends` in the order of the `params` keys: `{ chatId: 'chat', page: 1,
 * limit: 50 }` becomes `?chatId=chat&page=1&limit=50`. Reordering the keys on one side only would
 * make the two texts differ. Path placeholders are left in braces, so `{chatId}` in a path is not
 * filled from `params`. `{ any: 1 }` is used where the definition types its input only as
 * `object`.
 */
export const cases: OperationCase[] = [
  { name: 'supportGetUserChat', sends: 'GET /support/chat' },
  {
    name: 'supportGetChatMessages',
    sends: 'GET /support/chat/messages?chatId=chat&page=1&limit=50',
    params: { chatId: 'chat', page: 1, limit: 50 },
  },
  {
    name: 'supportSendMessage',
    sends: 'POST /support/chat/messages',
    data: { chatId: 'chat', message: '', releaseId: 'release' },
  },
  {
    name: 'supportEditOwnMessage',
    sends: 'PATCH /support/chat/messages/{messageId}',
    data: { any: 1 },
  },
  { name: 'supportDeleteOwnMessage', sends: 'DELETE /support/chat/messages/{messageId}' },
  { name: 'supportUploadFile', sends: 'POST /support/chat/upload' },
  { name: 'supportMarkAsRead', sends: 'POST /support/chat/{chatId}/read' },
  { name: 'supportGetUserChats', sends: 'GET /support/chats' },
  { name: 'supportCreateUserChat', sends: 'POST /support/chats' },
  {
    name: 'supportSearchUserChats',
    sends: 'GET /support/chats/search?search=upc',
    params: { search: 'upc' },
  },
  {
    name: 'supportRenameUserChat',
    sends: 'PATCH /support/chats/{chatId}',
    data: { title: 'Обложка' },
  },
  { name: 'supportSubmitContactForm', sends: 'POST /support/contact', data: { any: 1 } },
  { name: 'supportSubmitFeedback', sends: 'POST /support/feedback', data: { any: 1 } },
  { name: 'supportDownloadFile', sends: 'GET /support/files/{id}/download' },
  { name: 'supportHealthCheck', sends: 'GET /support/health' },
  { name: 'supportGetSupportInfo', sends: 'GET /support/info' },
  { name: 'supportGetSystemStatus', sends: 'GET /support/status' },
  { name: 'supportGetAllChats', sends: 'GET /support/admin/chats?any=1', params: { any: 1 } },
  { name: 'supportCreateChat', sends: 'POST /support/admin/chats', data: { any: 1 } },
  { name: 'supportDeleteSupportChat', sends: 'DELETE /support/admin/chats/{chatId}' },
  {
    name: 'supportGetChatMessagesForAdmin',
    sends: 'GET /support/admin/chats/{chatId}/messages?any=1',
    params: { any: 1 },
  },
  {
    name: 'supportSendModeratorMessage',
    sends: 'POST /support/admin/chats/{chatId}/messages',
    data: { any: 1 },
  },
  {
    name: 'supportEditSupportChatMessage',
    sends: 'PATCH /support/admin/chats/{chatId}/messages/{messageId}',
    data: { any: 1 },
  },
  {
    name: 'supportDeleteSupportChatMessage',
    sends: 'DELETE /support/admin/chats/{chatId}/messages/{messageId}',
  },
  {
    name: 'supportPermanentlyDeleteSupportChat',
    sends: 'DELETE /support/admin/chats/{chatId}/permanent',
  },
  {
    name: 'supportGetSupportMetrics',
    sends: 'GET /support/admin/metrics?any=1',
    params: { any: 1 },
  },
  { name: 'supportGetChatTemplates', sends: 'GET /support/admin/templates' },
  { name: 'supportCreateChatTemplate', sends: 'POST /support/admin/templates', data: { any: 1 } },
  {
    name: 'supportUpdateChatTemplate',
    sends: 'PATCH /support/admin/templates/{id}',
    data: { any: 1 },
  },
  { name: 'supportDeleteChatTemplate', sends: 'DELETE /support/admin/templates/{id}' },
  { name: 'supportUploadModeratorFile', sends: 'POST /support/admin/upload' },
  { name: 'supportGetAllUsers', sends: 'GET /support/admin/users?any=1', params: { any: 1 } },
];
