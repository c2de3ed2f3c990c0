/*
 * Draws a small pressable chip with an icon box, a title and an optional line above it. Its look
 * depends on two independent flags: the accent changes the colours of the box and icon, and the
 * busy state swaps the icon for a spinner and blocks presses. Long presses go to the handler of
 * the surrounding bubble.
 */
import { ActivityIndicator, Pressable, View } from 'react-native';

import { useBubbleLongPress } from '@/modules/messenger/components/message-bubble';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import type { IconView } from '@/shared/ui/icons/icon-props';

type AttachmentChipProps = {
  icon: IconView;
  title: string;
  /** A small line over the title. */
  label?: string;
  /**
   * Colours the box and the icon or spinner; the texts stay as they are.
   */
  isAccent?: boolean;
  /**
   * While true, the chip takes neither a press nor a long press, since disabled covers both.
   */
  isBusy?: boolean;
  /**
   * Required, because it replaces the visible texts for screen readers: whatever they should hear
   * of the title or label must be in it.
   */
  accessibilityLabel: string;
  onPress: () => void;
};

/** A file or an article inside a bubble. */
export function AttachmentChip({
  icon: Icon,
  title,
  label,
  isAccent = false,
  isBusy = false,
  accessibilityLabel,
  onPress,
}: AttachmentChipProps) {
  const styles = useThemedStyles();
  // Without this the chip would swallow a long press meant for the bubble it lies in.
  const openActions = useBubbleLongPress();
  // The icon and the spinner take their colour as a prop, so it is read out of the themed style
  // and not applied as one.
  const { color } = isAccent ? styles.accentIcon : styles.icon;

  return (
    <Pressable
      role="button"
      aria-label={accessibilityLabel}
      aria-busy={isBusy}
      disabled={isBusy}
      onPress={onPress}
      onLongPress={openActions}
      style={({ pressed }) => [styles.chip, pressed && styles.pressed]}
    >
      <View style={[styles.iconBox, isAccent && styles.accentBox]}>
        {isBusy ? (
          <ActivityIndicator size="small" color={color} />
        ) : (
          <Icon size={17} color={color} />
        )}
      </View>
      <View style={styles.texts}>
        {label ? (
          <AppText variant="composerChip" style={styles.label}>
            {label}
          </AppText>
        ) : null}
        <AppText variant="dialogSubject" numberOfLines={2} style={styles.title}>
          {title}
        </AppText>
      </View>
    </Pressable>
  );
}

/**
 * The chip is as wide as its content up to 260, and the texts shrink to stay within that. The icon
 * box has a fixed size, so changing between icon and spinner doesn't move the title.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    maxWidth: 260,
    padding: SPACE.sm,
    borderRadius: RADIUS.md,
    backgroundColor: palette.neutralFill,
  },
  pressed: { backgroundColor: palette.neutralFillPressed },
  iconBox: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.sm,
    backgroundColor: palette.neutralFill,
  },
  accentBox: { backgroundColor: palette.tabSelected },
  icon: { color: palette.composerQuiet },
  accentIcon: { color: palette.handwriting },
  texts: { flexShrink: 1 },
  label: { color: palette.composerFaint },
  title: { color: palette.contentText },
}));
