/*
 * Draws the top of a profile from the top down: picture, kind of account, name with badge, slug,
 * figures, time of joining and the buttons. What the buttons need to know about the member is
 * worked out here from the profile, and the rest of their props pass through untouched. Parts that
 * don't apply, such as the account note or the number of releases, are left out and take no space.
 */
import { View } from 'react-native';

import {
  ProfileActions,
  type ProfileActionsProps,
} from '@/modules/public-profile/components/profile-actions';
import {
  areReleasesShown,
  describeMemberSince,
  formatProfileStat,
  getAccountTypeNote,
  getProfileName,
} from '@/modules/public-profile/lib/profile-format';
import type { PublicProfile } from '@/shared/api/generated/endpoints/public-profile/public-profile';
import { type PluralForms, pluralRu } from '@/shared/lib/plural-ru';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { AvatarCircle } from '@/shared/ui/avatar-circle';
import { CoveringPicture } from '@/shared/ui/covering-picture';
import { Handwriting } from '@/shared/ui/handwriting';
import { CircleUserSolidIcon } from '@/shared/ui/icons/circle-user-solid-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { TINT_FROM_BACKDROP } from '@/shared/ui/tint-from-backdrop';
import { UserBadge } from '@/shared/ui/user-badge';

/**
 * Used for the circle, for the size of the picture asked for and, halved to 52, for the radius of
 * the stroke. The layers lie in the order they are written: the icon shows until the picture
 * covers it, and the stroke stays on top.
 */
const AVATAR_SIZE = 104;
/**
 * The forms for one, for a few and for many, as in 1 релиз, 2 релиза, 5 релизов. The same order
 * holds for the two lists below.
 */
const RELEASES: PluralForms = ['релиз', 'релиза', 'релизов'];
const FOLLOWERS: PluralForms = ['подписчик', 'подписчика', 'подписчиков'];
const VIEWS: PluralForms = ['просмотр', 'просмотра', 'просмотров'];

/**
 * The three omitted props come from the profile, so a caller can't pass values that contradict it.
 * Writing is allowed unless allowDirectMessages is exactly false: a missing setting counts as
 * consent. The slug stays among the actions, since the line under the name shows it too.
 */
type ProfileHeaderProps = Omit<ProfileActionsProps, 'name' | 'isFollowing' | 'canWrite'> & {
  profile: PublicProfile;
};

/** Whose page it is. */
export function ProfileHeader({ profile, ...actions }: ProfileHeaderProps) {
  const styles = useThemedStyles();
  // Goes both into the heading and to the buttons, so a shared message names the member as the
  // page does.
  const name = getProfileName(profile);
  // When there is no note, its wrapping view goes as well; an empty one would still add a gap
  // above the name.
  const accountType = getAccountTypeNote(profile);

  return (
    <View style={styles.header}>
      <AvatarCircle size={AVATAR_SIZE} color={styles.avatar.backgroundColor}>
        <CircleUserSolidIcon size={40} color={styles.placeholder.color} />
        <CoveringPicture imageKey={profile.avatar} size={AVATAR_SIZE} fadeInMs={150} />
        <InnerStroke color={styles.avatar.borderColor} radius={AVATAR_SIZE / 2} />
      </AvatarCircle>
      <View style={styles.lines}>
        {accountType ? (
          <View>
            <Handwriting variant="profileNote" color={styles.note.color} isTilted={false}>
              {accountType}
            </Handwriting>
          </View>
        ) : null}
        <View style={styles.nameRow}>
          <AppText
            role="heading"
            variant="profileName"
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={0.6}
            style={styles.name}
          >
            {name}
          </AppText>
          <UserBadge badge={profile.badge} size={20} />
        </View>
        <AppText variant="dialogText" numberOfLines={1} style={styles.soft}>
          @{actions.slug}
        </AppText>
      </View>
      <View style={styles.lines}>
        <View style={styles.stats}>
          {areReleasesShown(profile) ? (
            <Stat value={profile.releases.total} forms={RELEASES} />
          ) : null}
          <Stat value={profile.followerCount} forms={FOLLOWERS} />
          <Stat value={profile.publicProfileViewCount} forms={VIEWS} />
        </View>
        <AppText variant="composerChip" style={styles.soft}>
          {describeMemberSince(profile.memberSince)}
        </AppText>
      </View>
      <ProfileActions
        {...actions}
        name={name}
        isFollowing={profile.isFollowing}
        canWrite={profile.allowDirectMessages !== false}
      />
    </View>
  );
}

/** Read aloud in full, however short it is written. */
function Stat({ value, forms }: { value: number; forms: PluralForms }) {
  const styles = useThemedStyles();
  // Chosen by the exact number and not by the shortened figure, so that it also fits the label
  // read aloud, which has the number in full. In Russian the last digits decide: 21 подписчик, 22
  // подписчика, 25 подписчиков, but 11 подписчиков.
  const word = pluralRu(value, forms);
  return (
    <View accessible role="img" aria-label={`${value} ${word}`} style={styles.stat}>
      <AppText variant="contentStat" style={styles.figure}>
        {formatProfileStat(value)}
      </AppText>
      <AppText variant="composerChip" style={styles.soft}>
        {word}
      </AppText>
    </View>
  );
}

/**
 * The avatar, placeholder and note entries are never applied as styles: their colours are read one
 * by one and passed as props. The name can shrink and its row is held to the full width, so a long
 * name gets smaller, down to 0.6 of its size, and is then cut, while the badge keeps its place. In
 * the soft entry the backdrop tint is spread last, so it wins over the colour before it wherever
 * it sets one.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  header: { alignItems: 'center', gap: SPACE.lg, paddingHorizontal: PAGE_GUTTER },
  avatar: { backgroundColor: palette.framedFill, borderColor: palette.avatarEdge },
  placeholder: { color: palette.composerQuiet },
  lines: { alignItems: 'center', gap: SPACE.xs, maxWidth: '100%' },
  note: { color: palette.handwriting },
  nameRow: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm, maxWidth: '100%' },
  name: { flexShrink: 1, color: palette.headingText },
  stats: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: SPACE.lg,
    rowGap: SPACE.xs,
  },
  stat: { flexDirection: 'row', alignItems: 'baseline', gap: SPACE.xs },
  figure: { color: palette.contentText },
  soft: { textAlign: 'center', color: palette.coverTextSoft, ...TINT_FROM_BACKDROP },
}));
