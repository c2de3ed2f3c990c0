/*
 * Sets handwriting in the palette's colour, which callers can't override, while font scaling is
 * merely off by default.
 */
import type { ComponentProps } from 'react';

import { usePalette } from '@/shared/theme/appearance';
import { Handwriting } from '@/shared/ui/handwriting';

export function AuthHandwriting(props: Omit<ComponentProps<typeof Handwriting>, 'color'>) {
  const palette = usePalette();
  return <Handwriting allowFontScaling={false} {...props} color={palette.handwriting} />;
}
