/*
 * Draws the bell button with a badge for unread notifications. The badge is an ordinary view laid
 * over an SVG glyph, and a mask cuts a matching hole in the bell so that a ring of background
 * shows between them. The badge reports its width after layout, and that one state value moves
 * both the badge and the hole. Without unread notifications neither is drawn.
 */
import { useId, useState } from 'react';
import { Pressable, View } from 'react-native';
import Svg, { Defs, G, Mask, Path, Rect } from 'react-native-svg';

import { useUnreadNotificationsCount } from '@/modules/notifications/lib/use-unread-notifications-count';
import { formatBadgeCount } from '@/shared/lib/format-badge-count';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { ICON } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FocusRing, useFocusFlag } from '@/shared/ui/focus-ring';
import { COMPACT_ICON_BUTTON_SIZE } from '@/shared/ui/icon-button';
import { NUCLEO_VIEWBOX_SIZE } from '@/shared/ui/icons/icon-constants';
import { touchSlop } from '@/shared/ui/touch-slop';

/**
 * The SVG's view box equals its size in points, so the badge's layout numbers can be used in the
 * mask as they are.
 */
const BOX = COMPACT_ICON_BUTTON_SIZE;
/**
 * The badge grows evenly to both sides of this line: at a width of 14 it starts at 23, at 20 it
 * starts at 20.
 */
const BADGE_CENTER = 30;
const BADGE_TOP = 3;
const BADGE_HEIGHT = 14;
/** The ring of empty space between the badge and the strokes of the bell. */
const CUTOUT_MARGIN = 2;

/** Puts single digits into the middle of the round badge, where they look centred. */
const OPTICAL_OFFSETS: Record<string, { x: number; y: number }> = {
  '1': { x: 0, y: 0.25 },
  '3': { x: -0.33, y: 0 },
  '4': { x: -0.5, y: 0 },
  '5': { x: 0.25, y: 0 },
  '7': { x: -0.33, y: 0.33 },
  '8': { x: -0.17, y: 0 },
  '9': { x: -0.25, y: 0 },
};

export function NotificationsBell({ iconSize }: { iconSize: number }) {
  const styles = useThemedStyles();
  const openInTab = useOpenInTab();
  // The label reads out the full count, while the badge shows the formatted text and is hidden
  // from screen readers so that it isn't read twice.
  const count = useUnreadNotificationsCount();
  // Starts at the width of a single-digit badge, so that one is placed right from the first frame;
  // a longer text corrects it on layout.
  const [badgeWidth, setBadgeWidth] = useState(BADGE_HEIGHT);
  const { isFocused, focusHandlers } = useFocusFlag();
  // The id is unique for each bell, as several may be mounted at once and a shared id could pick
  // another one's mask. Colons are dropped because the id goes into a `url(#…)` reference.
  const maskId = `${useId().replaceAll(':', '')}-bell`;

  const hasUnread = count > 0;
  const badge = formatBadgeCount(count);
  // Digits without an entry, and texts of several characters, stay where the layout puts them.
  const offset = OPTICAL_OFFSETS[badge] ?? { x: 0, y: 0 };

  return (
    <Pressable
      role="button"
      aria-label={hasUnread ? `Уведомления, новых: ${count}` : 'Уведомления'}
      hitSlop={touchSlop(BOX)}
      onPress={() => openInTab('/notifications')}
      {...focusHandlers}
      style={({ pressed }) => [styles.button, pressed && styles.pressedButton]}
    >
      {({ pressed }) => (
        <>
          <BellGlyph
            size={iconSize}
            color={pressed ? styles.pressedIcon.color : styles.icon.color}
            cutoutWidth={hasUnread ? badgeWidth : null}
            maskId={maskId}
          />
          {hasUnread && (
            <View
              aria-hidden
              onLayout={({ nativeEvent }) => setBadgeWidth(nativeEvent.layout.width)}
              style={[
                styles.badge,
                badge.length === 1 && styles.roundBadge,
                { left: BADGE_CENTER - badgeWidth / 2 },
              ]}
            >
              <AppText
                variant="badgeCount"
                allowFontScaling={false}
                style={[
                  styles.badgeText,
                  { transform: [{ translateX: offset.x }, { translateY: offset.y }] },
                ]}
              >
                {badge}
              </AppText>
            </View>
          )}
          {isFocused && <FocusRing radius={BOX / 2} />}
        </>
      )}
    </Pressable>
  );
}

type BellGlyphProps = {
  size: number;
  color: string;
  /** The width of the badge that covers the bell, or null without one. */
  cutoutWidth: number | null;
  maskId: string;
};

/**
 * The mask sits on the outer group since its units follow the coordinates of the element it is
 * applied to; on the inner group the hole would be moved and scaled with the glyph. For a badge 14
 * wide the hole spans 21 to 39 across and 1 to 19 down, 2 more than the badge on each side.
 */
function BellGlyph({ size, color, cutoutWidth, maskId }: BellGlyphProps) {
  const inset = (BOX - size) / 2;
  // Scales the stroke width along with the paths, so the lines get thinner as the glyph gets
  // smaller.
  const scale = size / NUCLEO_VIEWBOX_SIZE;

  return (
    <Svg width={BOX} height={BOX} viewBox={`0 0 ${BOX} ${BOX}`}>
      {cutoutWidth !== null && (
        <Defs>
          <Mask id={maskId} maskUnits="userSpaceOnUse" x={0} y={0} width={BOX} height={BOX}>
            <Rect width={BOX} height={BOX} fill="white" />
            <Rect
              x={BADGE_CENTER - cutoutWidth / 2 - CUTOUT_MARGIN}
              y={BADGE_TOP - CUTOUT_MARGIN}
              width={cutoutWidth + CUTOUT_MARGIN * 2}
              height={BADGE_HEIGHT + CUTOUT_MARGIN * 2}
              rx={BADGE_HEIGHT / 2 + CUTOUT_MARGIN}
              fill="black"
            />
          </Mask>
        </Defs>
      )}
      <G mask={cutoutWidth === null ? undefined : `url(#${maskId})`}>
        <G
          transform={`translate(${inset} ${inset}) scale(${scale})`}
          fill="none"
          stroke={color}
          strokeWidth={ICON.strokeWidth}
          strokeLinecap="round"
          strokeLinejoin="round"
        >
          <Path d="M2.75 13.25h12.5c-.95-.9-1.5-2.1-1.5-3.45V7A4.75 4.75 0 0 0 4.25 7v2.8c0 1.35-.55 2.55-1.5 3.45Z" />
          <Path d="M7.25 15.9c.45.5 1.07.8 1.75.8s1.3-.3 1.75-.8" />
        </G>
      </G>
    </Svg>
  );
}

/**
 * A single digit drops the side padding and gets a fixed width equal to the height, which makes a
 * circle; 4 on each side would leave the digit just 6 of 14. The badge takes no pointer events, so
 * a press on it reaches the button.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  button: { width: BOX, height: BOX, borderRadius: BOX / 2 },
  pressedButton: { backgroundColor: palette.neutralFill },
  icon: { color: palette.headerIcon },
  pressedIcon: { color: palette.textPrimary },
  badge: {
    position: 'absolute',
    top: BADGE_TOP,
    minWidth: BADGE_HEIGHT,
    height: BADGE_HEIGHT,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BADGE_HEIGHT / 2,
    backgroundColor: palette.accent,
    pointerEvents: 'none',
  },
  roundBadge: { width: BADGE_HEIGHT, paddingHorizontal: 0 },
  badgeText: { textAlign: 'center', color: palette.accentLabel },
}));
