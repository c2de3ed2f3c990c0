import type { ReactNode } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { PLOT_HEIGHT } from '@/modules/analytics/lib/chart-plot';

/** How far a finger moves sideways to drag, and up or down before the page has it instead. */
const DRAG_SLOP = 6;
const SCROLL_SLOP = 14;
/** A finger may rest on the chart: it means that place all the same. */
const LONGEST_TAP_MS = 10000;

type ChartTouchAreaProps = {
  label: string;
  /** Told where the finger is, from the left edge. */
  onTouch: (x: number) => void;
  onLayout: (event: LayoutChangeEvent) => void;
  children: ReactNode;
};

/**
 * Takes the touches of a chart in a page that scrolls up and down. The page is React Native's own
 * `ScrollView`: it lets go once a drag has begun here, and ends the drag when it scrolls first. One
 * of the gesture system would scroll on beneath the drag.
 */
export function ChartTouchArea({ label, onTouch, onLayout, children }: ChartTouchAreaProps) {
  const drag = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-DRAG_SLOP, DRAG_SLOP])
    .failOffsetY([-SCROLL_SLOP, SCROLL_SLOP])
    .onStart(({ x }) => onTouch(x))
    .onUpdate(({ x }) => onTouch(x));
  const tap = Gesture.Tap()
    .runOnJS(true)
    .maxDuration(LONGEST_TAP_MS)
    .onStart(({ x }) => onTouch(x));

  return (
    <GestureDetector gesture={Gesture.Exclusive(drag, tap)} touchAction="pan-y">
      <View
        accessible
        role="img"
        aria-label={label}
        collapsable={false}
        onLayout={onLayout}
        style={styles.area}
      >
        {children}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ area: { height: PLOT_HEIGHT } });
