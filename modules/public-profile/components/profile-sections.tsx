/*
 * Lays out what a profile page shows before its posts: header, setup steps, bio, pinned releases,
 * two shelves, links and the heading of the feed. The profile itself is already loaded, while the
 * two release lists may still be on their way, so each section decides from what it has whether to
 * appear. Following and starting a conversation are wired up here and handed to the header as
 * callbacks. Each shelf gets its list's paging state through a small wrapper.
 */
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { WritePostPrompt } from '@/modules/community/components/write-post-prompt';
import type { ProfileActionsProps } from '@/modules/public-profile/components/profile-actions';
import { ProfileLinks, ProfileSetup } from '@/modules/public-profile/components/profile-blocks';
import { ProfileHeader } from '@/modules/public-profile/components/profile-header';
import {
  FeaturedReleases,
  ReleaseShelf,
} from '@/modules/public-profile/components/profile-releases';
import {
  areReleasesShown,
  getProfileName,
  isParticipationShown,
} from '@/modules/public-profile/lib/profile-format';
import { getProfileLinks } from '@/modules/public-profile/lib/profile-links';
import {
  type LoadedProfile,
  useProfileFollow,
  useStartConversation,
} from '@/modules/public-profile/lib/profile-queries';
import type { ProfileRelease } from '@/shared/api/generated/endpoints/public-profile/public-profile';
import { useNextPage } from '@/shared/api/use-next-page';
import type { PagedListState } from '@/shared/api/use-paged-list';
import { usePalette } from '@/shared/theme/appearance';
import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ContentSection } from '@/shared/ui/content-section';
import { GROUP_TITLE_GAP, GroupTitle } from '@/shared/ui/group-title';

type ProfileSectionsProps = {
  loaded: LoadedProfile;
  releases: PagedListState<ProfileRelease[]>;
  participation: PagedListState<ProfileRelease[]>;
  /** Known only once they have loaded. */
  hasNoPosts: boolean;
} & Pick<ProfileActionsProps, 'isOwnProfile' | 'glassTarget'>;

/** What stands above the posts of a page. */
export function ProfileSections({
  loaded,
  releases,
  participation,
  hasNoPosts,
  isOwnProfile,
  glassTarget,
}: ProfileSectionsProps) {
  const { slug, profile } = loaded;
  const router = useRouter();
  const { toggleFollow } = useProfileFollow(loaded);
  // The callback runs only if this screen is in focus when the conversation is ready, so a member
  // who has moved on isn't pulled into the messenger.
  const { start, isStarting } = useStartConversation(profile.id, (conversationId) =>
    router.push({ pathname: '/messenger/direct/[conversationId]', params: { conversationId } }),
  );
  // Also stands in on the shelves for releases that name no artist.
  const name = getProfileName(profile);
  const bio = profile.bio?.trim();
  const pinned = profile.featuredTracks ?? [];
  // The recent releases that come with the profile fill the shelf until the list has loaded. An
  // empty list gives way to them too, since its length of 0 is falsy.
  const published = releases.data?.length ? releases.data : profile.releases.recent;
  // Hidden releases count as none, both for their section and for the test of an empty page below.
  const hasReleases = areReleasesShown(profile) && published.length > 0;
  const links = getProfileLinks(profile.socialLinks);

  // The setup steps need all four conditions: own page, nothing pinned, no releases to show and no
  // posts. Bio, links and participation don't count, so a page with only a bio still shows the
  // steps.
  return (
    <View style={styles.sections}>
      <ProfileHeader
        slug={slug}
        profile={profile}
        isOwnProfile={isOwnProfile}
        isOpeningConversation={isStarting}
        onToggleFollow={toggleFollow}
        onWrite={start}
        glassTarget={glassTarget}
      />
      {isOwnProfile && pinned.length === 0 && !hasReleases && hasNoPosts ? (
        <ContentSection gutter={PAGE_GUTTER} caption="четыре шага" title="Профиль пока пустой">
          <ProfileSetup />
        </ContentSection>
      ) : null}
      {bio ? <ProfileBio bio={bio} /> : null}
      {pinned.length > 0 ? (
        <ContentSection gutter={PAGE_GUTTER} caption="закреплено" title="Закреплённое">
          <FeaturedReleases releases={pinned} profileName={name} />
        </ContentSection>
      ) : null}
      {hasReleases ? (
        <ContentSection gutter={PAGE_GUTTER} caption="дискография" title="Релизы">
          <PagedShelf list={releases} releases={published} profileName={name} />
        </ContentSection>
      ) : null}
      {isParticipationShown(profile) && participation.data?.length ? (
        <ContentSection gutter={PAGE_GUTTER} caption="фиты и совместные" title="Участие">
          <PagedShelf list={participation} releases={participation.data} profileName={name} />
        </ContentSection>
      ) : null}
      {links.length > 0 ? <ProfileLinks links={links} /> : null}
      <ContentSection gutter={PAGE_GUTTER} caption="посты" title="Лента">
        {isOwnProfile ? (
          <View style={styles.prompt}>
            <WritePostPrompt />
          </View>
        ) : null}
      </ContentSection>
    </View>
  );
}

function ProfileBio({ bio }: { bio: string }) {
  // Three or more line breaks in a row shrink to two, so five of them leave a single blank line
  // between paragraphs. Breaks with blanks between them don't match and stay.
  const { contentBody } = usePalette();
  return (
    <View style={styles.bio}>
      <GroupTitle title="о себе" />
      <AppText variant="dialogText" style={{ color: contentBody }}>
        {bio.replace(/\n{3,}/g, '\n\n')}
      </AppText>
    </View>
  );
}

/**
 * `list` does the paging and `releases` is what gets drawn. They differ while the profile's recent
 * releases stand in for a list that has no items yet.
 */
type PagedShelfProps = {
  list: PagedListState<ProfileRelease[]>;
  releases: readonly ProfileRelease[];
  profileName: string;
};

const PagedShelf = ({ list, ...shelf }: PagedShelfProps) => (
  <ReleaseShelf
    {...shelf}
    hasMore={list.hasNextPage}
    isLoadingMore={list.isFetchingNextPage}
    onLoadMore={useNextPage(list, !!list.data?.length)}
  />
);

const styles = StyleSheet.create({
  sections: { gap: 40, paddingTop: 64, paddingBottom: SPACE.lg },
  bio: { gap: GROUP_TITLE_GAP, paddingHorizontal: PAGE_GUTTER },
  prompt: { paddingHorizontal: PAGE_GUTTER },
});
