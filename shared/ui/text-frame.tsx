import type { ReactNode, RefObject } from 'react';
import { Pressable, StyleSheet, type TextInputInstance } from 'react-native';

import { useBlurWithKeyboard } from '@/shared/lib/use-blur-with-keyboard';
import { usePalette } from '@/shared/theme/appearance';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { FIELD_BORDER_WIDTH, getFieldEdgeColor } from '@/shared/ui/field-style';
import { INNER_STROKE_WIDTH, InnerStroke } from '@/shared/ui/inner-stroke';

/** Between the edge of the frame and what it holds. */
export const TEXT_FRAME_INSET = SPACE.lg + INNER_STROKE_WIDTH;

type TextFrameProps = {
  input: RefObject<TextInputInstance | null>;
  isFocused: boolean;
  isDisabled: boolean;
  minHeight?: number;
  children: ReactNode;
};

/** The frame around a long text and what belongs to it. A press anywhere leads into the text. */
export function TextFrame({ input, isFocused, isDisabled, minHeight, children }: TextFrameProps) {
  const palette = usePalette();
  useBlurWithKeyboard(isFocused);

  return (
    <Pressable
      // Only the text itself is read out and reached by the keyboard.
      accessible={false}
      tabIndex={-1}
      disabled={isDisabled}
      onPress={() => input.current?.focus()}
      style={[styles.frame, { minHeight, backgroundColor: palette.framedFill }]}
    >
      {children}
      <InnerStroke
        color={isFocused ? getFieldEdgeColor(palette, true, false) : palette.composerEdge}
        width={isFocused ? FIELD_BORDER_WIDTH : INNER_STROKE_WIDTH}
        radius={RADIUS.md}
      />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  frame: { gap: SPACE.md, padding: TEXT_FRAME_INSET, borderRadius: RADIUS.md },
});
