import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { SPACE } from '@/shared/theme/tokens';
import { BottomSheet, SHEET_CONTENT_INSET } from '@/shared/ui/bottom-sheet';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

const pickOne = <T,>(choices: readonly T[]): T | undefined =>
  choices[Math.floor(Math.random() * choices.length)];

type WholeListSheetProps = {
  title: string;
  /** Each opening says one of them. */
  remarks: readonly string[];
  onClose: () => void;
  /** The rows; a press that leads away dismisses the sheet. */
  children: (dismiss: () => void) => ReactNode;
};

/** All of what a strip shows the beginning of. */
export function WholeListSheet({ title, remarks, onClose, children }: WholeListSheetProps) {
  const transition = useOverlayTransition({ isVisible: true, onClose });
  const [remark] = useState(() => pickOne(remarks));

  return (
    <BottomSheet transition={transition} title={title} subtitle={remark}>
      <View style={styles.rows}>{children(transition.dismiss)}</View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  rows: { gap: SPACE.xs, paddingHorizontal: SHEET_CONTENT_INSET },
});
