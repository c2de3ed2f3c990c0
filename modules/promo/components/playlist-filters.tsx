/*
 * Draws the strip of controls that narrows the list of playlists: a chip that clears the chosen
 * release, then tabs for the platforms. It holds no state; the current choice comes in as props
 * and each press goes back through a callback. When there is nothing to clear and nothing to
 * choose between, it draws nothing.
 */
import { StyleSheet } from 'react-native';

import {
  PLATFORM_LABELS,
  type PlaylistPlatform,
  withVersion,
} from '@/modules/promo/lib/promo-rules';
import type { PromoRelease } from '@/shared/api/generated/endpoints/promo/promo';
import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { ControlStrip } from '@/shared/ui/control-strip';
import { CircleXmarkSolidIcon } from '@/shared/ui/icons/circle-xmark-solid-icon';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { SegmentTab } from '@/shared/ui/segment-tab';

type PlaylistFiltersProps = {
  /** The one whose playlists are shown, if not all. */
  release: PromoRelease | undefined;
  /** Those that any playlist is on. */
  platforms: readonly PlaylistPlatform[];
  /**
   * Has to be 'all' or one of platforms; any other value would leave every tab unselected.
   */
  platform: PlaylistPlatform | 'all';
  onReleaseReset: () => void;
  onChoosePlatform: (platform: PlaylistPlatform | 'all') => void;
};

export function PlaylistFilters({
  release,
  platforms,
  platform,
  onReleaseReset,
  onChoosePlatform,
}: PlaylistFiltersProps) {
  // With a single platform its tab and "Все" would show the same list, so tabs begin at two
  // platforms, which give three tabs.
  const isPlatformOffered = platforms.length > 1;
  // A chosen release keeps the strip even with no platforms at all, since the chip is what clears
  // it from here.
  if (!release && !isPlatformOffered) return null;

  return (
    <ControlStrip
      accessibilityRole="tablist"
      style={styles.strip}
      contentContainerStyle={styles.controls}
    >
      {release ? (
        <QuietChip
          icon={CircleXmarkSolidIcon}
          label={withVersion(release.name, release.version)}
          isInline
          onPress={onReleaseReset}
          style={styles.release}
        />
      ) : null}
      {isPlatformOffered
        ? (['all', ...platforms] as const).map((option) => (
            <SegmentTab
              key={option}
              label={option === 'all' ? 'Все' : PLATFORM_LABELS[option]}
              isSelected={option === platform}
              onPress={() => onChoosePlatform(option)}
            />
          ))
        : null}
    </ControlStrip>
  );
}

/**
 * The negative margin of strip and the padding of controls use the same gutter and must change
 * together: the first widens the strip over the page's gutter, the second brings the first control
 * back in line with the page.
 */
const styles = StyleSheet.create({
  // The controls scroll to the edges of the screen.
  strip: { marginHorizontal: -PAGE_GUTTER },
  // However long the title is, the cross and the first platforms stay in view.
  release: { maxWidth: 200, marginRight: SPACE.xs },
  controls: { alignItems: 'center', gap: SPACE.xs, paddingHorizontal: PAGE_GUTTER },
});
