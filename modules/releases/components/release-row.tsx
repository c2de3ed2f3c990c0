/*
 * Renders one release of a list as a pressable row with cover, title, artists, status and a short
 * line of facts. The texts are worked out first and then used twice, for the visible row and for
 * its spoken label. Touching the row starts loading the full release, and completing the press
 * opens its screen.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { Pressable, Text, View } from 'react-native';

import {
  formatArtists,
  formatReleaseDate,
  formatVersion,
  getReleaseTitle,
  getReleaseTypeName,
  joinMeta,
} from '@/modules/releases/lib/release-format';
import { CATALOG_STATUS_COLORS, RELEASE_STATUS_LABEL } from '@/modules/releases/lib/release-status';
import { getReleaseGetReleaseQueryOptions } from '@/shared/api/generated/endpoints/release/release';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import { useAppearance } from '@/shared/theme/appearance';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { OVERVIEW_PRESSED_OPACITY } from '@/shared/ui/overview-layout';
import { ReleaseCover } from '@/shared/ui/release-cover';
import { StatusDot } from '@/shared/ui/status-dot';

/**
 * Exported together with the gap below because the loading skeleton copies both; changing them
 * here moves the two in step.
 */
export const RELEASE_COVER_SIZE = 64;
export const RELEASE_ROW_GAP = 14;

export function ReleaseRow({ release }: { release: Release }) {
  const styles = useThemedStyles();
  const router = useRouter();
  const queryClient = useQueryClient();
  const { mode } = useAppearance();

  const title = getReleaseTitle(release);
  const version = formatVersion(release.version);
  const artists = formatArtists(release);
  // The label also decides whether the status dot appears at all: without one, the dot is skipped
  // and its colour isn't looked up.
  const status = RELEASE_STATUS_LABEL[release.status];
  const meta = joinMeta([getReleaseTypeName(release.type), formatReleaseDate(release.releaseDate)]);

  // The spoken label leaves out empty parts, so a release without a version reads "title, artists,
  // …" with no stray comma. Prefetching begins on press-in, which comes before onPress, and so
  // gains the time the finger is down. A touch that turns into a scroll may therefore load a
  // release that is never opened. The promise is dropped on purpose, since prefetchQuery doesn't
  // reject when the request fails. The thumbnail key is preferred for the cover, with the full
  // image as the fallback.
  return (
    <Pressable
      role="button"
      aria-label={[title, version, artists, status, meta].filter(Boolean).join(', ')}
      onPressIn={() => void queryClient.prefetchQuery(getReleaseGetReleaseQueryOptions(release.id))}
      onPress={() => router.push({ pathname: '/releases/[id]', params: { id: release.id } })}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View>
        <ReleaseCover
          imageKey={release.imageThumbKey ?? release.imageKey}
          size={RELEASE_COVER_SIZE}
          radius={RADIUS.sm}
        />
        <InnerStroke color={styles.coverEdge.color} radius={RADIUS.sm} />
      </View>
      <View style={styles.texts}>
        <AppText variant="listTrackName" numberOfLines={1} style={styles.title}>
          {title}
          {version && <Text style={styles.muted}>{` (${version})`}</Text>}
        </AppText>
        <AppText variant="listTrackArtist" numberOfLines={1} style={styles.muted}>
          {artists}
        </AppText>
        <View style={styles.status}>
          {status && (
            <StatusDot label={status} color={CATALOG_STATUS_COLORS[mode][release.status]} />
          )}
          {meta ? (
            <AppText variant="composerChip" numberOfLines={1} style={styles.meta}>
              {meta}
            </AppText>
          ) : null}
        </View>
      </View>
    </Pressable>
  );
}

/**
 * The text column takes the width left beside the cover. Inside the status line only the facts may
 * shrink, so a long line is cut there.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: RELEASE_ROW_GAP,
    paddingVertical: SPACE.sm,
  },
  pressed: { opacity: OVERVIEW_PRESSED_OPACITY },
  coverEdge: { color: palette.coverEdge },
  texts: { flex: 1, gap: 3 },
  title: { color: palette.contentText },
  muted: { color: palette.contentMuted },
  status: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  meta: { flexShrink: 1, color: palette.composerFaint },
}));
