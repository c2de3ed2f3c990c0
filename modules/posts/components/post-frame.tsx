/*
 * Wraps its children in a bordered area that is pressed and labelled as a whole. It adds no
 * padding, so a picture can reach the border and texts bring their own.
 */
import type { ReactNode } from 'react';
import { Pressable } from 'react-native';

import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS } from '@/shared/theme/tokens';

type PostFrameProps = {
  role: 'button' | 'link';
  label: string;
  onPress: () => void;
  children: ReactNode;
};

/** The thin frame around what a post quotes. */
export function PostFrame({ role, label, onPress, children }: PostFrameProps) {
  const styles = useThemedStyles();
  return (
    <Pressable
      role={role}
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => [styles.frame, pressed && styles.pressed]}
    >
      {children}
    </Pressable>
  );
}

/**
 * `overflow` cuts the children to the rounded corners: without it the picture of a `PagePreview`
 * would stick out square.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  frame: {
    borderWidth: 1,
    borderColor: palette.divider,
    borderRadius: RADIUS.md,
    overflow: 'hidden',
  },
  pressed: { backgroundColor: palette.neutralFillPressed },
}));
