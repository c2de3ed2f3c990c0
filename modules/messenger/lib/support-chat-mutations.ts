/*
 * Creates, renames and archives support chats, each as a command built on `useCommand`. On success
 * the cached lists are patched from the answer or the sent value, after the request, so a refused
 * one leaves them untouched. Creating and archiving can also ask the server for the chats and tell
 * from them whether the change took place. A created chat is then opened by an effect, not by the
 * command itself.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useNavigation, useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import {
  addCachedChat,
  SUPPORT_CHATS_KEY,
  SUPPORT_SEARCH_KEY,
  updateCachedChat,
} from '@/modules/messenger/lib/support-cache';
import { useSupportChats } from '@/modules/messenger/lib/support-queries';
import {
  supportCreateUserChat,
  supportGetUserChats,
  supportRenameUserChat,
} from '@/shared/api/generated/endpoints/support/support';
import { supportArchiveArchive } from '@/shared/api/generated/endpoints/support-archive/support-archive';
import { showToast } from '@/shared/lib/show-toast';
import { useCommand } from '@/shared/lib/use-command';

const RENAMED = 'Обращение переименовано';

/**
 * Renaming and archiving the same chat share this subject and differ by their command name.
 */
const getSubject = (chatId: string) => ['support-chat', chatId];

/** Opens a new chat, with a text to begin with where one is given, unless the user has gone on. */
export function useCreateSupportChat() {
  const cache = useQueryClient();
  const router = useRouter();
  const navigation = useNavigation();
  const { data: chatsBefore } = useSupportChats();
  const creation = useCommand({
    subject: SUPPORT_CHATS_KEY,
    name: 'create',
    send: async (_: { draft?: string }, run) => {
      const { data } = await supportCreateUserChat(run);
      addCachedChat(cache, data);
      return data;
    },
    // The new chat is recognised by comparison: not among those known before, and without a
    // message. If 'a' and 'b' were known and the server lists 'a', 'b' and an empty 'c', it is
    // 'c'. If the list had never loaded, nothing can be compared and the result is false.
    wasCarriedOut: async (_, run) => {
      const known = chatsBefore?.map(({ id }) => id);
      const { chats } = (await supportGetUserChats(run)).data;
      const created = known && chats.find((chat) => !known.includes(chat.id) && !chat.lastMessage);
      if (created) addCachedChat(cache, created);
      return created ?? false;
    },
    texts: { done: 'Обращение создано', anyFailure: 'Не удалось создать обращение' },
  });

  // An effect event sees the latest result, draft and navigation without making the effect depend
  // on them. With those as dependencies, a later render could push the same chat again.
  const openChat = useEffectEvent(() => {
    if (!creation.result || !navigation.isFocused()) return;
    const { draft } = creation.variables ?? {};
    router.push({
      pathname: '/messenger/support/[chatId]',
      params: { chatId: creation.result.id, ...(draft && { draft }) },
    });
  });
  const { isDone } = creation;
  useEffect(() => {
    if (isDone) openChat();
  }, [isDone]);

  return creation;
}

/** Runs with the new title; an empty one brings the default title back. */
export function useRenameSupportChat(chatId: string) {
  const cache = useQueryClient();
  return useCommand({
    subject: getSubject(chatId),
    name: 'rename',
    send: async (title: string, run) => {
      // Id and title are taken from the answer, because an empty title is replaced by the default
      // one.
      const { data } = await supportRenameUserChat(chatId, { title }, run);
      updateCachedChat(cache, { chatId: data.id, patch: { title: data.title } });
    },
    onDone: () => showToast(RENAMED),
    texts: { done: RENAMED, failed: 'Не удалось переименовать обращение' },
  });
}

/** Runs with true to archive, with false to bring back. */
export function useArchiveSupportChat(chatId: string) {
  const cache = useQueryClient();
  return useCommand({
    subject: getSubject(chatId),
    name: 'archive',
    send: async (isArchived: boolean, run) => {
      await supportArchiveArchive(chatId, { archived: isArchived }, run);
      updateCachedChat(cache, { chatId, patch: { userArchived: isArchived } });
    },
    // A chat that is missing from the answer counts as not changed, and so does one whose
    // `userArchived` is not strictly equal to the wanted value.
    wasCarriedOut: async (isArchived, run) => {
      const { chats } = (await supportGetUserChats(run)).data;
      // The fresh list is at hand, so it goes straight into the cache in the form that the chats
      // query stores. Search results can't be derived from it; they are marked stale, and nobody
      // waits for their reload.
      cache.setQueryData(SUPPORT_CHATS_KEY, chats);
      void cache.invalidateQueries({ queryKey: SUPPORT_SEARCH_KEY });
      return chats.some(({ id, userArchived }) => id === chatId && userArchived === isArchived);
    },
    texts: {
      done: (_, isArchived) => (isArchived ? 'Чат в архиве' : 'Чат возвращён из архива'),
      anyFailure: 'Не удалось изменить архив. Попробуйте ещё раз.',
    },
  });
}
