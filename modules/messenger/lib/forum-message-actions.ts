/*
 * Provides the hooks that edit, delete and react to forum messages, each joining a server call
 * with the matching change of the cached threads. An edit or a reaction touches the cache only
 * after its request has succeeded, so a refused one leaves no patch to undo.
 */
import { useQueryClient } from '@tanstack/react-query';

import {
  addCachedForumReaction,
  reloadForumThread,
  removeCachedForumReaction,
  removeForumMessage,
  replaceForumMessage,
} from '@/modules/messenger/lib/forum-cache';
import { getVisibleText } from '@/modules/messenger/lib/message-text';
import { useLockedReactions } from '@/modules/messenger/lib/use-locked-reactions';
import { getAnswerInTime } from '@/shared/api/answer-in-time';
import {
  chatAddReaction,
  chatDeleteMessage,
  chatRemoveReaction,
  chatUpdateMessage,
} from '@/shared/api/generated/endpoints/chat/chat';
import { toDeletion, untilGone } from '@/shared/lib/deletion';
import { sendOnce } from '@/shared/lib/lost-answer';
import { showFailureToast } from '@/shared/lib/show-toast';
import { useCommand } from '@/shared/lib/use-command';

/** Yields whether the new text was stored; a failure has been told. */
export function useEditForumMessage(forumId: string) {
  const cache = useQueryClient();
  return async ({ messageId, text }: { messageId: string; text: string }): Promise<boolean> => {
    // Looks for an edit whose answer was lost. The id alone would also match the message with its
    // old text, so the visible text must equal the new one too.
    const findStored = async () => {
      const messages = await reloadForumThread(cache, forumId);
      return messages.find((each) => each.id === messageId && getVisibleText(each) === text);
    };
    try {
      const stored = await sendOnce(
        () =>
          getAnswerInTime((signal) => chatUpdateMessage(messageId, { message: text }, { signal })),
        findStored,
      );
      // What is put into the cache is the stored message, not the typed text, whether it came as
      // the answer or was found in the reloaded thread.
      replaceForumMessage(cache, stored);
      return true;
    } catch (error) {
      showFailureToast(error, 'Ошибка обновления сообщения');
      return false;
    }
  };
}

/**
 * No forum id is needed, since the removal is applied by message id across all cached threads.
 */
export function useDeleteForumMessage(messageId: string) {
  const cache = useQueryClient();
  return useCommand({
    subject: ['forum-message', messageId],
    name: 'delete',
    ...toDeletion(
      (_, run) => chatDeleteMessage(messageId, run),
      () => removeForumMessage(cache, messageId),
    ),
    texts: { anyFailure: 'Ошибка удаления сообщения' },
  });
}

export function useForumReactionToggle(userId: string | null) {
  const cache = useQueryClient();
  return useLockedReactions<{ forumId: string }>({
    add: async ({ forumId, messageId, emoji }, run) => {
      const reaction = await chatAddReaction(messageId, { emoji }, run);
      addCachedForumReaction(cache, { forumId, reaction });
    },
    remove: async ({ forumId, messageId, emoji }, run) => {
      await untilGone(chatRemoveReaction(messageId, emoji, run));
      // A cached reaction is matched by user and emoji; while the user is unknown there is no pair
      // to look for.
      if (userId === null) return;
      removeCachedForumReaction(cache, { forumId, messageId, removal: { userId, emoji } });
    },
  });
}
