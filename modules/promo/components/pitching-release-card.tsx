/*
 * Draws a framed card with the release's cover on the left and its name with version, main artist
 * and release day on the right. Everything comes from the release passed in; the card keeps no
 * state and handles no presses.
 */
import { View } from 'react-native';

import { formatPromoReleaseDate, withVersion } from '@/modules/promo/lib/promo-rules';
import type { PromoRelease } from '@/shared/api/generated/endpoints/promo/promo';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FramedGroup } from '@/shared/ui/framed-group';
import { ReleaseCover } from '@/shared/ui/release-cover';

/** Shows which release is about to be sent. */
export function PitchingReleaseCard({ release }: { release: PromoRelease }) {
  const styles = useThemedStyles();
  // An empty result drops the whole line, so the word "выход" never stands without a day.
  const releaseDay = formatPromoReleaseDate(release.releaseDate);

  return (
    <FramedGroup>
      <View style={styles.card}>
        <ReleaseCover imageKey={release.imageKey} size={64} radius={RADIUS.sm} />
        <View style={styles.texts}>
          <AppText variant="contentName" numberOfLines={2} style={styles.title}>
            {withVersion(release.name, release.version)}
          </AppText>
          <AppText variant="composerChip" numberOfLines={1} style={styles.artist}>
            {release.mainArtist}
          </AppText>
          {releaseDay ? (
            <AppText variant="composerChip" style={styles.day}>
              {`выход ${releaseDay}`}
            </AppText>
          ) : null}
        </View>
      </View>
    </FramedGroup>
  );
}

/**
 * The text column takes the width left beside the 64-wide cover, so a long name wraps within the
 * card and is cut after its second line.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  card: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md, padding: SPACE.lg },
  texts: { flex: 1, gap: SPACE.xs },
  title: { color: palette.contentText },
  artist: { color: palette.composerQuiet },
  day: { color: palette.composerFaint },
}));
