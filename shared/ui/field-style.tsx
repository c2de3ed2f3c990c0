import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

import type { Palette } from '@/shared/theme/palettes';
import { RADIUS, SMALL_ICON, SPACE } from '@/shared/theme/tokens';
import { FONT_WEIGHT, interWeight, OPTICAL_SIZE } from '@/shared/theme/typography';
import { AppText } from '@/shared/ui/app-text';

export const FIELD_BORDER_WIDTH = 1.5;
export const FIELD_RADIUS = RADIUS.md;
/** Large fields are those of the signed-out screens. */
export const LARGE_FIELD_RADIUS = 14;
export const LARGE_FIELD_INSET = SPACE.lg;
export const FIELD_ICON_SIZE = SMALL_ICON.size;
export const FIELD_FOCUS_MS = 200;

/** A failed field shows the focus while it is being mended. */
export function getFieldEdgeColor(palette: Palette, isFocused: boolean, hasError: boolean): string {
  if (isFocused) return palette.fieldFocusBorder;
  return hasError ? palette.danger : palette.inputEdge;
}

/** The colours of the caret and the selection, as props of a `TextInput`. */
export const getCaretColors = (palette: Palette) => ({
  cursorColor: palette.accent,
  selectionColor: palette.accentTintBorder,
  selectionHandleColor: palette.accent,
});

type FieldEdgeProps = {
  color: string;
  isLarge?: boolean;
  radius?: number;
};

/** The last child of a field's box: its edge, over its content. */
export function FieldEdge({
  color,
  isLarge = false,
  radius = isLarge ? LARGE_FIELD_RADIUS : FIELD_RADIUS,
}: FieldEdgeProps) {
  return (
    <Animated.View
      style={[
        styles.edge,
        {
          borderColor: color,
          borderRadius: radius,
          transitionProperty: 'borderColor',
          transitionDuration: FIELD_FOCUS_MS,
        },
      ]}
    />
  );
}

type LargeFieldLabelProps = {
  id?: string;
  isActive: boolean;
  children: ReactNode;
};

export function LargeFieldLabel({ id, isActive, children }: LargeFieldLabelProps) {
  return (
    <AppText
      id={id}
      variant="footnote"
      tone={isActive ? 'primary' : 'secondary'}
      style={interWeight(FONT_WEIGHT.book, OPTICAL_SIZE.min)}
    >
      {children}
    </AppText>
  );
}

const styles = StyleSheet.create({
  edge: { ...StyleSheet.absoluteFill, borderWidth: FIELD_BORDER_WIDTH, pointerEvents: 'none' },
});
