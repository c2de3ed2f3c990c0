import { Image } from 'expo-image';

import { getImageVariantUrl, type ImageRef } from '@/shared/api/image-url';

/** One width for showing and for loading ahead: what was loaded is then what is shown. */
export const STORY_IMAGE_WIDTH = 1024;

export const getStoryImageUrl = (image: ImageRef | null): string | null =>
  getImageVariantUrl(image, STORY_IMAGE_WIDTH);

/** From the first one that the reader hasn't seen. */
export function pickStoriesToPrefetch<Story extends { isViewed: boolean }>(
  stories: readonly Story[],
  count = 4,
): Story[] {
  const start = Math.max(
    0,
    stories.findIndex(({ isViewed }) => !isViewed),
  );
  return stories.slice(start, start + count);
}

/** Nobody waits for them, and one that fails is loaded when its time comes. */
export function prefetchStoryImages(images: readonly ImageRef[]): void {
  const urls = images.map(getStoryImageUrl).filter((url) => url !== null);
  if (urls.length > 0) Image.prefetch(urls).catch(() => undefined);
}
