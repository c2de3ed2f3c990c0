/*
 * Draws rows of figures as horizontal bars on two scales: the length of a bar is relative to the
 * largest row, while the printed share is relative to `total`. AnalyticsBars parses the values,
 * finds the largest and hands it to each Bar together with the callbacks for its look. When no row
 * is above zero, the empty text replaces the whole list.
 */
import { Fragment, type ReactNode } from 'react';
import { View } from 'react-native';

import type { BarRow } from '@/modules/analytics/lib/analytics-views';
import { formatShare } from '@/modules/analytics/lib/format-share';
import { formatCompactCount } from '@/shared/lib/format-count';
import { parseCount } from '@/shared/lib/parse-count';
import { makeRowKeys } from '@/shared/lib/row-keys';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { InnerStroke } from '@/shared/ui/inner-stroke';

/** The shortest bar, that of a 0 too, as a share of its track. */
const BAR_MIN = 0.015;

/**
 * Passed on to Bar untouched. The callbacks that take a row get it with its value already parsed.
 */
type RowLook = {
  /** A mark before the label. */
  renderLeading?: (row: BarRow) => ReactNode;
  /** The accent where it gives none. */
  getColor?: (row: BarRow) => string | undefined;
  /** Makes the second line from the second figure; rows without that figure have none. */
  describeSecondary?: (figure: string) => string;
};

type AnalyticsBarsProps = RowLook & {
  /**
   * Drawn in the order given; nothing here sorts them.
   */
  rows: readonly BarRow[];
  /** What each row's share is a share of. */
  total: number;
  emptyText: string;
  /**
   * Puts the rows on a filled card with side padding and a stroke along its edge.
   */
  isFramed?: boolean;
};

/** Bars that compare the rows with each other, each with its share of the whole. */
export function AnalyticsBars({
  rows: reported,
  total,
  emptyText,
  isFramed = false,
  ...look
}: AnalyticsBarsProps) {
  const styles = useThemedStyles();
  // Parsed before anything is compared, so that the maximum, the share and the bar all rest on the
  // same numbers. The second figure stays as reported.
  const rows = reported.map((row) => ({ ...row, value: parseCount(row.value) }));
  // The 0 covers an empty list, for which Math.max alone would give -Infinity. No rows and rows of
  // zeros thus meet in the same check below.
  const largest = Math.max(0, ...rows.map(({ value }) => value));
  // Made for the whole list at once and matched to the rows by index, so both must keep the same
  // order.
  const keys = makeRowKeys(rows, ({ key }) => key);

  // This return also keeps Bar from dividing by a zero `largest`.
  if (largest === 0) {
    return (
      <AppText variant="dialogText" style={styles.faint}>
        {emptyText}
      </AppText>
    );
  }
  return (
    <View style={isFramed && styles.card}>
      {rows.map((row, index) => (
        <Fragment key={keys[index]}>
          {index > 0 ? <View style={styles.separator} /> : null}
          <Bar {...look} row={row} total={total} largest={largest} />
        </Fragment>
      ))}
      {isFramed ? <InnerStroke color={styles.edge.color} radius={RADIUS.lg} /> : null}
    </View>
  );
}

type BarProps = RowLook & { row: BarRow; total: number; largest: number };

/**
 * With values 50 and 20 and a total of 200, the bars fill 100% and 40% of their tracks, while the
 * shares are those of 50 and 20 in 200. A row of 0 beside them still gets a bar of 1.5%.
 */
function Bar({ row, total, largest, renderLeading, getColor, describeSecondary }: BarProps) {
  const styles = useThemedStyles();
  const { label, value, secondaryValue } = row;
  // Called ahead of the markup, so that a row without a mark leaves out the box around it too, and
  // its label starts at the edge.
  const leading = renderLeading?.(row);
  const figure = formatCompactCount(value);
  const share = formatShare(value, total);

  return (
    <View accessible role="group" aria-label={`${label}: ${figure}, ${share}`} style={styles.row}>
      <View style={styles.line}>
        {leading ? <View style={styles.leading}>{leading}</View> : null}
        <AppText variant="dialogSubject" numberOfLines={1} style={styles.label}>
          {label}
        </AppText>
        <AppText variant="contentStatSmall" style={styles.figure}>
          {figure}
        </AppText>
        <AppText variant="composerChip" style={[styles.faint, styles.share]}>
          {share}
        </AppText>
      </View>
      {secondaryValue !== undefined && describeSecondary ? (
        <AppText variant="composerChip" style={[styles.faint, styles.secondary]}>
          {describeSecondary(formatCompactCount(secondaryValue))}
        </AppText>
      ) : null}
      <View style={styles.track}>
        <View
          style={[
            styles.bar,
            { width: `${Math.max(BAR_MIN, value / largest) * 100}%` },
            { backgroundColor: getColor?.(row) ?? styles.accent.color },
          ]}
        />
      </View>
    </View>
  );
}

/**
 * `edge` and `accent` are never applied as styles: they carry palette colours that are read
 * through `.color`.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  card: {
    paddingHorizontal: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: palette.framedFill,
  },
  edge: { color: palette.composerEdge },
  separator: { height: 1, backgroundColor: palette.contentSeparator },
  row: { gap: 10, paddingVertical: 14 },
  line: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  leading: { width: 18, height: 18, alignItems: 'center', justifyContent: 'center' },
  label: { flex: 1, color: palette.contentText },
  figure: { color: palette.contentText },
  faint: { color: palette.composerFaint },
  share: { minWidth: SPACE.xxl, textAlign: 'right' },
  secondary: { marginTop: -SPACE.xs },
  track: { height: 4, borderRadius: 2, backgroundColor: palette.neutralFill, overflow: 'hidden' },
  bar: { height: 4, borderRadius: 2 },
  accent: { color: palette.handwriting },
}));
