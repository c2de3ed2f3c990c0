/*
 * Applies the server's forum events to the cached forums. New, edited and deleted messages are
 * patched into the cache, and a new one then either marks the open forum as read or raises its
 * unread count. The handlers depend on the user's id, so they are built inside the hook. A
 * reconnect reloads both forums and threads.
 */
import { createDebouncer } from '@/modules/messenger/lib/debouncer';
import { useMyUserId } from '@/modules/messenger/lib/direct-queries';
import {
  appendForumMessage,
  countForumUnread,
  refreshForums,
  refreshForumThreads,
  removeForumMessage,
  replaceForumMessage,
} from '@/modules/messenger/lib/forum-cache';
import {
  readForumEditEvent,
  readForumMessageEvent,
  readForumRemovalEvent,
} from '@/modules/messenger/lib/forum-events';
import { isOwnForumMessage } from '@/modules/messenger/lib/forum-messages';
import { markForumRead } from '@/modules/messenger/lib/forum-queries';
import { isChatOpen } from '@/modules/messenger/lib/open-chats';
import { type EventHandler, on, useChatEvents } from '@/modules/messenger/lib/use-chat-events';
import { RECONNECTED_EVENT } from '@/shared/api/realtime-events';

const debounceRefresh = createDebouncer(300);
const debounceReading = createDebouncer(1000);

const makeHandlers = (myId: string | null) =>
  new Map<string, EventHandler>([
    [
      'forum.message',
      on(readForumMessageEvent, (cache, event) => {
        const { forumId, message } = event;
        appendForumMessage(cache, event);
        if (isChatOpen('forum', forumId)) {
          // Keyed by forum, so reading one forum doesn't hold back or replace the request for
          // another. The longer delay lets a run of messages share a request.
          debounceReading(forumId, () => markForumRead(cache, forumId));
        } else if (!isOwnForumMessage(message, myId)) {
          // Reached only for a forum that isn't open and a message from someone else: one's own
          // message, sent from another device for instance, must not count as unread.
          countForumUnread(cache, forumId);
        }
      }),
    ],
    ['forum.message_updated', on(readForumEditEvent, replaceForumMessage)],
    [
      'forum.message_deleted',
      on(readForumRemovalEvent, (cache, messageId) => {
        removeForumMessage(cache, messageId);
        debounceRefresh('forums', () => refreshForums(cache));
      }),
    ],
    [
      RECONNECTED_EVENT,
      (cache) => {
        void refreshForums(cache);
        void refreshForumThreads(cache);
      },
    ],
  ]);

export function useForumRealtime(): void {
  const myId = useMyUserId();
  // A new map on each render is fine: `useChatEvents` looks handlers up through an effect event,
  // so the latest `myId` applies without subscribing again.
  useChatEvents(makeHandlers(myId));
}
