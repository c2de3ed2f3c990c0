/*
 * Shows banners as full-width pages of a horizontal pager, with progress lines and captions below.
 * useBannerTurns supplies the pager's props along with the active index and running state, and the
 * parts below read these, so picture, line and caption agree on the current banner. A press on a
 * picture and an action from the captions end in the same onAction callback.
 */
import { Pressable, ScrollView, useWindowDimensions, View } from 'react-native';

import { BannerCaptions } from '@/modules/showcase/components/banner-captions';
import { BannerProgress } from '@/modules/showcase/components/banner-progress';
import { getBannerActionLabel } from '@/modules/showcase/lib/banner-actions';
import { useBannerTurns } from '@/modules/showcase/lib/use-banner-turns';
import type { ShowcaseBanner } from '@/shared/api/generated/endpoints/showcase/showcase';
import { joinSentences } from '@/shared/lib/join-sentences';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { CoveringPicture } from '@/shared/ui/covering-picture';
import { OVERVIEW_GUTTER, OVERVIEW_PRESSED_OPACITY } from '@/shared/ui/overview-layout';

const ASPECT_RATIO = 16 / 9;

type ShowcaseBannersProps = {
  /** At least one. */
  banners: readonly ShowcaseBanner[];
  onAction: (banner: ShowcaseBanner) => void;
};

/** Wide pictures that take turns, each with its text below. */
export function ShowcaseBanners({ banners, onAction }: ShowcaseBannersProps) {
  const styles = useThemedStyles();
  // The window's width sets the size of a page and is also given to useBannerTurns, so both work
  // with the same page width.
  const { width } = useWindowDimensions();
  const { activeIndex, isRunning, pagerProps } = useBannerTurns({ count: banners.length, width });
  // Rounding gives a whole height: a width of 390 makes 219.375, which becomes 219. The pager and
  // each page share this size, so paging stops at whole banners.
  const size = { width, height: Math.round(width / ASPECT_RATIO) };

  // A lone banner gets no progress line, as there is no other to turn to.
  return (
    <View style={styles.banners}>
      <ScrollView
        {...pagerProps}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        style={size}
      >
        {banners.map((banner) => {
          // Without a label the banner has no action: it is then disabled and announced as a
          // picture instead of a button. With one, the label becomes the hint, while the title and
          // subtitle name the banner.
          const action = getBannerActionLabel(banner);
          return (
            <Pressable
              key={banner.id}
              role={action ? 'button' : 'img'}
              aria-label={joinSentences([banner.title, banner.subtitle])}
              accessibilityHint={action ?? undefined}
              disabled={!action}
              onPress={() => onAction(banner)}
              style={({ pressed }) => [styles.page, size, pressed && styles.pressed]}
            >
              <CoveringPicture imageKey={banner.imageUrl} size={width} fadeInMs={200} />
            </Pressable>
          );
        })}
      </ScrollView>
      <View style={styles.below}>
        {banners.length > 1 ? (
          <BannerProgress count={banners.length} activeIndex={activeIndex} isRunning={isRunning} />
        ) : null}
        <BannerCaptions banners={banners} activeIndex={activeIndex} onAction={onAction} />
      </View>
    </View>
  );
}

/**
 * The page's fill is seen behind the picture until that has faded in.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  banners: { gap: SPACE.md },
  page: { backgroundColor: palette.neutralFill },
  pressed: { opacity: OVERVIEW_PRESSED_OPACITY },
  below: { gap: SPACE.lg, paddingHorizontal: OVERVIEW_GUTTER },
}));
