/*
 * Sums up the promo overview in three figures and a note under them. All the figures are derived
 * from the releases on each render, so they change together with the overview and nothing has to
 * be kept in step.
 */
import { View } from 'react-native';

import { StatStrip } from '@/modules/promo/components/stat-strip';
import { formatDayMonth } from '@/modules/promo/lib/promo-rules';
import { joinMeta } from '@/modules/releases/lib/release-format';
import type { PromoOverview } from '@/shared/api/generated/endpoints/promo/promo';
import { formatCount } from '@/shared/lib/format-count';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';

export function PromoSummary({ overview }: { overview: PromoOverview }) {
  const styles = useThemedStyles();
  const { releases, playlistsUpdatedAt } = overview;
  // One entry for each playlist record of each release. Repeats aren't merged: a playlist listed
  // under two releases counts as 2, and its followers are added twice.
  const placements = releases.flatMap(({ playlists }) => playlists);
  // A missing follower count adds nothing: 1200, null and 300 make 1500.
  const followers = placements.reduce((sum, placement) => sum + (placement.followers ?? 0), 0);
  const updateDay = formatDayMonth(playlistsUpdatedAt);
  // Each part may be absent on its own: a zero sum drops the followers, an empty day drops the
  // update. With neither, the note isn't drawn.
  const note = joinMeta([
    followers > 0 ? `Подписчиков у этих плейлистов: ${formatCount(followers)}` : null,
    updateDay && `Плейлисты обновлены ${updateDay}`,
  ]);

  return (
    <View style={styles.summary}>
      <StatStrip
        items={[
          { label: 'Одобренные релизы', value: formatCount(releases.length) },
          {
            label: 'Отправлено на питчинг',
            value: formatCount(releases.filter(({ pitching }) => pitching).length),
          },
          { label: 'Плейлисты с вашими треками', value: formatCount(placements.length) },
        ]}
      />
      {note ? (
        <AppText variant="composerChip" style={styles.note}>
          {note}
        </AppText>
      ) : null}
    </View>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  summary: { gap: SPACE.md },
  note: { color: palette.composerFaint },
}));
