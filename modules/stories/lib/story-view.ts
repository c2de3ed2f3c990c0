import type { StoryDto } from '@/shared/api/generated/endpoints/stories/stories';
import type { ImageRef } from '@/shared/api/image-url';

const DEFAULT_SECONDS = 10;
const SHORTEST_SECONDS = 3;

/** How far a finger travels sideways to change the story. */
export const SWITCH_DISTANCE = 50;
/** How far it travels down to close the viewer. */
export const CLOSE_DISTANCE = 90;

/** An editorial story, ready to be shown. */
export type StoryView = {
  id: string;
  title: string;
  /** HTML. */
  description: string | null;
  imageUrl: ImageRef;
  durationMs: number;
  createdAt: string;
  linkedPostId: string | null;
  likesCount: number;
  isLiked: boolean;
  isViewed: boolean;
};

export const getStoryDurationMs = (seconds: number | null | undefined): number =>
  Math.max(SHORTEST_SECONDS, seconds || DEFAULT_SECONDS) * 1000;

export const toStoryView = (story: StoryDto): StoryView => ({
  id: story.id,
  title: story.title?.trim() || 'История',
  description: story.description?.trim() || null,
  imageUrl: story.imageUrl,
  durationMs: getStoryDurationMs(story.duration),
  createdAt: story.createdAt ?? '',
  linkedPostId: story.linkedPostId || null,
  likesCount: story.likesCount ?? 0,
  isLiked: story.isLiked === true,
  isViewed: story.isViewed === true,
});

export type StorySwipe = 'next' | 'previous' | 'close' | null;

type Pan = { translationX: number; translationY: number };

/** What a finished drag asks for. */
export function getStorySwipe({ translationX: x, translationY: y }: Pan): StorySwipe {
  'worklet';
  if (Math.abs(x) <= Math.abs(y)) return y > CLOSE_DISTANCE ? 'close' : null;
  if (Math.abs(x) < SWITCH_DISTANCE) return null;
  return x < 0 ? 'next' : 'previous';
}
