/*
 * Keeps the cached support chats and threads in step with the realtime stream. A map leads from
 * event type to handler: new and deleted messages change the thread and refresh the chat list,
 * while edits and archiving only patch what is cached.
 */
import { isChatOpen } from '@/modules/messenger/lib/open-chats';
import {
  appendThreadMessage,
  refreshSupportChats,
  removeThreadMessage,
  replaceThreadMessage,
  SUPPORT_THREADS_KEY,
  updateCachedChat,
} from '@/modules/messenger/lib/support-cache';
import {
  readArchiveEvent,
  readMessageEvent,
  readRemovalEvent,
} from '@/modules/messenger/lib/support-events';
import { type EventHandler, on, useChatEvents } from '@/modules/messenger/lib/use-chat-events';
import { supportMarkAsRead } from '@/shared/api/generated/endpoints/support/support';
import { RECONNECTED_EVENT } from '@/shared/api/realtime-events';

const HANDLERS = new Map<string, EventHandler>([
  [
    'support.message',
    on(readMessageEvent, async (cache, event) => {
      // Shown first, so that the message does not wait for the two requests below.
      appendThreadMessage(cache, event);
      // The list would still count as unread what is on screen.
      if (isChatOpen('support', event.chatId)) {
        // Must end before the list is refreshed; a failure is swallowed so that the refresh still
        // runs.
        await supportMarkAsRead(event.chatId).catch(() => undefined);
      }
      await refreshSupportChats(cache);
    }),
  ],
  ['support.message_updated', on(readMessageEvent, replaceThreadMessage)],
  [
    'support.message_deleted',
    on(readRemovalEvent, (cache, event) => {
      removeThreadMessage(cache, event);
      return refreshSupportChats(cache);
    }),
  ],
  [
    'support.chat_archive',
    on(readArchiveEvent, (cache, { chatId, archived }) =>
      updateCachedChat(cache, { chatId, patch: { userArchived: archived } }),
    ),
  ],
  [
    RECONNECTED_EVENT,
    (cache) => {
      // Events may have been missed while disconnected, so both the list and the threads are
      // fetched anew.
      void refreshSupportChats(cache);
      void cache.invalidateQueries({ queryKey: SUPPORT_THREADS_KEY });
    },
  ],
]);

export const useSupportRealtime = (): void => useChatEvents(HANDLERS);
