import type { ReactNode } from 'react';
import { Pressable, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AccountActions } from '@/modules/cabinet/components/account-actions';
import { useGoBack } from '@/modules/navigation/lib/use-go-back';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { CONTENT_GUTTER, SCREEN_HEADER_HEIGHT, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { IconButton } from '@/shared/ui/icon-button';
import { ArrowLeftSolidIcon } from '@/shared/ui/icons/arrow-left-solid-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { touchSlop } from '@/shared/ui/touch-slop';

const BACK_SIZE = 38;
const BACK_RADIUS = 12;

/** In a narrower window the account actions leave no line for a title longer than that. */
const ROOMY_WIDTH = 380;
const SHORT_TITLE = 16;

export type CabinetHeaderProps = {
  title?: string;
  /** The first screen of a tab. */
  isRoot?: boolean;
  isSection?: boolean;
  gutter?: number;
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
  const { width, fontScale } = useWindowDimensions();
  const goBack = useGoBack();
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

  const isWrapped = title.length > SHORT_TITLE && width / fontScale < ROOMY_WIDTH;
  return (
    <View style={[styles.header, height, { paddingHorizontal: gutter }]}>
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
        variant={isWrapped ? 'contentName' : 'rootTitle'}
        role="heading"
        numberOfLines={isWrapped ? 2 : 1}
        adjustsFontSizeToFit
        minimumFontScale={0.65}
        style={[styles.title, styles.rootTitle]}
      >
        {title}
      </AppText>
      {isRoot || actions === undefined ? <AccountActions /> : actions}
    </View>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  header: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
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
