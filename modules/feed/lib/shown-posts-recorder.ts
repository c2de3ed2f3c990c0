import type { VisibilityRule } from '@/modules/feed/lib/visibility-rule';
import { profilePostsRecordFeedViews } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';

const SEEN_PERCENT = 60;

/**
 * Tells the server of each member's post that has been seen in a list, once. While the list waits
 * behind another one, what it reports isn't seen by anybody: it counts when the list comes forward.
 */
export function createShownPostsRecorder() {
  const recorded = new Set<string>();
  let visible: readonly string[] = [];
  let isInFront = true;

  const record = () => {
    const postIds = isInFront ? visible.filter((id) => !recorded.has(id)) : [];
    if (postIds.length === 0) return;
    postIds.forEach((id) => recorded.add(id));
    profilePostsRecordFeedViews({ postIds }).catch(() => undefined);
  };

  const rule: VisibilityRule = {
    viewabilityConfig: { itemVisiblePercentThreshold: SEEN_PERCENT, minimumViewTime: 0 },
    onViewableItemsChanged: ({ viewableItems }) => {
      visible = viewableItems.map(({ item }) => item.id);
      record();
    },
  };

  return {
    rules: [rule],
    setInFront: (isNowInFront: boolean) => {
      isInFront = isNowInFront;
      record();
    },
  };
}
