/*
 * Pins the given toolbar to the bottom of the screen and lets it ride up with the keyboard.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { KeyboardStickyView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { TEXT_FRAME_INSET } from '@/shared/ui/text-frame';

/** Holds the toolbar of the text over the keyboard, where it stands in the text's frame otherwise. */
export function KeyboardToolbar({ children }: { children: ReactNode }) {
  const styles = useThemedStyles();
  const { bottom } = useSafeAreaInsets();

  // The padding keeps the tools clear of the bottom inset, which an open keyboard already covers.
  // The opened offset lowers the bar by that same inset: with 34, the padding is 34 + SPACE.lg,
  // and 34 of it slips behind the keyboard.
  return (
    <KeyboardStickyView offset={{ closed: 0, opened: bottom }} style={styles.place}>
      <View style={[styles.bar, { paddingBottom: bottom + SPACE.lg }]}>{children}</View>
    </KeyboardStickyView>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  place: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  bar: {
    paddingTop: SPACE.lg,
    paddingHorizontal: PAGE_GUTTER + TEXT_FRAME_INSET,
    borderTopWidth: 1,
    borderTopColor: palette.divider,
    backgroundColor: palette.bottomFadeFill,
  },
}));
