/*
 * Checks which path each type of notification opens, from its entity id and payload through to the
 * final address. Routes are compared as paths, so the encoding of parameters is covered too: `r/1`
 * has to come out as `r%2F1`.
 */
import { getNotificationTarget } from '@/modules/notifications/lib/notification-target';
import { toHrefPath } from '@/modules/push/lib/href-path';

/**
 * The space in the comment id shows that query values are encoded as well, here to `c%201`.
 */
const ECOSYSTEM_POST = { postId: 'p1', isEcosystem: true, commentId: 'c 1' };

// Many rows differ only in how a value is absent. An empty entity id still gives a forum link
// `messageId=`, while an undefined one leaves the parameter out. A payload may be null, an array
// or a plain string, and a value of the wrong kind counts as missing: the number 7 is no forum id,
// and the text `'true'` does not make a post an ecosystem one. The `toString` row stands for a
// type outside the known set.
it.each([
  ['release_approved', 'r/1', null, '/releases/r%2F1'],
  ['release_rejected', '', null, null],
  ['release_status_changed', undefined, null, null],
  ['release_artist_request', 'q1', null, '/settings/releases'],
  ['ticket_updated', 't1', null, '/messenger/support/t1'],
  ['ticket_updated', '', null, '/messenger'],
  ['direct_message', 'e1', { conversationId: 'c1' }, '/messenger/direct/c1'],
  ['direct_message', 'e1', { conversationId: '' }, '/messenger/direct/e1'],
  ['direct_message', '', [], '/messenger'],
  ['forum_reply', 'e1', { forumId: 'f 1', messageId: 'm1' }, '/messenger/forum/f%201?messageId=m1'],
  ['forum_reply', 'e1', { forumId: 'f1' }, '/messenger/forum/f1?messageId=e1'],
  ['forum_reply', '', { forumId: 'f1' }, '/messenger/forum/f1?messageId='],
  ['forum_reply', undefined, { forumId: 'f1' }, '/messenger/forum/f1'],
  ['forum_reply', 'e1', { forumId: 7 }, '/messenger'],
  ['comment_reply', 'e1', { storyId: 's1', postId: 'p1' }, '/stories/s1?comments=1'],
  ['comment_reply', 'e1', ECOSYSTEM_POST, '/posts/p1?type=ecosystem&commentId=c%201'],
  ['comment_reply', 'e1', null, null],
  ['post_commented', 'e1', ECOSYSTEM_POST, '/posts/p1?type=ecosystem&commentId=c%201'],
  ['post_liked', 'e1', { isEcosystem: 'true' }, '/posts/e1?type=profile'],
  ['artist_new_post', '', 'text', null],
  ['mention', 'e1', { entityType: 'post' }, '/posts/e1?type=profile'],
  ['mention', 'e1', { entityType: 'story' }, null],
  ['mention', '', { postId: 'p1' }, '/posts/p1?type=profile'],
  ['smartlink_updated', 'l1', null, '/links/l1'],
  ['smartlink_updated', '', null, '/links'],
  ['payment_received', '', null, '/payments'],
  ['order_status_changed', 'o1', null, '/payments'],
  ['system_notice', '', { url: '/me/promo' }, '/promo'],
  ['system_notice', '', { url: '/me/promo?from=push' }, null],
  ['system_notice', '', null, null],
  ['artist_new_release', 'r1', null, null],
  ['balance_update', 'b1', null, null],
  ['toString', 'x', { url: '/me/promo' }, null],
])('%s about %j with %j opens %s', (type, entityId, data, path) => {
  const target = getNotificationTarget({ type, entityId, data });
  // A null target passes through `&&` unchanged, so null in the table means that nothing opens.
  expect(target && toHrefPath(target.href)).toBe(path);
});
