import type { FlashListProps } from '@shopify/flash-list';
import { useState } from 'react';

import type { Post } from '@/modules/posts/lib/post';

/** A rule of a list of posts: whom to tell of those that are visible to that share. */
export type VisibilityRule = NonNullable<
  FlashListProps<Post>['viewabilityConfigCallbackPairs']
>[number];

export const NO_ON_SCREEN_POSTS: ReadonlySet<string> = new Set();

/** Follows which posts of a list can be seen at all. */
export function useOnScreenPosts() {
  const [onScreenPostIds, setOnScreenPostIds] = useState(NO_ON_SCREEN_POSTS);
  // A list takes its rules once.
  const [onScreenPair] = useState<VisibilityRule>(() => ({
    viewabilityConfig: { itemVisiblePercentThreshold: 1, minimumViewTime: 0 },
    onViewableItemsChanged: ({ viewableItems }) =>
      setOnScreenPostIds(new Set(viewableItems.map(({ item }) => item.id))),
  }));
  return { onScreenPostIds, onScreenPair };
}
