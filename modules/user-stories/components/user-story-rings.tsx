/*
 * Draws the horizontal strip of story rings. The feed's groups are split into the reader's own and
 * the others; the own group leads, and without one a ring that opens the composer takes its place.
 * A press on a group opens the viewer by the author's id. Loading, an absent profile and an empty
 * feed all go through the same split.
 */
import { useRouter } from 'expo-router';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useAccountProfile } from '@/modules/account/lib/account-profile';
import {
  STORY_GLOW_ROOM,
  STORY_RING_GAP,
  STORY_RING_IMAGE_SIZE,
  StoryRing,
} from '@/modules/stories/components/story-ring';
import type { UserStoryGroup } from '@/modules/user-stories/lib/user-story-mappers';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { CONTENT_GUTTER } from '@/shared/theme/tokens';
import { PlusSolidIcon } from '@/shared/ui/icons/plus-solid-icon';
import { KeptRoom } from '@/shared/ui/kept-room';
import { ProfileAvatar } from '@/shared/ui/profile-avatar';
import { UserAvatar } from '@/shared/ui/user-avatar';

type UserStoryRingsProps = {
  /** In the order of the feed. Until they are known, nothing is offered, and the strip keeps its room. */
  groups?: readonly UserStoryGroup[];
  /** Null while the profile isn't known. */
  myUserId: string | null;
};

/** The stories of members: one's own first, or the offer to add one. */
export function UserStoryRings({ groups, myUserId }: UserStoryRingsProps) {
  // Undefined in three cases: the groups aren't loaded, the reader's id isn't known, or the reader
  // has no stories.
  const own = groups?.find(({ author }) => author.id === myUserId);
  // Compares by reference, which works because `own` comes from this same array. When `own` is
  // undefined nothing is removed, so the others keep the feed's order in full.
  const others = groups?.filter((group) => group !== own);

  // The add ring is rendered inside `KeptRoom` even before the groups are known, hidden then, so
  // the strip has its height from the start and nothing below it jumps.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.rings}
    >
      {own ? (
        <GroupRing group={own} isOwn />
      ) : (
        <KeptRoom isHidden={!groups}>
          <AddRing />
        </KeptRoom>
      )}
      {others?.map((group) => (
        <GroupRing key={group.author.id} group={group} />
      ))}
    </ScrollView>
  );
}

/**
 * One's own ring is drawn as viewed even if the group has unseen stories, and is labelled as "you"
 * instead of by name. The ring gets one segment per story.
 */
function GroupRing({ group, isOwn = false }: { group: UserStoryGroup; isOwn?: boolean }) {
  const router = useRouter();
  const { author, stories, hasUnseen } = group;

  return (
    <StoryRing
      label={isOwn ? 'Вы' : author.name}
      isViewed={isOwn || !hasUnseen}
      segmentCount={stories.length}
      onPress={() =>
        router.push({ pathname: '/user-stories/[authorId]', params: { authorId: author.id } })
      }
    >
      <UserAvatar name={author.name} imageKey={author.avatarKey} size={STORY_RING_IMAGE_SIZE} />
    </StoryRing>
  );
}

/**
 * The profile may not be there yet; the avatar is then given undefined and the ring still works.
 * It is marked as viewed, as there is nothing unseen behind it.
 */
function AddRing() {
  const router = useRouter();
  const { data: profile } = useAccountProfile();

  return (
    <StoryRing
      label="Добавить"
      accessibilityLabel="Добавить историю"
      isViewed
      badge={<AddBadge />}
      onPress={() => router.push('/user-stories/new')}
    >
      <ProfileAvatar avatar={profile?.avatar} size={STORY_RING_IMAGE_SIZE} />
    </StoryRing>
  );
}

/**
 * The plus takes its colour as a prop, so it is read out of the themed styles.
 */
function AddBadge() {
  const badge = useThemedStyles();
  return (
    <View style={badge.disc}>
      <PlusSolidIcon size={13} color={badge.plus.color} />
    </View>
  );
}

/**
 * The negative margin and the vertical padding must use the same value, as they cancel each other
 * out. `flexGrow: 0` keeps the scroll view from stretching down its parent.
 */
const styles = StyleSheet.create({
  // The glow has its room without moving what stands around the strip.
  strip: { flexGrow: 0, marginVertical: -STORY_GLOW_ROOM },
  rings: {
    gap: STORY_RING_GAP,
    paddingVertical: STORY_GLOW_ROOM,
    paddingHorizontal: CONTENT_GUTTER,
  },
});

/**
 * A radius of 10 is half of 20, which makes a circle. The border lies inside that size, leaving a
 * fill 16 across, and its canvas colour reads as a gap between badge and avatar.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  disc: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 10,
    borderColor: palette.canvas,
    backgroundColor: palette.accent,
  },
  plus: { color: palette.accentLabel },
}));
