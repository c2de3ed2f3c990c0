/*
 * Expected request lines of the forum chat operations. Query values are form-encoded, so the space
 * in "mix master" becomes a plus sign, and params keep the order in which they are given. Path
 * placeholders stay unfilled. A reaction's emoji travels in the body when it is added but is part
 * of the path when it is removed, so only the removal shows it in its line.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  { name: 'chatGetForums', sends: 'GET /chat/forums' },
  { name: 'chatMarkForumAsRead', sends: 'POST /chat/forums/{forumId}/read' },
  {
    name: 'chatGetForumMessages',
    sends: 'GET /chat/forums/{id}/messages?page=1&limit=50',
    params: { page: 1, limit: 50 },
  },
  { name: 'chatUploadForumFile', sends: 'POST /chat/forums/{forumId}/upload' },
  {
    name: 'chatSearchAllForums',
    sends: 'GET /chat/search?q=mix+master&limit=20',
    params: { q: 'mix master', limit: 20 },
  },
  { name: 'chatSearchMessages', sends: 'GET /chat/forums/{id}/search?any=1', params: { any: 1 } },
  { name: 'chatGetMessages', sends: 'GET /chat/messages?any=1', params: { any: 1 } },
  {
    name: 'chatCreateMessage',
    sends: 'POST /chat/messages',
    data: { message: 'Привет', forumId: 'forum' },
  },
  { name: 'chatUpdateMessage', sends: 'PATCH /chat/messages/{id}', data: { message: 'Привет' } },
  { name: 'chatDeleteMessage', sends: 'DELETE /chat/messages/{id}' },
  { name: 'chatAddReaction', sends: 'POST /chat/messages/{id}/reactions', data: { emoji: '👍' } },
  { name: 'chatGetMessageReactions', sends: 'GET /chat/messages/{id}/reactions' },
  { name: 'chatRemoveReaction', sends: 'DELETE /chat/messages/{id}/reactions/{emoji}' },
];
