/*
 * Draws a pressable tile with an icon above a centred label of at most two lines, and an edge
 * stroke on top. The colours come from styles built from the palette; the label's text props come
 * from a hook that is given the label and its variant.
 */
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';

import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { useWholeWords } from '@/shared/ui/whole-words';

type ActionTileProps = {
  icon: IconView;
  label: string;
  role?: 'button' | 'link';
  onPress: () => void;
  /** Its share of the row. */
  style?: StyleProp<ViewStyle>;
};

/** A way into a section, one of several side by side. */
export function ActionTile({
  icon: Icon,
  label,
  role = 'button',
  onPress,
  style,
}: ActionTileProps) {
  const styles = useThemedStyles();
  // The result is spread first, so the tile's own line limit wins, and its style is placed before
  // `styles.label`, so the centring and colour win as well.
  const wholeWords = useWholeWords(label, 'dialogQuietAction');

  return (
    <Pressable
      role={role}
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => [styles.tile, pressed && styles.pressed, style]}
    >
      <Icon size={18} color={styles.icon.color} />
      <AppText {...wholeWords} numberOfLines={2} style={[wholeWords.style, styles.label]}>
        {label}
      </AppText>
      <InnerStroke color={styles.edge.color} radius={RADIUS.md} />
    </Pressable>
  );
}

/**
 * `icon` and `edge` just carry a colour, read as `.color` and handed on as a prop.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  tile: {
    flex: 1,
    height: 76,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
    paddingHorizontal: SPACE.xs,
    borderRadius: RADIUS.md,
    backgroundColor: palette.sectionTileFill,
  },
  pressed: { backgroundColor: palette.neutralFillPressed },
  icon: { color: palette.composerQuiet },
  label: { textAlign: 'center', color: palette.composerLabel },
  edge: { color: palette.sectionTileEdge },
}));
