import { type RefObject, useEffect } from 'react';
import type { TextInputInstance } from 'react-native';

import { OVERLAY_ENTER_MS } from '@/shared/theme/motion';

/**
 * Gives the focus to a field that opens with its sheet, or from a menu that still closes. Android
 * opens the keyboard only for the window in front, and `autoFocus` asks before the field's window is.
 */
export function useLateFocus(
  input: RefObject<TextInputInstance | null>,
  { isWanted = true, delayMs = OVERLAY_ENTER_MS } = {},
): void {
  useEffect(() => {
    if (!isWanted) return;
    const timer = setTimeout(() => input.current?.focus(), delayMs);
    return () => clearTimeout(timer);
  }, [input, isWanted, delayMs]);
}
