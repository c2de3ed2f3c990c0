import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';

import { SPACE } from '@/shared/theme/tokens';
import { useEdgeFade } from '@/shared/ui/use-edge-fade';

/** How much of the window they may take: a refusal can name every track, and the page stays in reach. */
const MAX_SHARE = 0.25;

/** Notices over the buttons of an editor; what is too tall scrolls. */
export function NoticeStack({ children }: { children: ReactNode }) {
  const { height } = useWindowDimensions();
  const { fadingEdgeLength, setContentLength, setViewportLength, setScrollOffset } = useEdgeFade(
    SPACE.xl,
  );

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      fadingEdgeLength={fadingEdgeLength}
      onContentSizeChange={(_, contentHeight) => setContentLength(contentHeight)}
      onLayout={({ nativeEvent }) => setViewportLength(nativeEvent.layout.height)}
      onScroll={({ nativeEvent }) => setScrollOffset(nativeEvent.contentOffset.y)}
      scrollEventThrottle={16}
      style={[styles.scroller, { maxHeight: height * MAX_SHARE }]}
      contentContainerStyle={styles.notices}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  scroller: { flexGrow: 0 },
  notices: { gap: SPACE.md },
});
