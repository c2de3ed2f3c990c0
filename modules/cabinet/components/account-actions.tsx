/*
 * Draws the row of search, notifications and avatar buttons. Search goes through the tab-aware
 * opener, the bell handles its own press, and the avatar sets local state that mounts the profile
 * menu. The sheet exists just while that state is true, and its onClose resets it.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useAccountProfile } from '@/modules/account/lib/account-profile';
import { NotificationsBell } from '@/modules/cabinet/components/notifications-bell';
import { ProfileMenuSheet } from '@/modules/cabinet/components/profile-menu-sheet';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';
import { COMPACT_ICON_BUTTON_SIZE, IconButton } from '@/shared/ui/icon-button';
import { SearchOutlineIcon } from '@/shared/ui/icons/search-outline-icon';
import { ProfileAvatar } from '@/shared/ui/profile-avatar';

const GAP = 18;
const GLYPH_SIZE = 17;
const AVATAR_SIZE = 36;
/**
 * The 36 wide avatar leaves 2 on each side of this button, which the -2 margins of its style take
 * back, so the row's gap is counted from the picture. With the hit slop the touch area is 46 wide
 * and 48 high.
 */
const AVATAR_BUTTON_SIZE = 40;

/** Search, notifications and the profile menu, at the end of every root and section header. */
export function AccountActions() {
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const openInTab = useOpenInTab();
  // The profile is undefined until it has loaded; the button still works then, as the menu doesn't
  // depend on it.
  const { data: profile } = useAccountProfile();

  return (
    <View style={styles.row}>
      <View style={styles.glyphButton}>
        <IconButton
          size="compact"
          tone="header"
          icon={SearchOutlineIcon}
          iconSize={GLYPH_SIZE}
          accessibilityLabel="Поиск"
          onPress={() => openInTab('/search')}
        />
      </View>
      <View style={styles.glyphButton}>
        <NotificationsBell iconSize={GLYPH_SIZE} />
      </View>
      <Pressable
        role="button"
        aria-label="Профиль"
        hitSlop={{ top: 4, right: 4, bottom: 4, left: 2 }}
        onPress={() => setIsMenuOpen(true)}
        style={({ pressed }) => [styles.avatarButton, pressed && styles.pressedAvatar]}
      >
        <ProfileAvatar avatar={profile?.avatar} size={AVATAR_SIZE} />
      </Pressable>
      {isMenuOpen && <ProfileMenuSheet onClose={() => setIsMenuOpen(false)} />}
    </View>
  );
}

/**
 * The negative margins shrink the room a glyph button takes to size - (size - 18) = 18, whatever
 * the button's size. That is about the 17 of the glyph, while the touch area keeps its full size.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: GAP },
  // The glyphs, not their round buttons, stand the gap apart.
  glyphButton: { marginHorizontal: -(COMPACT_ICON_BUTTON_SIZE - GAP) / 2 },
  avatarButton: {
    width: AVATAR_BUTTON_SIZE,
    height: AVATAR_BUTTON_SIZE,
    marginHorizontal: -2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: AVATAR_BUTTON_SIZE / 2,
  },
  pressedAvatar: { opacity: 0.7 },
});
