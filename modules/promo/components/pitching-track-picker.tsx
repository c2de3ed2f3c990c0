/*
 * Draws the tracks of a release as a group of radio rows and reports the id of the pressed one. It
 * keeps no choice of its own: the selected id comes in from the parent, and a row gets its mark
 * only once the parent has stored the reported id and passed it back.
 */
import { Pressable, View } from 'react-native';

import { withVersion } from '@/modules/promo/lib/promo-rules';
import type { PromoTrack } from '@/shared/api/generated/endpoints/promo/promo';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { LIST_ROW_HEIGHT, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FramedGroup } from '@/shared/ui/framed-group';
import { RadioMark } from '@/shared/ui/radio-mark';

type PitchingTrackPickerProps = {
  tracks: readonly PromoTrack[];
  /** Empty: none is chosen. */
  selectedTrackId: string;
  /**
   * Locks all rows at once; the current choice stays marked.
   */
  isDisabled: boolean;
  /**
   * Also called when the row already chosen is pressed, with the same id, so the receiver must
   * bear repeats.
   */
  onSelect: (trackId: string) => void;
};

/**
 * The number in front of a title is the place in the given list, index + 1: the third track shows
 * 3 whatever its own data says.
 */
export function PitchingTrackPicker({
  tracks,
  selectedTrackId,
  isDisabled,
  onSelect,
}: PitchingTrackPickerProps) {
  const styles = useThemedStyles();

  // React Native may flatten a view that only wraps others; collapsable={false} keeps this one in
  // the native tree, where it carries the group's role and label.
  return (
    <View collapsable={false} role="radiogroup" aria-label="Ключевой трек">
      <FramedGroup>
        {tracks.map(({ id, name, version, mainArtist }, index) => (
          <Pressable
            key={id}
            role="radio"
            aria-checked={id === selectedTrackId}
            disabled={isDisabled}
            onPress={() => onSelect(id)}
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          >
            <AppText variant="composerChip" style={[styles.faint, styles.position]}>
              {index + 1}
            </AppText>
            <View style={styles.texts}>
              <AppText variant="contentName" numberOfLines={1} style={styles.title}>
                {withVersion(name, version)}
              </AppText>
              <AppText variant="composerChip" numberOfLines={1} style={styles.faint}>
                {mainArtist}
              </AppText>
            </View>
            <RadioMark isSelected={id === selectedTrackId} />
          </Pressable>
        ))}
      </FramedGroup>
    </View>
  );
}

/**
 * The fixed width and equal-width digits of position make titles start at the same point in rows 9
 * and 10. The flex of texts takes the remaining width, so a long title is cut short and doesn't
 * push the radio mark out.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    minHeight: LIST_ROW_HEIGHT,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.md,
  },
  pressed: { backgroundColor: palette.neutralFillPressed },
  position: { width: 18, fontVariant: ['tabular-nums'] },
  texts: { flex: 1, gap: 3 },
  title: { color: palette.contentText },
  faint: { color: palette.composerFaint },
}));
