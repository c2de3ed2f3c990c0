/*
 * Draws a paperclip as one path inside the shared stroke icon, which receives the size and colour
 * chosen by the caller.
 */
import { Path } from 'react-native-svg';

import type { IconProps } from '@/shared/ui/icons/icon-props';
import { StrokeIcon } from '@/shared/ui/icons/stroke-icon';

export function PaperclipIcon({ size, color }: Pick<IconProps, 'size' | 'color'>) {
  return (
    <StrokeIcon size={size} color={color}>
      <Path d="M15.25 8.4 9.1 14.55a3.9 3.9 0 0 1-5.52-5.52l6.5-6.5a2.6 2.6 0 0 1 3.68 3.68l-6.2 6.2a1.3 1.3 0 0 1-1.84-1.84l5.5-5.5" />
    </StrokeIcon>
  );
}
