/*
 * Works out which screen a notification leads to. The type picks the rule, and the rule takes its
 * ids from the payload or from the notification's own entity id. When an id is missing, some types
 * fall back to a section's main screen and others lead nowhere. Callers have to handle null, which
 * also covers types without a rule.
 */
import type { Href } from 'expo-router';

import {
  type NotificationLink,
  readPayloadFlag,
  readPayloadText,
} from '@/modules/notifications/lib/notification-payload';

/** The screen that a notification opens. */
export type NotificationTarget = { kind: 'screen'; href: Href };

/** Screens of the app behind the web-cabinet paths that notices point to. */
const NOTICE_ROUTES: ReadonlyMap<string | null, Href> = new Map([['/me/promo', '/promo']]);

function getPostRoute(link: NotificationLink, postId: string | null | undefined): Href | null {
  // An empty id is refused along with a missing one, since the path needs a value in that place.
  if (!postId) return null;
  const type = readPayloadFlag(link, 'isEcosystem') ? 'ecosystem' : 'profile';
  const commentId = readPayloadText(link, 'commentId');
  // Spreading `false` adds nothing, so `commentId` is absent from the parameters instead of being
  // null.
  return {
    pathname: '/posts/[postId]',
    params: { postId, type, ...(commentId !== null && { commentId }) },
  };
}

function getForumRoute(link: NotificationLink): Href {
  const forumId = readPayloadText(link, 'forumId');
  if (!forumId) return '/messenger';
  // The entity id takes over when the payload names no message. Only its being a string is checked
  // below, so an empty one is still passed on.
  const messageId = readPayloadText(link, 'messageId') ?? link.entityId;
  return {
    pathname: '/messenger/forum/[forumId]',
    params: { forumId, ...(typeof messageId === 'string' && { messageId }) },
  };
}

function getRoute(link: NotificationLink): Href | null {
  const { type, entityId } = link;
  switch (type) {
    case 'release_approved':
    case 'release_rejected':
    case 'release_status_changed':
      return entityId ? { pathname: '/releases/[id]', params: { id: entityId } } : null;
    case 'release_artist_request':
      return '/settings/releases';
    case 'ticket_updated':
      return entityId
        ? { pathname: '/messenger/support/[chatId]', params: { chatId: entityId } }
        : '/messenger';
    case 'direct_message': {
      // `readPayloadText` turns an empty text into null, so `??` moves on to the entity id for it
      // as well: an empty `conversationId` with entity `e1` opens `e1`.
      const conversationId = readPayloadText(link, 'conversationId') ?? entityId;
      return conversationId
        ? { pathname: '/messenger/direct/[conversationId]', params: { conversationId } }
        : '/messenger';
    }
    case 'forum_reply':
      return getForumRoute(link);
    case 'comment_reply': {
      // A story wins when the payload names both a story and a post. The entity id is not used as
      // a fallback here, so a reply with neither leads nowhere.
      const storyId = readPayloadText(link, 'storyId');
      return storyId
        ? { pathname: '/stories/[storyId]', params: { storyId, comments: '1' } }
        : getPostRoute(link, readPayloadText(link, 'postId'));
    }
    case 'post_commented':
    case 'post_liked':
    case 'artist_new_post':
      return getPostRoute(link, readPayloadText(link, 'postId') ?? entityId);
    case 'mention': {
      // A mention's entity id counts as a post id only when the payload says the entity is a post.
      // Without this check, the id of a mentioned story would open as a post.
      const isPost = readPayloadText(link, 'entityType') === 'post';
      return getPostRoute(link, readPayloadText(link, 'postId') ?? (isPost ? entityId : null));
    }
    case 'smartlink_updated':
      return entityId ? { pathname: '/links/[linkId]', params: { linkId: entityId } } : '/links';
    case 'payment_received':
    case 'order_status_changed':
      return '/payments';
    case 'system_notice':
      // The address must match a known path exactly: `/me/promo` opens the promo screen, while
      // `/me/promo?from=push` finds nothing and gives null.
      return NOTICE_ROUTES.get(readPayloadText(link, 'url')) ?? null;
    default:
      return null;
  }
}

/** Null for a notification that has no screen of its own. */
export function getNotificationTarget(link: NotificationLink): NotificationTarget | null {
  const href = getRoute(link);
  return href === null ? null : { kind: 'screen', href };
}
