/*
 * Lets a post be edited and deleted through commands that share the post's query key as their
 * subject. An edit goes to the server first and is then patched into the cached posts, while a
 * deletion marks the entry as not to be refetched. Both name the post lists among their reads.
 */
import { useQueryClient } from '@tanstack/react-query';

import type { Post } from '@/modules/posts/lib/post';
import { patchPosts, POST_LISTS } from '@/modules/posts/lib/post-lists';
import { getPostQueryKey } from '@/modules/posts/lib/post-query';
import {
  type PostUpdate,
  profilePostsDeletePost,
  profilePostsGetSinglePost,
  profilePostsUpdatePost,
} from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import { toDeletion } from '@/shared/lib/deletion';
import { useCommand } from '@/shared/lib/use-command';

/** Its comments and likes stay as they are. */
const getEntry = (id: string) => ({ queryKey: getPostQueryKey(id), exact: true });

export function useUpdatePost({ id }: Pick<Post, 'id'>) {
  const client = useQueryClient();
  return useCommand({
    subject: getPostQueryKey(id),
    name: 'update',
    // The patch waits for the server's answer, so a rejected update leaves the cached text as it
    // was.
    send: async (update: PostUpdate, run) => {
      await profilePostsUpdatePost(id, update, run);
      patchPosts(client, (post) => post.id === id, { html: update.content, isEdited: true });
    },
    // Reads the post back from the server: only content strictly equal to the text sent counts as
    // carried out.
    wasCarriedOut: async ({ content }, run) =>
      (await profilePostsGetSinglePost(id, run)).data.content === content,
    waitsFor: [getEntry(id)],
    reads: [POST_LISTS],
    texts: { failed: 'Не удалось сохранить пост' },
  });
}

export const useDeletePost = ({ id }: Pick<Post, 'id'>) =>
  useCommand({
    subject: getPostQueryKey(id),
    name: 'delete',
    ...toDeletion((_, run) => profilePostsDeletePost(id, run)),
    // The post itself is gone: its entry is not asked for again.
    reads: [{ ...getEntry(id), refetchType: 'none' }, POST_LISTS],
    texts: { anyFailure: 'Не удалось удалить пост' },
  });
