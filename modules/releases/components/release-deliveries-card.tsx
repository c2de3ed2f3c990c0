/*
 * Lists the platforms a release was sent to, grouped by day. Each day gets a heading with the
 * number of platforms and their names joined by commas below it.
 */
import { View } from 'react-native';

import { groupDeliveries } from '@/modules/releases/lib/delivery-days';
import type { PlatformDelivery } from '@/shared/api/generated/endpoints/release/release-records';
import { pluralizeRu } from '@/shared/lib/plural-ru';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FramedGroup } from '@/shared/ui/framed-group';

type ReleaseDeliveriesCardProps = { deliveries: readonly PlatformDelivery[] | null };

export function ReleaseDeliveriesCard({ deliveries }: ReleaseDeliveriesCardProps) {
  const styles = useThemedStyles();
  // A release without deliveries may come with null, which is treated as an empty list.
  const days = groupDeliveries(deliveries ?? []);
  // Hides the card together with its title when there is nothing to list.
  if (days.length === 0) return null;

  // The day is the key, so each group must have a different one. The three word forms go with 1, 2
  // and 5, as Russian counts need.
  return (
    <FramedGroup title="Отправлен на площадки">
      {days.map(({ day, platforms }) => (
        <View key={day} style={styles.group}>
          <View style={styles.head}>
            <AppText variant="dialogSubject" style={styles.day}>
              {day}
            </AppText>
            <AppText variant="contentMeta" style={styles.count}>
              {pluralizeRu(platforms.length, ['площадка', 'площадки', 'площадок'])}
            </AppText>
          </View>
          <AppText variant="dialogText" style={styles.platforms}>
            {platforms.join(', ')}
          </AppText>
        </View>
      ))}
    </FramedGroup>
  );
}

/**
 * The day takes the free width and so pushes the count to the right edge.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  group: { gap: SPACE.xs, padding: SPACE.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  day: { flex: 1, color: palette.contentBody },
  count: { color: palette.composerFaint },
  platforms: { color: palette.composerQuiet },
}));
