/*
 * Shows one large figure with a handwritten note above it, a label below it and, where there is
 * one, a line about its trend. The value arrives as finished text; only the trend is formatted
 * here. The direction of a trend is the key to both its icon and its colour, so TREND_ICONS and
 * the styles have to cover the same directions.
 */
import { View } from 'react-native';

import { formatTrend, type Trend } from '@/modules/analytics/lib/daily-series';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Handwriting } from '@/shared/ui/handwriting';
import { ArrowDownSolidIcon } from '@/shared/ui/icons/arrow-down-solid-icon';
import { ArrowUpSolidIcon } from '@/shared/ui/icons/arrow-up-solid-icon';

/**
 * `flat` is listed with null so that a lookup by any of the three directions is valid; such a
 * trend is shown without an icon.
 */
const TREND_ICONS = { up: ArrowUpSolidIcon, down: ArrowDownSolidIcon, flat: null } as const;

type AnalyticsHeroProps = {
  /** Written by hand above the figure. */
  note: string;
  /**
   * Kept on one line: a long one shrinks, down to 0.6 of its size at the least.
   */
  value: string;
  label: string;
  /** Shown together with the note that says what it refers to. */
  trend?: Trend | null;
  /**
   * Without it the trend is left out altogether.
   */
  trendNote?: string;
};

/** The figure that a page is about. */
export function AnalyticsHero({ note, value, label, trend, trendNote }: AnalyticsHeroProps) {
  const styles = useThemedStyles();
  return (
    <View accessible role="group" aria-label={`${label}: ${value}`} style={styles.hero}>
      <Handwriting variant="sectionNote" color={styles.note.color} isTilted={false}>
        {note}
      </Handwriting>
      <View style={styles.figure}>
        <AppText
          variant="heroValue"
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.6}
          style={styles.value}
        >
          {value}
        </AppText>
        <AppText variant="dialogText" style={styles.label}>
          {label}
        </AppText>
      </View>
      {trend && trendNote ? <TrendLine trend={trend} note={trendNote} /> : null}
    </View>
  );
}

/**
 * Rendered only when both the trend and its note are there, so neither is checked again.
 */
function TrendLine({ trend, note }: { trend: Trend; note: string }) {
  const styles = useThemedStyles();
  const { color } = styles[trend.direction];
  // Needs the capital letter, since JSX takes a lowercase tag for a built-in element.
  const Icon = TREND_ICONS[trend.direction];
  return (
    <View style={styles.trend}>
      {Icon ? <Icon size={12} color={color} /> : null}
      <AppText variant="contentStatSmall" style={{ color }}>
        {formatTrend(trend)}
      </AppText>
      <AppText variant="composerChip" style={styles.trendNote}>
        {note}
      </AppText>
    </View>
  );
}

/**
 * `up`, `down` and `flat` are looked up by the trend's direction and must keep these names. They
 * hold a colour alone, which the icon and the figure share.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  hero: { gap: SPACE.sm },
  note: { color: palette.handwriting },
  figure: { gap: SPACE.xxs },
  value: { color: palette.contentText },
  label: { color: palette.contentMuted },
  trend: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  trendNote: { flex: 1, color: palette.composerFaint },
  up: { color: palette.handwriting },
  down: { color: palette.danger },
  flat: { color: palette.contentMuted },
}));
