import { useState } from 'react';
import { View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { FOCUS_RING } from '@/shared/theme/tokens';

type FocusRingProps = {
  /** The corner radius of the control that the ring surrounds. */
  radius: number;
  color?: string | null;
};

/** The outline of a focused control. The control must not clip its children. */
export function FocusRing({ radius, color }: FocusRingProps) {
  const palette = usePalette();
  const reach = -FOCUS_RING.offset;

  return (
    <View
      style={{
        position: 'absolute',
        top: reach,
        right: reach,
        bottom: reach,
        left: reach,
        borderWidth: FOCUS_RING.width,
        borderRadius: radius + FOCUS_RING.offset,
        borderColor: color ?? palette.accent,
        pointerEvents: 'none',
      }}
    />
  );
}

/** Whether a pressable holds the input focus; it takes `focusHandlers` as props. */
export function useFocusFlag() {
  const [isFocused, setIsFocused] = useState(false);
  return {
    isFocused,
    focusHandlers: { onFocus: () => setIsFocused(true), onBlur: () => setIsFocused(false) },
  };
}
