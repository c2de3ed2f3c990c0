/*
 * Keeps the cached direct chats in step with the server's realtime events. Each event type maps to
 * a handler that parses the payload through `on` and then patches the cache in place. Changes that
 * also touch the conversation lists end in a debounced refresh shared by the handlers. After a
 * reconnect, patching can't make up for missed events, so the cached data is loaded again.
 */
import type { QueryClient } from '@tanstack/react-query';

import { createDebouncer } from '@/modules/messenger/lib/debouncer';
import { DIRECT_SETTINGS_KEY, keepDirectSetting } from '@/modules/messenger/lib/direct-actions';
import {
  addCachedReaction,
  appendDirectMessage,
  getDirectConversationKey,
  refreshDirectConversations,
  removeCachedReaction,
  removeDirectMessage,
  replaceDirectMessage,
  updateCachedConversation,
} from '@/modules/messenger/lib/direct-cache';
import {
  readConversationStateEvent,
  readDirectMessageEvent,
  readDirectReactionEvent,
  readDirectRemovalEvent,
  readNotificationSettingsEvent,
} from '@/modules/messenger/lib/direct-events';
import { isChatOpen } from '@/modules/messenger/lib/open-chats';
import { type EventHandler, on, useChatEvents } from '@/modules/messenger/lib/use-chat-events';
import { directMarkConversationAsRead } from '@/shared/api/generated/endpoints/direct/direct';
import { RECONNECTED_EVENT } from '@/shared/api/realtime-events';

const debounce = createDebouncer(300);

/**
 * The single key 'lists' puts the refreshes of all handlers under one debounce, so a burst of
 * messages doesn't reload the lists for each one.
 */
const refreshSoon = (cache: QueryClient) =>
  debounce('lists', () => refreshDirectConversations(cache));

const HANDLERS = new Map<string, EventHandler>([
  [
    'direct.message',
    on(readDirectMessageEvent, async (cache, event) => {
      appendDirectMessage(cache, event);
      // The message is already in the thread before this request, so a slow server doesn't delay
      // it. The lists are refreshed only after the request has settled, so that they can come back
      // with the chat read; a failure is swallowed so that the refresh still happens.
      if (isChatOpen('direct', event.conversationId)) {
        await directMarkConversationAsRead(event.conversationId).catch(() => undefined);
      }
      refreshSoon(cache);
    }),
  ],
  ['direct.message_updated', on(readDirectMessageEvent, replaceDirectMessage)],
  [
    'direct.message_deleted',
    on(readDirectRemovalEvent, (cache, event) => {
      removeDirectMessage(cache, event);
      refreshSoon(cache);
    }),
  ],
  [
    'direct.reaction',
    on(readDirectReactionEvent, (cache, event) =>
      event.action === 'add'
        ? addCachedReaction(cache, event)
        : removeCachedReaction(cache, { ...event, removal: event }),
    ),
  ],
  [
    'direct.conversation_state',
    on(readConversationStateEvent, (cache, { conversationId, archived, hidden, muted }) => {
      // The event says `muted` while the cache holds the opposite: `muted: true` is stored as
      // `notificationsEnabled: false`.
      updateCachedConversation(cache, {
        conversationId,
        patch: { archived, notificationsEnabled: !muted },
      });
      if (hidden) {
        void cache.invalidateQueries({ queryKey: getDirectConversationKey(conversationId) });
      }
      refreshSoon(cache);
    }),
  ],
  ['direct.notification_settings', on(readNotificationSettingsEvent, keepDirectSetting)],
  [
    RECONNECTED_EVENT,
    (cache) => {
      void refreshDirectConversations(cache);
      void cache.invalidateQueries({
        // Matches by the start of the key's first part, so the queries of every conversation go
        // stale at once, whatever their ids. `String` keeps a key that starts with something other
        // than a string from throwing.
        predicate: ({ queryKey: [path] }) => String(path).startsWith('/direct/conversations/'),
      });
      void cache.invalidateQueries({ queryKey: DIRECT_SETTINGS_KEY });
    },
  ],
]);

export const useDirectRealtime = (): void => useChatEvents(HANDLERS);
