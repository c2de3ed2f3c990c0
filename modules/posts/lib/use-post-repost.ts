import { useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';

import type { LocalAttachment } from '@/modules/messenger/lib/chat-attachments';
import { useMyUserId } from '@/modules/messenger/lib/direct-queries';
import type { Post } from '@/modules/posts/lib/post';
import { patchPosts, POST_LISTS, removeFromPostLists } from '@/modules/posts/lib/post-lists';
import { isPostOwnedBy } from '@/modules/posts/lib/post-mappers';
import { getPostQueryKey, isMissingPost, loadPost } from '@/modules/posts/lib/post-query';
import {
  buildRepostRequest,
  getRepostTarget,
  isRepostAvailable,
  type RepostAttachment,
} from '@/modules/posts/lib/repost';
import { getAnswerInTime } from '@/shared/api/answer-in-time';
import {
  profilePostsToggleRepost,
  type RepostToggleResult,
} from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import { ApiError, getRequestErrorMessage, type RequestOptions } from '@/shared/api/http-client';
import { listCachedRecords } from '@/shared/api/patch-records';
import { PhotoUploadError, uploadRepostPhoto } from '@/shared/api/photo-upload';
import type { CommandRun } from '@/shared/lib/command';
import { useCommand } from '@/shared/lib/use-command';

/** What the user has chosen to go with a repost. A photo is uploaded only with the repost itself. */
export type ChosenAttachment =
  { kind: 'photo'; photo: LocalAttachment } | { kind: 'release'; release: Release };

type RepostWish = {
  /** False takes the repost back. */
  isReposted: boolean;
  comment: string;
  attachment: ChosenAttachment | null;
};

async function sendAttachment(
  attachment: ChosenAttachment | null,
  run: CommandRun,
): Promise<RepostAttachment | null> {
  if (attachment?.kind !== 'photo') {
    return attachment && { kind: 'release', releaseId: attachment.release.id };
  }
  return { kind: 'photo', uploadedUrl: await uploadRepostPhoto(attachment.photo, run) };
}

/** The server can't change a repost: the old one has gone before the new one was refused. */
const tellOfRemoval = (error: unknown): unknown =>
  error instanceof ApiError
    ? new ApiError(error.status, error.data, `Прежний репост убран, нового нет. ${error.message}`)
    : error;

/** Reposting a post into one's own feed, and taking that back: for the server one and the same switch. */
export function usePostRepost(post: Post) {
  const client = useQueryClient();
  const myId = useMyUserId();
  const { id, kind } = post;
  const target = getRepostTarget(post);
  /** It goes with the press that takes it back, and its screen says so. */
  const isRepostOfMine = isPostOwnedBy(post, myId) && post.repost !== null;

  const write = (answer: RepostToggleResult): RepostToggleResult => {
    const { reposted: isReposted, repostsCount } = answer;
    // Whatever repeats the same post counts the same reposts.
    const isAbout = (other: Post) => getRepostTarget(other).id === target.id;
    patchPosts(client, isAbout, { isReposted, repostsCount });
    if (!isReposted) {
      const mine = listCachedRecords<Post>(client, POST_LISTS, 'posts').filter(
        (other) => other.repost && isAbout(other) && isPostOwnedBy(other, myId),
      );
      removeFromPostLists(
        client,
        mine.map((repost) => repost.id),
      );
    }
    return answer;
  };

  const readState = async (options: RequestOptions): Promise<RepostToggleResult> => {
    try {
      const { isReposted, repostsCount } = await loadPost(id, kind, options);
      return { reposted: isReposted, repostsCount };
    } catch (error) {
      if (!isMissingPost(error)) throw error;
      // A repost that is gone was taken back; any other post may have gone from under its reposts.
      return { reposted: post.isReposted && !isRepostOfMine, repostsCount: post.repostsCount };
    }
  };

  /** The server tells that there is a repost, not with which words. */
  const lastSent = useRef<RepostWish>(undefined);

  const { run, isRunning } = useCommand({
    subject: [...getPostQueryKey(target.id), 'repost'],
    name: 'toggle',
    isExclusive: true,
    isUpload: true,
    send: async (wish: RepostWish, options) => {
      const sent = await sendAttachment(wish.attachment, options);
      const toggle = async (...words: [string, RepostAttachment | null]) => {
        const body = buildRepostRequest(target.kind, ...words);
        const { data } = await getAnswerInTime((signal) =>
          profilePostsToggleRepost(target.id, body, { ...options, signal }),
        );
        return write(data);
      };
      // The switch may have been turned unheard or by another device: the press would undo that.
      const before = await getAnswerInTime((signal) => readState({ ...options, signal }));
      if (!wish.isReposted && !before.reposted) return write(before);
      const isReplacing = wish.isReposted && before.reposted;
      if (isReplacing) await toggle('', null);
      lastSent.current = wish;
      try {
        return await toggle(wish.comment, sent);
      } catch (error) {
        throw isReplacing ? tellOfRemoval(error) : error;
      }
    },
    wasCarriedOut: async (wish, options) => {
      if (lastSent.current !== wish) return false;
      const latest = await readState(options);
      return latest.reposted === wish.isReposted && write(latest);
    },
    reads: isRepostOfMine
      ? [POST_LISTS, { queryKey: getPostQueryKey(id), exact: true }]
      : [POST_LISTS],
    texts: {
      done: (answer, wish) =>
        (answer?.reposted ?? wish.isReposted) ? 'Репост в вашей ленте' : 'Репост убран',
      failed: (error) =>
        error instanceof PhotoUploadError
          ? error.message
          : getRequestErrorMessage(error, 'Не удалось сделать репост'),
    },
  });

  return {
    isAvailable: isRepostAvailable(post),
    isReposting: isRunning,
    takeBack: () => void run({ isReposted: false, comment: '', attachment: null }),
    /** Yields whether the repost is there now: if it was already, the press has taken it back. */
    publishRepost: async (comment: string, attachment: ChosenAttachment | null) =>
      (await run({ isReposted: true, comment, attachment })) &&
      client.getQueryData<Post>(getPostQueryKey(id))?.isReposted === true,
  };
}
