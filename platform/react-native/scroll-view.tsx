import { cloneElement, type ComponentProps } from 'react';
import type { ViewStyle } from 'react-native';
import BrowserScrollView from 'react-native-web/dist/exports/ScrollView/index';
import StyleSheet from 'react-native-web/dist/exports/StyleSheet/index';
import View from 'react-native-web/dist/exports/View/index';

import { useDragEvents } from '@/platform/react-native/drag-events';

type ScrollViewProps = ComponentProps<typeof BrowserScrollView>;

/** Fades the content out towards the edges by the given lengths. */
function getFade({ fadingEdgeLength, horizontal }: ScrollViewProps): object | null {
  if (!fadingEdgeLength) return null;
  const { start, end } =
    typeof fadingEdgeLength === 'number'
      ? { start: fadingEdgeLength, end: fadingEdgeLength }
      : fadingEdgeLength;
  const direction = horizontal ? 'to right' : 'to bottom';
  return {
    maskImage: `linear-gradient(${direction}, transparent, #000 ${start}px calc(100% - ${end}px), transparent)`,
  };
}

const LAYOUT_STYLES = [
  'margin',
  'marginHorizontal',
  'marginVertical',
  'marginTop',
  'marginRight',
  'marginBottom',
  'marginLeft',
  'flex',
  'flexGrow',
  'flexShrink',
  'flexBasis',
  'alignSelf',
  'width',
  'minWidth',
  'maxWidth',
  'height',
  'minHeight',
  'maxHeight',
  'position',
  'top',
  'right',
  'bottom',
  'left',
  'transform',
];

/** The place of the scroll view goes to the refresh control around it, the look stays with it. */
function splitStyle(style: ScrollViewProps['style']) {
  const entries = Object.entries(StyleSheet.flatten(style) ?? {});
  const isLayout = ([name]: [string, unknown]) => LAYOUT_STYLES.includes(name);
  return {
    place: Object.fromEntries(entries.filter(isLayout)) as ViewStyle,
    look: Object.fromEntries(entries.filter((entry) => !isLayout(entry))) as ViewStyle,
  };
}

/** The browser's `ScrollView` with the phone's fading edges, rest offsets, drag events and refresh control. */
export default function ScrollView({
  refreshControl,
  snapToOffsets,
  // The browser's own view would take all touches with it, and give none to the page around.
  scrollEnabled = true,
  style,
  children,
  ...props
}: ScrollViewProps) {
  const { place, look } = refreshControl ? splitStyle(style) : { look: style };

  const ref = useDragEvents(props);

  const scrollView = (
    <BrowserScrollView
      {...props}
      ref={ref}
      style={[
        getFade(props),
        snapToOffsets && styles[props.horizontal ? 'snappingRow' : 'snappingColumn'],
        refreshControl && styles.refreshable,
        !scrollEnabled && styles.still,
        look,
      ]}
    >
      {children}
      {snapToOffsets?.map((offset) => (
        <View
          key={offset}
          style={[styles.restOffset, props.horizontal ? { left: offset } : { top: offset }]}
        />
      ))}
    </BrowserScrollView>
  );

  return refreshControl
    ? cloneElement(refreshControl, { style: [styles.refreshable, place] }, scrollView)
    : scrollView;
}

const styles = StyleSheet.create({
  // The pull at the top is the refresh control's, not the browser's own.
  refreshable: { flexGrow: 1, flexShrink: 1, overscrollBehaviorY: 'contain' } as ViewStyle,
  // Code can scroll it all the same.
  still: { overflowX: 'hidden', overflowY: 'hidden' } as ViewStyle,
  snappingRow: { scrollSnapType: 'x mandatory' } as ViewStyle,
  snappingColumn: { scrollSnapType: 'y mandatory' } as ViewStyle,
  restOffset: {
    position: 'absolute',
    width: 1,
    height: 1,
    pointerEvents: 'none',
    scrollSnapAlign: 'start',
    scrollSnapStop: 'always',
  } as ViewStyle,
});
