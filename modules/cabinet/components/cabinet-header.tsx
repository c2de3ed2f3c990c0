/*
 * Draws the header of a cabinet screen in one of two forms. A pushed screen gets a plain back
 * button, a one-line title and optional actions. Roots and sections get a large title that
 * measures its own width, shrinks, and takes a second line when even the smallest size would not
 * fit. Both forms add the top safe area to their height and share the same way back.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AccountActions } from '@/modules/cabinet/components/account-actions';
import { useGoBack } from '@/shared/navigation/use-go-back';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { CONTENT_GUTTER, SCREEN_HEADER_HEIGHT, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { IconButton } from '@/shared/ui/icon-button';
import { ArrowLeftSolidIcon } from '@/shared/ui/icons/arrow-left-solid-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { restOfRow } from '@/shared/ui/rest-of-row';
import { touchSlop } from '@/shared/ui/touch-slop';
import { getTextRoom, getWordRoom } from '@/shared/ui/whole-words';

/**
 * The radius is used by both the button's fill and its inner stroke, which have to match for the
 * edge to follow the corner.
 */
const BACK_SIZE = 38;
const BACK_RADIUS = 12;

/** How far a title shrinks before it gets a second line, and that one before it breaks a word. */
const SMALLEST_TITLE = 12.8;

export type CabinetHeaderProps = {
  title?: string;
  /** The first screen of a tab. */
  isRoot?: boolean;
  /**
   * A section has the large title of a root, but keeps a back button. With both flags set, the
   * root rules win.
   */
  isSection?: boolean;
  /**
   * Side padding of the large header; the pushed one has its own fixed paddings and ignores this.
   */
  gutter?: number;
  /**
   * On a section, undefined brings the account actions and null leaves the end empty. A root shows
   * the account actions whatever is given here.
   */
  actions?: ReactNode;
};

export function CabinetHeader({
  title = '',
  isRoot = false,
  isSection = false,
  gutter = CONTENT_GUTTER,
  actions,
}: CabinetHeaderProps) {
  const styles = useThemedStyles();
  const { top } = useSafeAreaInsets();
  const { fontScale } = useWindowDimensions();
  // Infinity until the first layout: no title is wider than that, so it starts on one line and
  // `room / leastRoom` is never computed from it.
  const [room, setRoom] = useState(Infinity);
  const goBack = useGoBack();
  // The inset is part of the minimum height because the padding lies inside it. The large header
  // overrides paddingTop later in its style list, so the order there matters.
  const height = { minHeight: SCREEN_HEADER_HEIGHT + top, paddingTop: top };

  if (!isRoot && !isSection) {
    return (
      <View style={[styles.pushedHeader, height]}>
        <IconButton
          size="compact"
          tone="header"
          icon={ArrowLeftSolidIcon}
          accessibilityLabel="Назад"
          onPress={goBack}
        />
        <AppText variant="screenTitle" role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </AppText>
        {actions ? <View style={styles.pushedActions}>{actions}</View> : null}
      </View>
    );
  }

  // What stands beside the title goes below it sooner than that it cuts a word.
  const leastRoom = getWordRoom(title, SMALLEST_TITLE);
  // For example, if the title takes 200 at its smallest size and the font scale is 1.3, it needs
  // 260 and wraps in a room of 240. Once wrapped, its font scale is capped by how often the
  // longest word fits: a room of 120 for a word of 100 allows 1.2, and the cap never falls below
  // 1.
  const isWrapped = getTextRoom(title, SMALLEST_TITLE) * fontScale > room;
  const end = isRoot || actions === undefined ? <AccountActions /> : actions;
  return (
    <View
      style={[styles.header, height, { paddingTop: top + SPACE.xs, paddingHorizontal: gutter }]}
    >
      {!isRoot && (
        <Pressable
          role="button"
          aria-label="Назад"
          hitSlop={touchSlop(BACK_SIZE)}
          onPress={goBack}
          style={({ pressed }) => [styles.back, pressed && styles.pressedBack]}
        >
          <ArrowLeftSolidIcon size={14} color={styles.backIcon.color} />
          <InnerStroke color={styles.backEdge.color} radius={BACK_RADIUS} />
        </Pressable>
      )}
      <AppText
        variant={isWrapped ? 'contentNameSmall' : 'rootTitle'}
        role="heading"
        numberOfLines={isWrapped ? 2 : 1}
        adjustsFontSizeToFit
        minimumFontScale={0.55}
        // The phone breaks a word sooner than that it shrinks a text of several lines.
        maxFontSizeMultiplier={isWrapped ? Math.max(1, room / leastRoom) : undefined}
        onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}
        style={[styles.rootTitle, restOfRow(leastRoom)]}
      >
        {title}
      </AppText>
      {end ? <View style={styles.end}>{end}</View> : null}
    </View>
  );
}

/**
 * The row may wrap, so the header can outgrow its minimum height when the end moves below the
 * title.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: SPACE.md,
    rowGap: SPACE.sm,
    paddingBottom: SPACE.xs,
  },
  pushedHeader: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.xs,
    paddingLeft: 2,
    paddingRight: CONTENT_GUTTER,
  },
  pushedActions: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  title: { flex: 1 },
  rootTitle: { color: palette.headingText },
  // At the right edge below the title too.
  end: { marginLeft: 'auto' },
  back: {
    width: BACK_SIZE,
    height: BACK_SIZE,
    marginRight: -2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BACK_RADIUS,
    backgroundColor: palette.framedFill,
  },
  pressedBack: { backgroundColor: palette.neutralFillPressed },
  backIcon: { color: palette.framedIcon },
  backEdge: { color: palette.framedEdge },
}));
