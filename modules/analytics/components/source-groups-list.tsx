/*
 * Shows how listening is shared out: a sentence on the leading group, a thin bar of segments and a
 * legend. The bar and the legend go through the same rows and the same colour lookup, so a segment
 * matches its entry. Without a leading group nothing is drawn at all.
 */
import { View } from 'react-native';

import {
  findLeadingGroup,
  getSourceGroup,
  type SourceGroupRow,
} from '@/modules/analytics/lib/source-groups';
import { makeRowKeys } from '@/shared/lib/row-keys';
import { usePalette } from '@/shared/theme/appearance';
import type { ColorRole } from '@/shared/theme/color-role';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';

/**
 * Holds names of palette roles, not colours, so the colours follow the current theme. A key that
 * isn't here gets 'sourceOther'.
 */
const GROUP_COLORS = new Map<string, ColorRole>([
  ['algorithm', 'handwriting'],
  ['curated', 'sourceCurated'],
  ['own', 'sourceOwn'],
]);

/** How the listening divides among the ways to the music, the largest one in words. */
export function SourceGroupsList({ rows }: { rows: readonly SourceGroupRow[] }) {
  const styles = useThemedStyles();
  const palette = usePalette();
  const leader = findLeadingGroup(rows);
  if (!leader) return null;

  // Shared by the bar and the legend. The bar skips rows without a share but keeps their indexes,
  // so the keys still fit.
  const keys = makeRowKeys(rows, ({ key }) => key);
  // Shares are percentages, and the sentence rounds them to tenths: 47 gives 4.7 and reads as 5 of
  // 10. The line on the previous period is left out when there is no earlier share or when it is
  // the same.
  const { share, previousShare } = leader;
  const getColor = ({ key }: SourceGroupRow) => palette[GROUP_COLORS.get(key) ?? 'sourceOther'];

  // Each segment's share is its `flex` weight, so the bar is filled even if the shares don't add
  // up to 100: 60 and 20 take three quarters and one quarter. Rows of 0 stay in the legend only,
  // since an empty segment would still add a gap. The bar is hidden from screen readers because
  // the legend tells them the same.
  return (
    <View style={styles.block}>
      <View style={styles.texts}>
        <AppText variant="contentPostTitle" style={styles.sentence}>
          {`${Math.round(share / 10)} из 10 прослушиваний — ${getSourceGroup(leader.key).phrase}`}
        </AppText>
        {previousShare !== null && previousShare !== share ? (
          <AppText variant="dialogText" style={styles.muted}>
            {`В прошлом периоде было ${previousShare}%`}
          </AppText>
        ) : null}
      </View>
      <View aria-hidden style={styles.bar}>
        {rows.map((row, index) =>
          row.share > 0 ? (
            <View
              key={keys[index]}
              style={[styles.segment, { flex: row.share, backgroundColor: getColor(row) }]}
            />
          ) : null,
        )}
      </View>
      <View style={styles.legend}>
        {rows.map((row, index) => (
          <View
            key={keys[index]}
            accessible
            role="group"
            aria-label={`${row.label}: ${row.share}%`}
            style={styles.item}
          >
            <View style={[styles.dash, { backgroundColor: getColor(row) }]} />
            <AppText variant="composerChip" style={styles.muted}>
              {row.label}
            </AppText>
            <AppText variant="contentStatSmall" style={styles.sentence}>
              {`${row.share}%`}
            </AppText>
          </View>
        ))}
      </View>
    </View>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  block: { gap: SPACE.lg },
  texts: { gap: SPACE.xs },
  sentence: { color: palette.contentText },
  muted: { color: palette.contentMuted },
  bar: { flexDirection: 'row', gap: 2, height: 3 },
  segment: { height: 3, borderRadius: 1.5 },
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: SPACE.lg, rowGap: SPACE.sm },
  item: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  dash: { width: 12, height: 3, borderRadius: 1.5 },
}));
