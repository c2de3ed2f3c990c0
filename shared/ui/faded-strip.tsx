import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { useEdgeFade } from '@/shared/ui/use-edge-fade';

type FadedStripProps = {
  /** The longest fade at the right edge. */
  fadeWidth: number;
  /** Where the strip comes to rest; a fling goes no further than to the next one. */
  snapToOffsets?: number[];
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A row of cards that scrolls sideways and fades out while there is more to come. */
export function FadedStrip({
  fadeWidth,
  snapToOffsets,
  style,
  contentContainerStyle,
  children,
}: FadedStripProps) {
  const { fadingEdgeLength, setContentLength, setViewportLength, setScrollOffset } =
    useEdgeFade(fadeWidth);
  const isSnapping = snapToOffsets !== undefined;

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      fadingEdgeLength={fadingEdgeLength}
      snapToOffsets={snapToOffsets}
      decelerationRate={isSnapping ? 'fast' : 'normal'}
      disableIntervalMomentum={isSnapping}
      onContentSizeChange={setContentLength}
      onLayout={({ nativeEvent }) => setViewportLength(nativeEvent.layout.width)}
      onScroll={({ nativeEvent }) => setScrollOffset(nativeEvent.contentOffset.x)}
      scrollEventThrottle={16}
      style={[styles.strip, style]}
      contentContainerStyle={contentContainerStyle}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
});
