/*
 * Carries out what a user can change about direct conversations: archive, notifications, deletion
 * and reactions, along with the one setting for all direct messages. Each command sends its
 * request first and touches the cache only after the answer, so a failed request leaves the screen
 * as it was. Where the answer got lost, wasCarriedOut asks the server for the present state and
 * compares it with the wanted one, instead of sending the change again. Commands on one
 * conversation share a subject and differ by name.
 */
import { type QueryClient, useQuery, useQueryClient } from '@tanstack/react-query';

import {
  addCachedReaction,
  DIRECT_LISTS_KEY,
  DIRECT_UNREAD_KEY,
  getDirectConversationKey,
  getDirectThreadKey,
  removeCachedReaction,
  updateCachedConversation,
} from '@/modules/messenger/lib/direct-cache';
import { useLockedReactions } from '@/modules/messenger/lib/use-locked-reactions';
import {
  type DirectConversation,
  directGetConversationById,
} from '@/shared/api/generated/endpoints/direct/direct';
import {
  directConversationStateArchive,
  directConversationStateDelete,
  directConversationStateSetNotifications,
} from '@/shared/api/generated/endpoints/direct-conversation-state/direct-conversation-state';
import {
  directNotificationSettingsGetSettings,
  directNotificationSettingsUpdateSettings,
  getDirectNotificationSettingsGetSettingsQueryKey,
} from '@/shared/api/generated/endpoints/direct-notification-settings/direct-notification-settings';
import {
  directReactionsAddReaction,
  directReactionsRemoveReaction,
} from '@/shared/api/generated/endpoints/direct-reactions/direct-reactions';
import { keepAnswer } from '@/shared/api/patch-queries';
import type { CommandRun } from '@/shared/lib/command';
import { isGone, untilGone } from '@/shared/lib/deletion';
import { showToast } from '@/shared/lib/show-toast';
import { useCommand } from '@/shared/lib/use-command';

/** Holds whether direct messages notify the user at all. */
export const DIRECT_SETTINGS_KEY = getDirectNotificationSettingsGetSettingsQueryKey();

const NOTIFICATIONS_FAILED = 'Не удалось изменить уведомления. Попробуйте ещё раз.';
const DELETED = 'Диалог удалён';

/**
 * Shared by archiving, notifications and deletion, so that useCommand sees them as commands on the
 * same thing.
 */
const getSubject = (conversationId: string) => ['direct-conversation', conversationId];

/** After a lost answer: takes over what the server says now. */
async function readAgain(
  cache: QueryClient,
  conversationId: string,
  run: CommandRun,
): Promise<DirectConversation> {
  // The whole conversation is patched in, not just the flag in question, so changes made elsewhere
  // meanwhile show up too.
  const { data } = await directGetConversationById(conversationId, run);
  updateCachedConversation(cache, { conversationId, patch: data });
  return data;
}

/** Runs with true to archive, with false to bring back. */
export function useArchiveConversation(conversationId: string) {
  const cache = useQueryClient();
  return useCommand({
    subject: getSubject(conversationId),
    name: 'archive',
    send: async (isArchived: boolean, run) => {
      await directConversationStateArchive(conversationId, { archived: isArchived }, run);
      // The answer isn't used here, so the cache gets the value that was asked for.
      updateCachedConversation(cache, { conversationId, patch: { archived: isArchived } });
    },
    // True only if the server now holds the wanted flag. Even when it doesn't, readAgain has
    // already put the true state into the cache.
    wasCarriedOut: async (isArchived, run) =>
      (await readAgain(cache, conversationId, run)).archived === isArchived,
    reads: [DIRECT_LISTS_KEY, DIRECT_UNREAD_KEY],
    texts: {
      done: (_, isArchived) => (isArchived ? 'Чат в архиве' : 'Чат возвращён из архива'),
      anyFailure: 'Не удалось изменить архив. Попробуйте ещё раз.',
    },
  });
}

/** Runs with whether the conversation shall notify the user; the server has the last word. */
export function useConversationNotifications(conversationId: string) {
  const cache = useQueryClient();
  return useCommand({
    subject: getSubject(conversationId),
    name: 'notifications',
    send: async (isEnabled: boolean, run) => {
      const { data } = await directConversationStateSetNotifications(
        conversationId,
        { enabled: isEnabled },
        run,
      );
      // Stores what the server answered, not what was asked: if true was sent and false came back,
      // the switch shows false.
      updateCachedConversation(cache, {
        conversationId,
        patch: { notificationsEnabled: data.enabled },
      });
      return data.enabled;
    },
    wasCarriedOut: async (isEnabled, run) =>
      (await readAgain(cache, conversationId, run)).notificationsEnabled === isEnabled,
    texts: {
      // Without an answer from send, isStored is missing and the wanted value picks the text. It
      // has to be ??, since || would turn a stored false into the wanted true.
      done: (isStored, isEnabled) =>
        (isStored ?? isEnabled) ? 'Уведомления диалога включены' : 'Уведомления диалога выключены',
      anyFailure: NOTIFICATIONS_FAILED,
    },
  });
}

/**
 * Runs with whether the other member loses the conversation too. `useForgetConversation` drops what
 * the open chat still reads, once it has gone.
 */
export const useDeleteConversation = (conversationId: string) =>
  useCommand({
    subject: getSubject(conversationId),
    name: 'delete',
    // The wait for the deletion goes through untilGone, the counterpart of the isGone check below.
    send: (isForEveryone: boolean, run) =>
      untilGone(directConversationStateDelete(conversationId, { forEveryone: isForEveryone }, run)),
    // Not by deleting once more: the other member may have written since.
    wasCarriedOut: (_, run) =>
      directGetConversationById(conversationId, run).then(() => false, isGone),
    reads: [DIRECT_LISTS_KEY, DIRECT_UNREAD_KEY],
    onDone: () => showToast(DELETED),
    texts: { done: DELETED, anyFailure: 'Не удалось удалить диалог. Попробуйте ещё раз.' },
  });

/**
 * Gives back a function, so that the caller picks the moment. The queries are removed rather than
 * invalidated, because invalidating would make a mounted one ask again for a conversation that no
 * longer exists.
 */
export function useForgetConversation(conversationId: string): () => void {
  const cache = useQueryClient();
  return () => {
    cache.removeQueries({ queryKey: getDirectThreadKey(conversationId) });
    cache.removeQueries({ queryKey: getDirectConversationKey(conversationId) });
  };
}

/** Whether direct messages notify the user, as the server says now. */
export const keepDirectSetting = (cache: QueryClient, isEnabled: boolean): Promise<void> =>
  keepAnswer<boolean>(cache, DIRECT_SETTINGS_KEY, () => isEnabled);

/** The one switch for the notifications of all direct messages. */
export function useDirectNotificationSettings() {
  // The query, both paths of the command and the realtime event write to the same key, and what
  // lies there is the bare boolean, not the server's envelope. Whoever writes to it must keep that
  // shape.
  const cache = useQueryClient();
  const settings = useQuery({
    queryKey: DIRECT_SETTINGS_KEY,
    queryFn: async ({ signal }) =>
      (await directNotificationSettingsGetSettings({ signal })).data.enabled,
  });
  const update = useCommand({
    subject: DIRECT_SETTINGS_KEY,
    name: 'update',
    send: async (isEnabled: boolean, run) => {
      const { data } = await directNotificationSettingsUpdateSettings({ enabled: isEnabled }, run);
      // Goes through keepDirectSetting, so that a load begun before the change can't bring the old
      // value back when it ends later.
      await keepDirectSetting(cache, data.enabled);
      return data.enabled;
    },
    wasCarriedOut: async (isEnabled, run) => {
      const { data } = await directNotificationSettingsGetSettings(run);
      // Kept before the comparison, so the switch is right even if the change turns out not to
      // have happened.
      await keepDirectSetting(cache, data.enabled);
      return data.enabled === isEnabled;
    },
    texts: {
      done: (isStored, isEnabled) =>
        (isStored ?? isEnabled) ? 'Уведомления директа включены' : 'Уведомления директа выключены',
      anyFailure: NOTIFICATIONS_FAILED,
    },
  });
  return { settings, update };
}

/**
 * Takes the user's id because a removal is found in the cache by user and emoji; an added reaction
 * comes back from the server as a full record and needs no id from here.
 */
export function useReactionToggle(userId: string | null) {
  const cache = useQueryClient();
  return useLockedReactions<{ conversationId: string }>({
    add: async ({ conversationId, messageId, emoji }, run) => {
      const { data } = await directReactionsAddReaction(messageId, { emoji }, run);
      addCachedReaction(cache, { conversationId, reaction: data });
    },
    remove: async ({ conversationId, messageId, emoji }, run) => {
      await untilGone(directReactionsRemoveReaction(messageId, emoji, run));
      // Until the profile has loaded nobody can tell which reaction is the user's own. The server
      // has removed it by now, but the cached one stays until the thread loads again.
      if (userId === null) return;
      removeCachedReaction(cache, { conversationId, messageId, removal: { userId, emoji } });
    },
  });
}
