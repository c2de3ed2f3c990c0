/*
 * Closes the overview with a faint wave, a farewell and a slogan, and offers a way on to the
 * community when the caller gives one. OverviewEnding stacks these parts, while the wave and the
 * button are exported so they can also stand alone. Nothing here holds state: what to offer comes
 * in through props, and colours come from the palette through the themed styles at the bottom.
 */
import { Image } from 'expo-image';
import { Pressable, View } from 'react-native';

import wave from '@/assets/images/overview-wave.png';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { OVERVIEW_GUTTER } from '@/shared/ui/overview-layout';
import { touchSlop } from '@/shared/ui/touch-slop';

/** Between the parts of an ending. */
export const ENDING_GAP = 38;

/**
 * Shared by the touch slop, the minimum height and the corner radius, so they change together.
 * Half of 44 gives a radius of 22, which keeps the ends of a one-line button fully round.
 */
const ACTION_HEIGHT = 44;

/** The last lines of the overview. */
export function OverviewEnding({ onOpenCommunity }: { onOpenCommunity?: () => void }) {
  const styles = useThemedStyles();
  return (
    <View style={styles.ending}>
      <EndingWave />
      <View style={styles.farewell}>
        <View style={styles.texts}>
          <AppText variant="endTitle" style={styles.title}>
            Что ж, на этом у нас всё.
          </AppText>
          <AppText variant="endText" style={styles.text}>
            Дальше живут драконы, поэтому больше контента ищите на других страницах.
          </AppText>
        </View>
        {onOpenCommunity ? <EndingAction label="В коммьюнити" onPress={onOpenCommunity} /> : null}
      </View>
      <AppText variant="endNote" style={styles.slogan}>
        Dorudi — развиваем музыкальную индустрию
      </AppText>
    </View>
  );
}

/**
 * A decoration, hidden from screen readers. The picture takes its colour from the theme through
 * tintColor, so one asset serves each palette.
 */
export function EndingWave() {
  const styles = useThemedStyles();
  return (
    <Image
      source={wave}
      aria-hidden
      contentFit="fill"
      tintColor={styles.ink.color}
      style={styles.wave}
    />
  );
}

type EndingActionProps = { label: string; accessibilityLabel?: string; onPress: () => void };

/**
 * Screen readers hear the visible label unless the caller passes a fuller one, for instance where
 * the short text is unclear on its own.
 */
export function EndingAction({ label, accessibilityLabel = label, onPress }: EndingActionProps) {
  const styles = useThemedStyles();
  return (
    <Pressable
      role="button"
      aria-label={accessibilityLabel}
      hitSlop={touchSlop(ACTION_HEIGHT)}
      onPress={onPress}
      style={({ pressed }) => [styles.action, pressed && styles.pressedAction]}
    >
      <AppText variant="endAction" style={styles.actionLabel}>
        {label}
      </AppText>
    </Pressable>
  );
}

/**
 * The hook is a constant below the components that call it, which works because they call it only
 * on render, after the module has run. The ink entry is never applied as a style: it only carries
 * the palette colour to tintColor. The ratio of the wave gives it a height before the image loads,
 * about 14 for a width of 360.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  ending: { gap: ENDING_GAP, paddingHorizontal: OVERVIEW_GUTTER },
  farewell: { alignItems: 'center', gap: SPACE.lg },
  texts: { alignItems: 'center', gap: SPACE.sm },
  title: { textAlign: 'center', color: palette.contentText },
  text: { maxWidth: 262, textAlign: 'center', color: palette.contentMuted },
  slogan: { textAlign: 'center', color: palette.endNote },
  wave: { width: '100%', aspectRatio: 743 / 29, opacity: 0.1 },
  ink: { color: palette.textPrimary },
  action: {
    justifyContent: 'center',
    minHeight: ACTION_HEIGHT,
    paddingHorizontal: 20,
    borderRadius: ACTION_HEIGHT / 2,
    backgroundColor: palette.inverseFill,
  },
  pressedAction: { backgroundColor: palette.inverseFillPressed },
  actionLabel: { color: palette.inverseLabel },
}));
