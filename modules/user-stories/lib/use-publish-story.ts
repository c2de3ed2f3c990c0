/*
 * Wraps the publishing of a story into a command that waits for the feed query and reports success
 * with a toast. The caller supplies the actual upload; this hook adds the check of whether a story
 * really arrived, by comparing the feed known earlier with a freshly loaded one.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useId } from 'react';

import { loadMyUserId } from '@/modules/messenger/lib/direct-queries';
import { PUBLISH_FAILURE, type StoryMedia } from '@/modules/user-stories/lib/story-upload';
import {
  toUserStoryGroup,
  type UserStoryGroup,
} from '@/modules/user-stories/lib/user-story-mappers';
import { useUserStoryGroups } from '@/modules/user-stories/lib/user-story-queries';
import {
  getUserStoriesGetFeedQueryKey,
  userStoriesGetFeed,
} from '@/shared/api/generated/endpoints/user-stories/user-stories';
import type { CommandRun } from '@/shared/lib/command';
import { showToast } from '@/shared/lib/show-toast';
import { useCommand } from '@/shared/lib/use-command';

const PUBLISHED = 'История опубликована';

type NewStory = { media: StoryMedia; caption: string };

/** Done once the rings show the new story. */
export function usePublishStory(upload: (media: StoryMedia, run: CommandRun) => Promise<void>) {
  // The id is unique to the mounted composer and goes into the command's subject, which keeps two
  // composers apart.
  const composerId = useId();
  const client = useQueryClient();
  const { data: groupsBefore } = useUserStoryGroups();

  return useCommand({
    // Another composer, that was left while it sent, is none of this one's business.
    subject: ['user-story', 'new', composerId],
    name: 'publish',
    isUpload: true,
    // Only the media is passed on; the caption in the command's input serves the comparison below,
    // so the upload callback must know the caption itself.
    send: ({ media }: NewStory, run) => upload(media, run),
    waitsFor: [getUserStoriesGetFeedQueryKey()],
    wasCarriedOut: async ({ media, caption }, run) => {
      // Without an earlier list an old story could not be told from a new one, so the answer is
      // no.
      if (!groupsBefore) return false;
      const myId = await loadMyUserId(client);
      const listOwn = (groups: readonly UserStoryGroup[]) =>
        groups.find(({ author }) => author.id === myId)?.stories ?? [];
      const knownIds = listOwn(groupsBefore).map(({ id }) => id);
      const groups = (await userStoriesGetFeed(run)).data.map(toUserStoryGroup);
      // A match must be absent from the earlier list and agree in kind and caption. The caption is
      // trimmed as it was for sending, and a missing one equals an empty one, so " Hi " matches
      // "Hi".
      return listOwn(groups).some(
        (story) =>
          !knownIds.includes(story.id) &&
          story.isVideo === media.isVideo &&
          (story.caption ?? '') === caption.trim(),
      );
    },
    onDone: () => showToast(PUBLISHED),
    texts: { done: PUBLISHED, failed: PUBLISH_FAILURE },
  });
}
