/*
 * Shows the member's avatar, name, badge and address line, with the avatar acting as a button. The
 * upload state and the action come from the avatar object passed in, so the caller can share them
 * with another control. While an upload runs, the button is disabled and shaded under a spinner.
 */
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import type { ProfileImageChange } from '@/modules/settings/lib/use-profile-image-change';
import type { UserProfile } from '@/shared/api/generated/endpoints/user/user';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CoveringPicture } from '@/shared/ui/covering-picture';
import { CircleUserSolidIcon } from '@/shared/ui/icons/circle-user-solid-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { UserBadge } from '@/shared/ui/user-badge';

/**
 * Sets the box, the picture and the rounding together: half of 104 is a radius of 52, which makes
 * a circle. The inner stroke uses the same half, so change the size here and not in the styles.
 */
const AVATAR_SIZE = 104;

type SettingsHeroProps = { profile: UserProfile; avatar: ProfileImageChange };

/** Who is signed in. A press on the avatar changes it. */
export function SettingsHero({ profile, avatar }: SettingsHeroProps) {
  // The icon, onShade and edge entries are not applied as styles; they carry palette colours for
  // components that take a color prop.
  const styles = useThemedStyles();
  // The pseudonym falls back to a prompt when it is null or an empty text, and the slug and the
  // email are each left out when absent.
  const { pseudonym, badge, publicSlug, email } = profile;

  // The order of the avatar's children is their stacking order: the user icon lies at the bottom
  // and shows where no picture covers it, then come the picture, the upload shade and, on top, the
  // edge stroke. In the line below the name, the dot separator belongs to the slug's text and is
  // added only when an email follows, so a lone slug or a lone email has no stray dot.
  return (
    <View style={styles.column}>
      <Pressable
        role="button"
        aria-label="Изменить аватар"
        aria-busy={avatar.isUploading}
        disabled={avatar.isUploading}
        onPress={() => void avatar.change()}
        style={({ pressed }) => [styles.avatar, pressed && styles.pressed]}
      >
        <CircleUserSolidIcon size={40} color={styles.icon.color} />
        <CoveringPicture imageKey={profile.avatar} size={AVATAR_SIZE} fadeInMs={150} />
        {avatar.isUploading ? (
          <View style={styles.shade}>
            <ActivityIndicator color={styles.onShade.color} />
          </View>
        ) : null}
        <InnerStroke color={styles.edge.color} radius={AVATAR_SIZE / 2} />
      </Pressable>
      <View style={styles.texts}>
        <View style={styles.line}>
          <AppText
            variant="profileName"
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={0.6}
            style={styles.name}
          >
            {pseudonym || 'Ваш псевдоним'}
          </AppText>
          <UserBadge badge={badge} size={20} />
        </View>
        <View style={styles.line}>
          {publicSlug ? (
            <AppText variant="dialogText" numberOfLines={1} style={styles.slug}>
              {/* A common blank at the end of a text takes no room. */}
              {`@${publicSlug}${email ? ' ·\u00A0' : ''}`}
            </AppText>
          ) : null}
          {email ? (
            <AppText variant="dialogText" numberOfLines={1} style={styles.email}>
              {email}
            </AppText>
          ) : null}
        </View>
      </View>
    </View>
  );
}

/**
 * The avatar needs overflow 'hidden' for its rounding to clip the picture and the shade, which are
 * laid over the whole box. In the name line only the name shrinks by style, so a long one leaves
 * room for the badge.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  column: { alignItems: 'center', gap: SPACE.lg },
  avatar: {
    width: AVATAR_SIZE,
    height: AVATAR_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: AVATAR_SIZE / 2,
    overflow: 'hidden',
    backgroundColor: palette.framedFill,
  },
  pressed: { opacity: 0.7 },
  icon: { color: palette.composerQuiet },
  shade: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.coverShade,
  },
  onShade: { color: palette.onCoverShade },
  edge: { color: palette.avatarEdge },
  texts: { alignSelf: 'stretch', alignItems: 'center', gap: SPACE.xs },
  line: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  name: { flexShrink: 1, marginRight: SPACE.sm, color: palette.headingText },
  // The address gives way first: a hair's breadth less would cost the name its last letters.
  slug: { flexShrink: 0, maxWidth: '100%', color: palette.coverTextSoft },
  email: { flexShrink: 1, color: palette.coverTextSoft },
}));
