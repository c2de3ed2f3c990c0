import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

import { LARGE_CONTROL_HEIGHT, SPACE } from '@/shared/theme/tokens';

/**
 * How far above the keyboard the focused field must stay for the submit control to be seen as well.
 * The tracked boxes stand in one column.
 */
export function useSubmitKeyboardGap(baseGap: number) {
  const [fieldTops, setFieldTops] = useState<Record<string, number>>({});
  const [submitBottom, setSubmitBottom] = useState<number | null>(null);
  const [focusedField, setFocusedField] = useState<string | null>(null);
  const fieldTop = focusedField === null ? undefined : fieldTops[focusedField];

  return {
    keyboardGap:
      fieldTop === undefined || submitBottom === null
        ? baseGap
        : submitBottom - (fieldTop + LARGE_CONTROL_HEIGHT) + SPACE.xl,
    trackField: (name: string) => ({
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
        const top = nativeEvent.layout.y;
        setFieldTops((tops) => (tops[name] === top ? tops : { ...tops, [name]: top }));
      },
      onFocus: () => setFocusedField(name),
    }),
    trackSubmit: ({ nativeEvent }: LayoutChangeEvent) =>
      setSubmitBottom(nativeEvent.layout.y + nativeEvent.layout.height),
  };
}

export type SubmitKeyboardGap = ReturnType<typeof useSubmitKeyboardGap>;
