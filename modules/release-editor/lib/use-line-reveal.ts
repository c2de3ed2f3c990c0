import { useRef } from 'react';
import type { ViewInstance } from 'react-native';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';

import { SPACE } from '@/shared/theme/tokens';

/** For a line that opens while a longer one above it closes, and takes it off the screen. */
export function useLineReveal() {
  const page = useRef<KeyboardAwareScrollViewRef>(null);

  const revealLine = (line: ViewInstance) => {
    if (!page.current) return;
    const { top } = page.current.getBoundingClientRect();
    const offset = line.getBoundingClientRect().top - top;
    if (offset >= 0) return;
    page.current.scrollTo({ y: page.current.scrollTop + offset - SPACE.sm, animated: false });
  };

  return { page, revealLine };
}
