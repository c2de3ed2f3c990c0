/*
 * Draws the card of one release in the promo section, from its cover and titles down to a footer
 * with the next action. The presence of a pitching entry is the switch: without one the footer
 * offers to send the release, with one it shows the state instead, whatever the status. The card
 * doesn't navigate; both of its actions go to the parent through callbacks.
 */
import { View } from 'react-native';

import {
  formatDayMonth,
  formatPromoReleaseDate,
  getPitchingStatusLabel,
  releaseTypeLabel,
  withVersion,
} from '@/modules/promo/lib/promo-rules';
import { joinMeta } from '@/modules/releases/lib/release-format';
import type { PromoPitching, PromoRelease } from '@/shared/api/generated/endpoints/promo/promo';
import { pluralRu } from '@/shared/lib/plural-ru';
import { usePalette } from '@/shared/theme/appearance';
import type { ColorRole } from '@/shared/theme/color-role';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { MusicPlaylistSolidIcon } from '@/shared/ui/icons/music-playlist-solid-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { PillAction } from '@/shared/ui/pill-action';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { ReleaseCover } from '@/shared/ui/release-cover';
import { StatusDot } from '@/shared/ui/status-dot';

/**
 * Partial because the other statuses fall back to 'warning' in PitchingState, so a status added to
 * the API still gets a colour. The values are palette roles, resolved on render, which lets the
 * dot follow the theme.
 */
const STATUS_COLOR: Partial<Record<PromoPitching['status'], ColorRole>> = {
  approved: 'handwriting',
  rejected: 'danger',
};

type PromoReleaseRowProps = {
  release: PromoRelease;
  /**
   * Can be called only while the release has no pitching entry.
   */
  onPitch: () => void;
  /**
   * Can be called only when the release has at least one playlist.
   */
  onShowPlaylists: () => void;
};

export function PromoReleaseRow({ release, onPitch, onShowPlaylists }: PromoReleaseRowProps) {
  const styles = useThemedStyles();
  const { pitching, playlists } = release;
  const meta = joinMeta([
    releaseTypeLabel(release.type),
    release.mainArtist,
    formatPromoReleaseDate(release.releaseDate),
  ]);

  // A reject reason appears only with the status 'rejected' and only if it isn't empty. The
  // playlist chip needs at least one entry, so "В 0" is never shown. Its word forms follow the
  // preposition "В", which makes the second and third the same: "В 1 плейлисте", "В 3 плейлистах",
  // "В 5 плейлистах". The stroke comes last and repeats the card's radius, so that it lies along
  // the card's edge.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <ReleaseCover imageKey={release.imageKey} size={56} radius={RADIUS.sm} />
        <View style={styles.texts}>
          <AppText variant="contentName" numberOfLines={2} style={styles.title}>
            {withVersion(release.name, release.version)}
          </AppText>
          <AppText variant="composerChip" numberOfLines={2} style={styles.quiet}>
            {meta}
          </AppText>
        </View>
      </View>
      {pitching?.status === 'rejected' && pitching.rejectReason ? (
        <AppText variant="dialogText" style={styles.quiet}>
          {pitching.rejectReason}
        </AppText>
      ) : null}
      <View style={styles.footer}>
        {pitching ? (
          <PitchingState pitching={pitching} />
        ) : (
          <PillAction isCompact tone="accent" label="Отправить на питчинг" onPress={onPitch} />
        )}
        {playlists.length > 0 ? (
          <QuietChip
            icon={MusicPlaylistSolidIcon}
            label={`В ${playlists.length} ${pluralRu(playlists.length, ['плейлисте', 'плейлистах', 'плейлистах'])}`}
            isInline
            onPress={onShowPlaylists}
          />
        ) : null}
      </View>
      <InnerStroke color={styles.edge.color} radius={RADIUS.lg} />
    </View>
  );
}

/**
 * The status gives both the label and the colour: 'rejected' is looked up as 'danger', and one
 * with no entry in STATUS_COLOR becomes 'warning'.
 */
function PitchingState({ pitching: { status, submittedAt } }: { pitching: PromoPitching }) {
  const styles = useThemedStyles();
  const palette = usePalette();
  // May come out empty, in which case the dot stands without a date.
  const day = formatDayMonth(submittedAt);

  return (
    <View style={styles.state}>
      <StatusDot
        label={getPitchingStatusLabel(status)}
        color={palette[STATUS_COLOR[status] ?? 'warning']}
      />
      {day ? (
        <AppText variant="composerChip" style={styles.day}>
          {day}
        </AppText>
      ) : null}
    </View>
  );
}

/**
 * The style edge isn't applied to a view; it only carries the theme's colour to the stroke. The
 * maxWidth of state holds it within the wrapping footer, so a long status and its day wrap inside
 * the card.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  card: {
    gap: SPACE.lg,
    padding: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: palette.framedFill,
  },
  edge: { color: palette.composerEdge },
  head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  texts: { flex: 1, gap: SPACE.xs },
  title: { color: palette.contentText },
  quiet: { color: palette.composerQuiet },
  footer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACE.md,
  },
  state: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: SPACE.sm,
    maxWidth: '100%',
  },
  day: { color: palette.composerFaint },
}));
