import { useRef } from 'react';

import type { OverlayTransition } from '@/shared/ui/use-overlay-transition';

/**
 * Runs what was chosen in a menu, while the menu already leaves. A second tap on the way out chooses
 * nothing.
 */
export function useMenuChoice({ dismiss }: OverlayTransition): (action: () => void) => void {
  const isChosen = useRef(false);

  return (action) => {
    if (isChosen.current) return;
    isChosen.current = true;
    dismiss();
    action();
  };
}
