/*
 * Puts a whole profile page into one post feed: the sections about the member are the list's
 * header, and the posts are its rows. Releases, participation and posts are loaded by separate
 * queries once the profile itself is there. The header gets the queries for releases and
 * participation as they are, so it can appear before they finish. Pulling to refresh reloads the
 * profile and all three queries together.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { useState } from 'react';
import { type SharedValue, useAnimatedRef, useScrollOffset } from 'react-native-reanimated';

import { PostFeed } from '@/modules/feed/components/post-feed';
import { createShownPostsRecorder } from '@/modules/feed/lib/shown-posts-recorder';
import { useMyUserId } from '@/modules/messenger/lib/direct-queries';
import type { Post } from '@/modules/posts/lib/post';
import type { ProfileActionsProps } from '@/modules/public-profile/components/profile-actions';
import { ProfileSections } from '@/modules/public-profile/components/profile-sections';
import { getProfileName } from '@/modules/public-profile/lib/profile-format';
import {
  type LoadedProfile,
  useProfileParticipation,
  useProfilePosts,
  useProfileReleases,
} from '@/modules/public-profile/lib/profile-queries';

type ProfileBodyProps = {
  loaded: LoadedProfile;
  /** Follows the list. */
  scrollY: SharedValue<number>;
  /** Loads the profile again. */
  onRefresh: () => unknown;
} & Pick<ProfileActionsProps, 'glassTarget'>;

/** All that a page shows: what the member tells about themselves, then their posts. */
export function ProfileBody({ loaded, scrollY, onRefresh, glassTarget }: ProfileBodyProps) {
  const { slug, profile } = loaded;
  // As long as the reader's own id isn't known, the ids differ and the page is shown as to a
  // visitor.
  const isOwnProfile = useMyUserId() === profile.id;
  const releases = useProfileReleases(slug);
  const participation = useProfileParticipation(slug);
  // Asked for by id, while the two queries above go by slug. Its data is undefined until the posts
  // arrive, so hasNoPosts is true for a loaded empty list and not during loading.
  const posts = useProfilePosts(profile.id);
  // The function itself is passed, not its result: React calls it on the first render, and one
  // recorder lasts as long as the page. Calling it in the body would start a new recorder on each
  // render.
  const [recorder] = useState(createShownPostsRecorder);
  const scroller = useAnimatedRef<FlashListRef<Post>>();
  // Writes the list's offset into the caller's shared value instead of a new one, so what is drawn
  // outside of this list can move with it. The ref has to be the one handed to the feed below, or
  // there is nothing to follow.
  useScrollOffset(scroller, scrollY);

  return (
    <PostFeed
      isOfAuthor
      feed={posts}
      header={
        <ProfileSections
          loaded={loaded}
          isOwnProfile={isOwnProfile}
          releases={releases}
          participation={participation}
          hasNoPosts={posts.data?.length === 0}
          glassTarget={glassTarget}
        />
      }
      waiting={null}
      emptyTitle={isOwnProfile ? 'В ленте пока пусто' : 'Постов пока нет'}
      emptyText={
        isOwnProfile
          ? 'Расскажите, над чем работаете — подписчики увидят это первыми.'
          : `${getProfileName(profile)} ещё не делился новостями`
      }
      errorMessage="Не удалось загрузить посты"
      viewabilityPairs={recorder.rules}
      onRefresh={() =>
        Promise.all([onRefresh(), releases.refetch(), participation.refetch(), posts.refetch()])
      }
      scroller={scroller}
    />
  );
}
