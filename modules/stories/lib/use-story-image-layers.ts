import { useEffect, useState } from 'react';

import {
  pickStoryImageLayers,
  type StoryImageLayer,
} from '@/modules/stories/lib/pick-story-image-layers';

const SLOW_MS = 300;

/** Which pictures a viewer draws over one another while it goes from story to story. */
export function useStoryImageLayers(storyId: string, imageUrl: string | null) {
  const [shownImage, setShownImage] = useState<StoryImageLayer | null>(null);
  const [failedImageId, setFailedImageId] = useState<string | null>(null);
  const [slowImageId, setSlowImageId] = useState<string | null>(null);
  if (imageUrl === null && shownImage) setShownImage(null);

  useEffect(() => {
    const timer = setTimeout(() => {
      setSlowImageId(storyId);
      // What has given way to this one must not flash up under the next.
      setShownImage((latest) => (latest?.storyId === storyId ? latest : null));
    }, SLOW_MS);
    return () => clearTimeout(timer);
  }, [storyId]);

  return {
    ...pickStoryImageLayers({ storyId, imageUrl, shownImage, failedImageId, slowImageId }),
    showImage: setShownImage,
    markImageFailed: (id: string) => {
      setFailedImageId(id);
      setShownImage(null);
    },
  };
}
