/*
 * Draws a pill with the user's avatar and a prompt text that leads to the screen for a new post.
 * Nothing can be typed here, so it is announced as a button with its own label.
 */
import { useRouter } from 'expo-router';
import { Pressable } from 'react-native';

import { useAccountProfile } from '@/modules/account/lib/account-profile';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { LARGE_CONTROL_HEIGHT, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ImagePlusIcon } from '@/shared/ui/icons/image-plus-icon';
import { ProfileAvatar } from '@/shared/ui/profile-avatar';

const AVATAR_SIZE = 32;

/** Looks like a field; a press opens the composer. */
export function WritePostPrompt() {
  const styles = useThemedStyles();
  const router = useRouter();
  // The profile is undefined until it has loaded; the pill is drawn and can be pressed all the
  // same.
  const { data: profile } = useAccountProfile();

  return (
    <Pressable
      role="button"
      aria-label="Написать пост"
      onPress={() => router.push('/posts/new')}
      style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
    >
      <ProfileAvatar avatar={profile?.avatar} size={AVATAR_SIZE} />
      <AppText variant="field" numberOfLines={1} style={styles.text}>
        Что нового?
      </AppText>
      <ImagePlusIcon size={18} color={styles.icon.color} />
    </Pressable>
  );
}

/**
 * The left padding equals the space above and below the avatar: a height of 48 would give (48 -
 * 32) / 2 = 8. The `icon` entry is read just for its colour.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    height: LARGE_CONTROL_HEIGHT,
    paddingLeft: (LARGE_CONTROL_HEIGHT - AVATAR_SIZE) / 2,
    paddingRight: 20,
    borderRadius: LARGE_CONTROL_HEIGHT / 2,
    backgroundColor: palette.neutralFill,
  },
  pressed: { backgroundColor: palette.neutralFillPressed },
  text: { flex: 1, color: palette.composerFaint },
  icon: { color: palette.contentMuted },
}));
