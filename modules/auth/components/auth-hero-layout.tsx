/*
 * Lays out a signed-out page in a scroll view, with the hero behind the content. The content and
 * bottom blocks report their heights after layout, `getHeroGeometry` turns these into the hero's
 * size and position and a spacer, and the page renders again with the result. Once the content is
 * measured, the hero's top also goes to `signInHeroTop` for use outside this component. The status
 * bar strip and the back button lie outside the scroll view, so they stay put while the page
 * moves.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AuthBackButton } from '@/modules/auth/components/auth-back-button';
import { AuthHeroScene } from '@/modules/auth/components/auth-hero-scene';
import { AuthTagline } from '@/modules/auth/components/auth-tagline';
import { AuthTitle } from '@/modules/auth/components/auth-title';
import { LegalText } from '@/modules/auth/components/legal-text';
import { getHeroGeometry } from '@/modules/auth/lib/hero-geometry';
import { signInHeroTop } from '@/modules/launch/lib/sign-in-hero-top';
import { usePalette } from '@/shared/theme/appearance';
import { CONTENT_REVEAL_MS } from '@/shared/theme/motion';
import { LARGE_CONTROL_HEIGHT, SCREEN_GUTTER, SPACE } from '@/shared/theme/tokens';
import { FONT_WEIGHT, interWeight, OPTICAL_SIZE } from '@/shared/theme/typography';
import { AppText } from '@/shared/ui/app-text';
import { BlurTargetScreen } from '@/shared/ui/blur-target';
import { GrainOverlay } from '@/shared/ui/grain-overlay';

/** Leaves room for one large control under the focused field. */
export const AUTH_KEYBOARD_GAP = SPACE.xxxl + LARGE_CONTROL_HEIGHT + SPACE.xl;

type AuthHeroLayoutProps = {
  title: string;
  subtitle?: string;
  /** The note above the title: the tagline unless given, null for none. */
  eyebrow?: ReactNode;
  children?: ReactNode;
  footer?: ReactNode;
  hasLegal?: boolean;
  /**
   * Affects only the hero's geometry; the heading and the content are rendered the same way.
   */
  isCompact?: boolean;
  /** A new key puts a new content block in place, which fades in. */
  contentKey?: string;
  /**
   * The distance kept between the focused field and the keyboard. A page with more or less under
   * its fields can replace the default.
   */
  keyboardGap?: number;
  /**
   * Without it there is no back button.
   */
  onBack?: () => void;
};

/** The frame of every signed-out page: the hero, the heading, the content and the footer. */
export function AuthHeroLayout({
  title,
  subtitle,
  eyebrow = <AuthTagline />,
  children,
  footer,
  hasLegal = true,
  isCompact = false,
  contentKey,
  keyboardGap = AUTH_KEYBOARD_GAP,
  onBack,
}: AuthHeroLayoutProps) {
  const palette = usePalette();
  const { width, height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  // Both heights are 0 until the first `onLayout`, so the first render works with provisional
  // geometry.
  const [contentHeight, setContentHeight] = useState(0);
  const [bottomBlockHeight, setBottomBlockHeight] = useState(0);
  // The legal text alone is enough for a bottom block. When the block goes away its last measured
  // height stays in state, so this flag, not the height, decides whether it counts.
  const hasBottomBlock = Boolean(footer) || hasLegal;
  // `onLayout` leaves margins out, so the block's top margin is added here. It must match
  // `marginTop` in `styles.bottomBlock`, or the geometry is off by the difference.
  const { heroHeight, heroTop, spacer } = getHeroGeometry({
    width,
    height,
    insets,
    isCompact,
    contentHeight,
    bottomHeight: hasBottomBlock ? SPACE.xxl + bottomBlockHeight : 0,
  });
  // A height of 0 means not measured yet. Passing on the hero's top before that would publish a
  // position computed for an empty page.
  const isLaidOut = contentHeight > 0;
  useEffect(() => {
    if (isLaidOut) signInHeroTop.set(heroTop);
  }, [isLaidOut, heroTop]);
  // The page and the status bar strip share this colour, so the strip covers scrolled content
  // without standing out.
  const backdrop = { backgroundColor: palette.canvas };

  // The hero is positioned absolutely and takes no space, so the spacer is what pushes the content
  // down. The title is keyed by width and mounts anew when the window's width changes. The content
  // fades in only if there is a `contentKey`.
  return (
    <BlurTargetScreen look="auth" style={[styles.page, backdrop]}>
      <KeyboardAwareScrollView
        bottomOffset={keyboardGap}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[
          styles.column,
          { paddingTop: insets.top, paddingBottom: insets.bottom + SPACE.xl },
        ]}
      >
        <View style={[styles.hero, { top: heroTop }]}>
          <AuthHeroScene width={width} height={heroHeight} />
        </View>
        <GrainOverlay />
        <View style={{ height: spacer }} />
        <Animated.View
          key={contentKey}
          entering={contentKey ? FadeIn.duration(CONTENT_REVEAL_MS) : undefined}
          onLayout={({ nativeEvent }) => setContentHeight(nativeEvent.layout.height)}
        >
          <View style={styles.heading}>
            {eyebrow}
            <View style={styles.titles}>
              <AuthTitle key={width} title={title} />
              {subtitle ? (
                <AppText variant="callout" tone="tertiary" style={styles.subtitle}>
                  {subtitle}
                </AppText>
              ) : null}
            </View>
          </View>
          {children}
        </Animated.View>
        <View style={styles.stretch} />
        {hasBottomBlock ? (
          <View
            style={styles.bottomBlock}
            onLayout={({ nativeEvent }) => setBottomBlockHeight(nativeEvent.layout.height)}
          >
            {footer}
            {hasLegal ? <LegalText align="center" /> : null}
          </View>
        ) : null}
      </KeyboardAwareScrollView>

      {/* What scrolls under the status bar stays unseen. */}
      <View style={[styles.statusBar, backdrop, { height: insets.top }]}>
        <View style={{ height }}>
          <GrainOverlay />
        </View>
      </View>
      {onBack ? (
        <View style={[styles.back, { top: insets.top + SPACE.sm }]}>
          <AuthBackButton onPress={onBack} />
        </View>
      ) : null}
    </BlurTargetScreen>
  );
}

/**
 * `flexGrow` on the column fills the window when the content is short, and `stretch` then takes
 * the spare height and moves the bottom block down. The hero lets touches through. `overflow:
 * 'hidden'` on the status bar clips its grain, which is laid out as high as the window.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  column: { flexGrow: 1, paddingHorizontal: SCREEN_GUTTER },
  hero: { position: 'absolute', left: 0, pointerEvents: 'none' },
  heading: { alignItems: 'flex-start', gap: SPACE.md, marginBottom: SPACE.xl },
  titles: { alignSelf: 'stretch', gap: SPACE.xs },
  subtitle: interWeight(FONT_WEIGHT.book, OPTICAL_SIZE.medium),
  stretch: { flexGrow: 1 },
  bottomBlock: { alignItems: 'center', gap: SPACE.lg, marginTop: SPACE.xxl },
  statusBar: { position: 'absolute', top: 0, right: 0, left: 0, overflow: 'hidden' },
  back: { position: 'absolute', left: SCREEN_GUTTER },
});
