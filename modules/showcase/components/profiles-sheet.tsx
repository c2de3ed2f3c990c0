/*
 * Lists the artists it is given in a sheet, each as a link with an avatar and a name.
 * WholeListSheet supplies the frame and a dismiss function; the rows use it to leave the sheet
 * before they open a profile. Navigation and the sheet's mounting belong to the parent, which is
 * reached through the two callbacks.
 */
import { Pressable, StyleSheet } from 'react-native';

import { WholeListSheet } from '@/modules/showcase/components/whole-list-sheet';
import type { ShowcaseArtist } from '@/modules/showcase/lib/showcase-schema';
import { LIST_ROW_HEIGHT, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { OVERVIEW_PRESSED_OPACITY } from '@/shared/ui/overview-layout';
import { UserAvatar } from '@/shared/ui/user-avatar';

const REMARKS = [
  'зашли посмотреть?',
  'кто сегодня на слуху',
  'вот кого слушают прямо сейчас',
  'самые заметные на витрине',
];

type ProfilesSheetProps = {
  artists: readonly ShowcaseArtist[];
  onOpenProfile: (artist: ShowcaseArtist) => void;
  onClose: () => void;
};

/**
 * The children are a function because the rows need the sheet's own dismiss. They do not call
 * onClose directly; it is handed to the sheet.
 */
export const ProfilesSheet = ({ artists, onOpenProfile, onClose }: ProfilesSheetProps) => (
  <WholeListSheet title="Популярные профили" remarks={REMARKS} onClose={onClose}>
    {(dismiss) =>
      artists.map((artist) => (
        <Pressable
          key={artist.id}
          role="link"
          aria-label={artist.name}
          onPress={() => {
            // Opening a profile does not close the sheet by itself, so the row asks for that first
            // and then passes on its artist.
            dismiss();
            onOpenProfile(artist);
          }}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        >
          <UserAvatar name={artist.name} imageKey={artist.avatarKey} size={40} />
          <AppText variant="bodyStrong" numberOfLines={1} style={styles.name}>
            {artist.name}
          </AppText>
        </Pressable>
      ))
    }
  </WholeListSheet>
);

/**
 * The name takes the width left beside the avatar, which lets a long one be cut to its single
 * line.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    minHeight: LIST_ROW_HEIGHT,
  },
  pressed: { opacity: OVERVIEW_PRESSED_OPACITY },
  name: { flex: 1 },
});
