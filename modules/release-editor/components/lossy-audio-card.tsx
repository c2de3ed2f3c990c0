/*
 * Shows a pressable warning about a compressed audio format, with a tiny spectrum whose upper end
 * is faded. The card only names the format it is given and reports presses through onMore; the
 * picture is the same for every format.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';

/** In per cent of the picture's height, from the low frequencies to the high ones. */
const BARS = [92, 90, 82, 86, 74, 76, 66, 68, 58, 60, 52, 54];
/** The format has thrown away what lies above. */
const KEPT_BARS = 8;

/**
 * The format is put into the sentence exactly as it comes, so it should be a short readable name.
 */
type LossyAudioCardProps = { format: string; onMore: () => void };

/** Warns that a format has lost sound for good. */
export function LossyAudioCard({ format, onMore }: LossyAudioCardProps) {
  const palette = usePalette();
  // Bars from index 8 on, the last four of twelve, get the lost style, which comes later in the
  // array and so lowers the opacity from 0.6 to 0.15. Heights double as React keys and must stay
  // distinct.
  return (
    <Pressable
      role="button"
      accessibilityHint="Подробнее"
      onPress={() => onMore()}
      style={({ pressed }) => [
        styles.card,
        { backgroundColor: palette.warningTint },
        pressed && styles.pressed,
      ]}
    >
      <View style={styles.spectrum}>
        {BARS.map((height, place) => (
          <View
            key={height}
            style={[
              styles.bar,
              { height: `${height}%`, backgroundColor: palette.warningIcon },
              place >= KEPT_BARS && styles.lostBar,
            ]}
          />
        ))}
      </View>
      <View style={styles.texts}>
        <AppText variant="calloutStrong" style={{ color: palette.warningText }}>
          {`Это ${format}: на площадках звук будет хуже оригинала`}
        </AppText>
        <AppText variant="footnote" style={{ color: palette.warningTextSoft }}>
          Часть звука в нём уже потеряна, и перевод в WAV её не вернёт
        </AppText>
      </View>
    </Pressable>
  );
}

/**
 * Twelve bars with eleven gaps of 2 share a width of 38, which leaves 16 for the bars, about 1.3
 * each. More bars need a wider box.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.md,
    borderRadius: RADIUS.md,
  },
  pressed: { opacity: 0.8 },
  spectrum: { flexDirection: 'row', alignItems: 'flex-end', gap: 2, width: 38, height: 24 },
  bar: { flex: 1, borderTopLeftRadius: 1, borderTopRightRadius: 1, opacity: 0.6 },
  lostBar: { opacity: 0.15 },
  texts: { flex: 1, gap: SPACE.xxs },
});
