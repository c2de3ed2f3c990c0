/*
 * Draws one action of a sheet as a button: a glyph in a filled box, a label and an optional note.
 * The caller picks the colours of the glyph, its box and the label, while the pressed and disabled
 * looks come from the palette.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { CONTROL_HEIGHT, ICON, RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { SHEET_CONTENT_INSET } from '@/shared/ui/bottom-sheet';
import type { IconView } from '@/shared/ui/icons/icon-props';

type SheetMenuItemProps = {
  icon: IconView;
  label: string;
  /** Colours the glyph and the label. */
  color: string;
  /** The background of the glyph's box. */
  fill: string;
  /**
   * Blocks the press and fades the whole row, the note included.
   */
  isDisabled?: boolean;
  /**
   * Spoken after the label: `Удалить` with the note `2 файла` gives `Удалить, 2 файла`. An empty
   * string counts as no note.
   */
  note?: string;
  onPress: () => void;
};

export function SheetMenuItem({
  icon: Icon,
  label,
  color,
  fill,
  isDisabled = false,
  note,
  onPress,
}: SheetMenuItemProps) {
  const palette = usePalette();

  // The callback is wrapped so that the press event doesn't reach it as an argument.
  return (
    <Pressable
      role="button"
      aria-label={note ? `${label}, ${note}` : label}
      disabled={isDisabled}
      onPress={() => onPress()}
      style={({ pressed }) => [
        styles.row,
        pressed && { backgroundColor: palette.neutralFill },
        isDisabled && { opacity: palette.disabledOpacity },
      ]}
    >
      <View style={[styles.glyph, { backgroundColor: fill }]}>
        <Icon size={16} strokeWidth={ICON.strokeWidth} color={color} />
      </View>
      <AppText variant="calloutStrong" style={[styles.label, { color }]}>
        {label}
      </AppText>
      {note ? (
        <AppText variant="caption" tone="tertiary">
          {note}
        </AppText>
      ) : null}
    </Pressable>
  );
}

/**
 * The label's `flex: 1` takes the free width and so pushes the note to the right end.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    minHeight: CONTROL_HEIGHT,
    paddingHorizontal: SHEET_CONTENT_INSET,
    borderRadius: RADIUS.lg,
  },
  glyph: {
    width: 32,
    height: 32,
    borderRadius: RADIUS.md,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { flex: 1 },
});
