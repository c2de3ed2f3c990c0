import type { FlashListProps } from '@shopify/flash-list';

import type { Post } from '@/modules/posts/lib/post';

/** A rule of a list of posts: whom to tell of those that are visible to that share. */
export type VisibilityRule = NonNullable<
  FlashListProps<Post>['viewabilityConfigCallbackPairs']
>[number];
