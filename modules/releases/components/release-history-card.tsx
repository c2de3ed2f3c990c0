/*
 * Draws a release's past as a vertical timeline of dated steps. The card walks a fixed list of
 * steps, keeps those whose date on the release formats to a day, and gives each a row with a piece
 * of rail, a label and that day. The last kept step counts as the current one and gets the
 * highlighted dot and text.
 */
import { View } from 'react-native';

import { formatMomentDay } from '@/modules/releases/lib/release-format';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FramedGroup } from '@/shared/ui/framed-group';

const DOT_SIZE = 8;
/**
 * The ring is padding around the dot, cancelled in layout by an equal negative margin. It is
 * painted 8 + 2 × 4 = 16 wide, the full width of the rail, yet takes up only the dot's own 8.
 */
const RING_WIDTH = 4;
const RAIL_WIDTH = 16;

/**
 * Array order is display order. The dates are never compared with each other, so the last entry
 * that has one is shown as current.
 */
const STEPS = [
  { label: 'Создан', field: 'createdAt' },
  { label: 'Отправлен на модерацию', field: 'submittedAt' },
  { label: 'Проверен модератором', field: 'reviewedAt' },
  { label: 'Одобрен', field: 'approvedAt' },
  { label: 'Вышел на площадках', field: 'publishedAt' },
] as const;

/** The way of a release, once it has taken more than one step. */
export function ReleaseHistoryCard({ release }: { release: Release }) {
  const styles = useThemedStyles();
  const steps = STEPS.flatMap(({ label, field }) => {
    const day = formatMomentDay(release[field]);
    // An empty array drops the step, so a date missing in the middle leaves no gap in the
    // timeline.
    return day ? [{ label, day }] : [];
  });
  if (steps.length < 2) return null;
  // Counts within the kept steps, not STEPS: with two of the five kept it is 1.
  const lastIndex = steps.length - 1;

  return (
    <FramedGroup title="История">
      <View style={styles.steps}>
        {steps.map(({ label, day }, index) => (
          <View
            key={label}
            accessible
            role="group"
            aria-label={`${label}: ${day}`}
            style={styles.step}
          >
            <View style={styles.rail}>
              <View style={[styles.line, index === 0 && styles.noLine]} />
              <View style={[styles.ring, index === lastIndex && styles.currentRing]}>
                <View style={[styles.dot, index === lastIndex && styles.currentDot]} />
              </View>
              <View style={[styles.line, index === lastIndex && styles.noLine]} />
            </View>
            <AppText
              variant="dialogText"
              numberOfLines={1}
              adjustsFontSizeToFit
              minimumFontScale={0.9}
              style={[styles.label, index === lastIndex && styles.currentLabel]}
            >
              {label}
            </AppText>
            <AppText variant="contentMeta" style={styles.day}>
              {day}
            </AppText>
          </View>
        ))}
      </View>
    </FramedGroup>
  );
}

/**
 * Rows have a fixed height and no gap, so the lines of neighbouring rows meet. Each row of 36
 * leaves (36 − 8) / 2 = 14 above and below the dot. The outer ends are made transparent rather
 * than removed, because a missing line would let the other one grow and push the dot off centre.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  steps: { paddingHorizontal: SPACE.lg, paddingVertical: SPACE.sm },
  step: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm, height: 36 },
  rail: { width: RAIL_WIDTH, height: '100%', alignItems: 'center' },
  line: { flex: 1, width: 1, backgroundColor: palette.contentSeparator },
  noLine: { backgroundColor: 'transparent' },
  ring: { padding: RING_WIDTH, margin: -RING_WIDTH, borderRadius: DOT_SIZE / 2 + RING_WIDTH },
  currentRing: { backgroundColor: palette.tabSelected },
  dot: {
    width: DOT_SIZE,
    height: DOT_SIZE,
    borderRadius: DOT_SIZE / 2,
    backgroundColor: palette.composerFaint,
  },
  currentDot: { backgroundColor: palette.handwriting },
  label: { flex: 1, color: palette.composerQuiet },
  currentLabel: { color: palette.contentText },
  day: { color: palette.composerFaint },
}));
