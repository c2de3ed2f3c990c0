import type { QueryKey } from '@tanstack/react-query';

import type { ApiEnvelope } from '@/shared/api/envelope';
import type { LikeToggleResult } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import type { CommandRun } from '@/shared/lib/command';
import { useCommand } from '@/shared/lib/use-command';

export type StoryLike = { isLiked: boolean; likesCount: number };

type StoryLikeToggleOptions = {
  /** Names the story in the whole app. */
  subject: QueryKey;
  /** As the press finds it. */
  like: StoryLike;
  toggle: (run: CommandRun) => Promise<ApiEnvelope<LikeToggleResult>>;
  /** Asks the server. */
  checkIsLiked: (run: CommandRun) => Promise<boolean>;
  /** Into the list that the story is read from. */
  write: (like: StoryLike) => void;
};

/** The heart of any story. */
export function useStoryLikeToggle({
  subject,
  like,
  toggle,
  checkIsLiked,
  write,
}: StoryLikeToggleOptions): () => void {
  const { run } = useCommand({
    subject,
    name: 'like',
    isExclusive: true,
    send: async (_wish: boolean, options) => {
      const { liked, likesCount } = (await toggle(options)).data;
      write({ isLiked: liked, likesCount });
    },
    show: (wish) => {
      write({ isLiked: wish, likesCount: Math.max(0, like.likesCount + (wish ? 1 : -1)) });
      return () => write(like);
    },
    wasCarriedOut: async (wish, options) => (await checkIsLiked(options)) === wish,
    texts: { anyFailure: 'Не получилось поставить лайк. Попробуйте ещё раз' },
  });
  return () => void run(!like.isLiked);
}
