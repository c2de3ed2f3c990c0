import { type ReactNode, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { KeyboardStickyView, useKeyboardState } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePalette } from '@/shared/theme/appearance';
import { gradient } from '@/shared/theme/gradient';
import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';

type EditorDockProps = {
  /** Its height while the keyboard is hidden. */
  onMeasure: (height: number) => void;
  /** Drawn beneath the fade; it positions itself. */
  backdrop?: ReactNode;
  children: ReactNode;
};

/**
 * Holds the buttons of an editor over the end of its page, or over the keyboard. What isn't one of
 * its controls lets touches through.
 */
export function EditorDock({ onMeasure, backdrop, children }: EditorDockProps) {
  const palette = usePalette();
  const { bottom } = useSafeAreaInsets();
  const isKeyboardVisible = useKeyboardState(({ isVisible }) => isVisible);
  const content = useRef<ViewInstance>(null);

  // A notice that came while the keyboard was open stays, and nothing is laid out anew for it.
  const measure = useEffectEvent(() => {
    if (content.current) onMeasure(content.current.getBoundingClientRect().height);
  });
  useLayoutEffect(() => {
    if (!isKeyboardVisible) measure();
  }, [isKeyboardVisible]);

  return (
    <KeyboardStickyView offset={{ closed: 0, opened: bottom }} style={styles.dock}>
      <View
        ref={content}
        onLayout={({ nativeEvent }) => {
          if (!isKeyboardVisible) onMeasure(nativeEvent.layout.height);
        }}
        style={[styles.content, { paddingBottom: bottom + SPACE.md }]}
      >
        {backdrop}
        <View style={[styles.edge, gradient(palette.bottomFadeEdge)]} />
        <View style={[styles.fill, { backgroundColor: palette.bottomFadeFill }]} />
        {children}
      </View>
    </KeyboardStickyView>
  );
}

const EDGE_HEIGHT = SPACE.xxxl;

const styles = StyleSheet.create({
  dock: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'box-none' },
  content: {
    gap: SPACE.md,
    paddingTop: EDGE_HEIGHT,
    paddingHorizontal: PAGE_GUTTER,
    pointerEvents: 'box-none',
  },
  edge: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: EDGE_HEIGHT,
    pointerEvents: 'none',
  },
  fill: { ...StyleSheet.absoluteFill, top: EDGE_HEIGHT, pointerEvents: 'none' },
});
