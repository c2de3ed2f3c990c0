import type { ReactNode } from 'react';

import { BottomSheet } from '@/shared/ui/bottom-sheet';
import { OptionList } from '@/shared/ui/option-list';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

export type SheetOption<Value extends string | number = string | number> = {
  value: Value;
  label: string;
};

type OptionSheetProps<Value extends string | number> = {
  title?: string;
  options: readonly SheetOption<Value>[];
  /** The current choice, null for none yet; without it the sheet is a menu of actions. */
  selectedValue?: Value | null;
  isVisible: boolean;
  /** Also called for the chosen option. The sheet stays open until its owner closes it. */
  onSelect: (value: Value) => void;
  onClose: () => void;
  renderLeading?: (value: Value) => ReactNode;
};

export function OptionSheet<Value extends string | number>({
  title,
  isVisible,
  onClose,
  ...choice
}: OptionSheetProps<Value>) {
  const transition = useOverlayTransition({ isVisible, onClose });

  return (
    <BottomSheet
      isMenu
      transition={transition}
      title={title}
      renderScroller={(scroller) => <OptionList {...choice} scroller={scroller} />}
    />
  );
}
