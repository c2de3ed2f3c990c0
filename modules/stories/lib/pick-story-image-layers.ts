export type StoryImageLayer = { storyId: string; url: string };

type ImageState = {
  storyId: string;
  /** Null where the story has no picture. */
  imageUrl: string | null;
  /** The last picture that has loaded. */
  shownImage: StoryImageLayer | null;
  failedImageId: string | null;
  /** The last story whose picture took long. */
  slowImageId: string | null;
};

export type StoryImageLayers = {
  /** The lower one first. */
  layers: StoryImageLayer[];
  /** Drawn blurred behind the story. */
  backdropImage: StoryImageLayer | null;
  /** Loaded, failed, or there is none. */
  isSettled: boolean;
  isSlow: boolean;
};

/** The last picture stays under the next one until that has loaded, unless it takes long. */
export function pickStoryImageLayers({
  storyId,
  imageUrl,
  shownImage,
  failedImageId,
  slowImageId,
}: ImageState): StoryImageLayers {
  const current = imageUrl ? { storyId, url: imageUrl } : null;
  const hasFailed = failedImageId === storyId;
  const isSettled = !current || shownImage?.storyId === storyId || hasFailed;
  const isSlow = !isSettled && slowImageId === storyId;
  const previous = isSettled || isSlow ? null : shownImage;
  return {
    layers: [previous, current].filter((layer) => layer !== null),
    backdropImage: isSettled ? (hasFailed ? null : current) : previous,
    isSettled,
    isSlow,
  };
}
