import { type ReactNode, useEffect, useEffectEvent } from 'react';

import type { SortPanePlace } from '@/modules/feed/lib/use-sort-panes';
import { Pane } from '@/modules/home/components/pane';

type SortPaneProps = Pick<SortPanePlace, 'isShown' | 'isSelected' | 'onSettled'> & {
  /** Its first load has ended, well or not. */
  isSettled: boolean;
  children: ReactNode;
};

/** The list of one order. It comes forward when it was chosen and has something to show. */
export function SortPane({ isShown, isSelected, isSettled, onSettled, children }: SortPaneProps) {
  const comeForward = useEffectEvent(onSettled);
  useEffect(() => {
    if (isSelected && isSettled) comeForward();
  }, [isSelected, isSettled]);

  return <Pane isShown={isShown}>{children}</Pane>;
}
