/*
 * Keeps the captions of all banners mounted in one place and fades between them as the active
 * index changes. They are positioned absolutely and so give their parent no height; each reports
 * its own after layout, and the parent takes the greatest as its minimum. A switch therefore
 * changes opacity and who takes presses, but not the layout.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { TrailingLink } from '@/modules/showcase/components/trailing-link';
import { getBannerActionLabel } from '@/modules/showcase/lib/banner-actions';
import type { ShowcaseBanner } from '@/shared/api/generated/endpoints/showcase/showcase';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { CONTENT_REVEAL_MS } from '@/shared/theme/motion';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';

type BannerCaptionsProps = {
  banners: readonly ShowcaseBanner[];
  activeIndex: number;
  onAction: (banner: ShowcaseBanner) => void;
};

/**
 * The texts of the banners, one over another: what follows doesn't move when the next one is shown.
 * The pictures say the same to a screen reader.
 */
export function BannerCaptions({ banners, activeIndex, onAction }: BannerCaptionsProps) {
  // Kept by id and not by index, so a height stays with its banner when the order changes.
  const [heights, setHeights] = useState<Readonly<Record<string, number>>>({});
  // Heights of 60 and 84 give 84, whichever banner is active. One not measured yet counts as 0.
  const minHeight = Math.max(...banners.map(({ id }) => heights[id] ?? 0));

  // For a height that is already known the updater returns the same object, so React has no new
  // state to render.
  return (
    <View aria-hidden style={{ minHeight }}>
      {banners.map((banner, index) => (
        <BannerCaption
          key={banner.id}
          banner={banner}
          isActive={index === activeIndex}
          onAction={onAction}
          onMeasure={(height) =>
            setHeights((before) =>
              before[banner.id] === height ? before : { ...before, [banner.id]: height },
            )
          }
        />
      ))}
    </View>
  );
}

type BannerCaptionProps = {
  banner: ShowcaseBanner;
  isActive: boolean;
  onAction: (banner: ShowcaseBanner) => void;
  onMeasure: (height: number) => void;
};

function BannerCaption({ banner, isActive, onAction, onMeasure }: BannerCaptionProps) {
  const styles = useThemedStyles();
  // Starts at its final value, so the first active caption is there at once and doesn't fade in.
  const opacity = useSharedValue(isActive ? 1 : 0);
  const { title, subtitle } = banner;
  // Without a label the link is left out. The checks below are ternaries because `&&` would leave
  // an empty string in a `View`, where React Native allows no bare text.
  const action = getBannerActionLabel(banner);

  // At a switch the old caption and the new one both run this for the same time, one down and one
  // up, which makes the cross-fade.
  useEffect(() => {
    opacity.set(withTiming(isActive ? 1 : 0, { duration: CONTENT_REVEAL_MS }));
  }, [isActive, opacity]);

  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  // The caption has no `bottom`, so it measures its own content and not the height that its parent
  // was given. Its link takes no focus, since the parent hides all of this from screen readers.
  return (
    <Animated.View
      onLayout={({ nativeEvent }) => onMeasure(nativeEvent.layout.height)}
      style={[styles.caption, !isActive && styles.inactive, fade]}
    >
      {title ? (
        <AppText variant="contentPostTitle" numberOfLines={2} style={styles.title}>
          {title}
        </AppText>
      ) : null}
      {subtitle ? (
        <AppText variant="contentCardText" numberOfLines={2} style={styles.subtitle}>
          {subtitle}
        </AppText>
      ) : null}
      {action ? (
        <View style={styles.action}>
          <TrailingLink label={action} focusable={false} onPress={() => onAction(banner)} />
        </View>
      ) : null}
    </Animated.View>
  );
}

/**
 * Captions that are transparent still lie over the active one; without `inactive` a later one
 * would catch the presses meant for its link.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  caption: { position: 'absolute', top: 0, right: 0, left: 0, gap: SPACE.xs },
  inactive: { pointerEvents: 'none' },
  title: { color: palette.contentText },
  subtitle: { color: palette.contentMuted },
  action: { paddingTop: SPACE.xxs },
}));
