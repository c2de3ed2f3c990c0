/*
 * Fills the release page with blank shapes while the release loads. The blocks follow the order of
 * the real page: cover, texts, actions, status panel, tracks. The cover and the round controls
 * take their sizes from the same sources as the real ones, so those parts keep their size when the
 * content arrives.
 */
import { View } from 'react-native';

import {
  RELEASE_COVER_RADIUS,
  useReleaseCoverSize,
} from '@/modules/releases/lib/use-release-cover-size';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { CIRCLE_ACTION_SIZE } from '@/shared/ui/circle-action';
import { OVERVIEW_GUTTER } from '@/shared/ui/overview-layout';

export function ReleaseDetailsSkeleton() {
  const styles = useThemedStyles();
  // The hero sizes its cover with this same hook.
  const coverSize = useReleaseCoverSize();

  // The whole column is one accessible element with a progress role, so a screen reader announces
  // the loading once and does not step through blank blocks.
  return (
    <View accessible role="progressbar" aria-label="Загружаем релиз" style={styles.column}>
      <View style={[styles.cover, { width: coverSize, height: coverSize }]} />
      <View style={styles.texts}>
        <View style={[styles.bar, { width: 64 }]} />
        <View style={[styles.bar, styles.title]} />
        <View style={[styles.bar, { width: 140 }]} />
      </View>
      <View style={styles.actions}>
        <View style={styles.pill} />
        <View style={styles.circle} />
      </View>
      <View style={styles.panel} />
      <View style={styles.tracks}>
        <View style={styles.track} />
        <View style={styles.track} />
        <View style={styles.track} />
      </View>
    </View>
  );
}

const useThemedStyles = createThemedStyles((palette) => {
  // The common fill, spread into each visible block before its own size and radius.
  const shape = { backgroundColor: palette.framedFill };
  // The column centres its children, so the panel and the tracks must stretch themselves: without
  // a width of their own they would shrink to nothing. The title entry is applied after the bar
  // and raises its height from 16 to 40.
  return {
    column: {
      alignItems: 'center',
      gap: SPACE.xl,
      paddingTop: SPACE.lg,
      paddingHorizontal: OVERVIEW_GUTTER,
    },
    cover: { ...shape, borderRadius: RELEASE_COVER_RADIUS },
    texts: { alignItems: 'center', gap: SPACE.md },
    bar: { ...shape, height: 16, borderRadius: RADIUS.xs },
    title: { width: 220, height: 40 },
    actions: { flexDirection: 'row', gap: SPACE.sm },
    pill: {
      ...shape,
      width: 220,
      height: CIRCLE_ACTION_SIZE,
      borderRadius: CIRCLE_ACTION_SIZE / 2,
    },
    circle: {
      ...shape,
      width: CIRCLE_ACTION_SIZE,
      height: CIRCLE_ACTION_SIZE,
      borderRadius: CIRCLE_ACTION_SIZE / 2,
    },
    panel: { ...shape, alignSelf: 'stretch', height: 88, borderRadius: RADIUS.lg },
    tracks: { alignSelf: 'stretch', gap: SPACE.lg, marginTop: SPACE.xl },
    track: { ...shape, height: 48, borderRadius: RADIUS.md },
  };
});
