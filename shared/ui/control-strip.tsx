/*
 * Scrolls a row of controls sideways and, if asked, brings one of them into view. `ControlStrip`
 * builds the shared props and picks one of three forms: a placeholder without children, a plain
 * scroller without `revealedIndex`, or `RevealingStrip`. The last one gathers the layouts of
 * controls and viewport in a ref and scrolls as soon as the wanted control and the width are both
 * known. The same events feed the fade at the edge.
 */
import { Children, isValidElement, useEffect, useRef, type ReactNode } from 'react';
import {
  ScrollView,
  StyleSheet,
  View,
  type LayoutRectangle,
  type Role,
  type ScrollViewInstance,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { COMPACT_CONTROL_HEIGHT, CONTENT_GUTTER } from '@/shared/theme/tokens';
import { getRevealOffset } from '@/shared/ui/reveal-offset';
import { scrollerRole } from '@/shared/ui/scroller-role';
import { SEGMENT_TAB_HEIGHT } from '@/shared/ui/segment-tab';
import { touchSlop } from '@/shared/ui/touch-slop';
import { useEdgeFade } from '@/shared/ui/use-edge-fade';

/**
 * Default for each side on its own: with `touchOverflow` of `{ top: 0 }` the bottom still gets
 * this much.
 */
const TOUCH_ROOM = touchSlop(COMPACT_CONTROL_HEIGHT);

type ControlStripProps = {
  /** Left out while they load: the strip keeps their place. */
  children?: ReactNode;
  accessibilityRole?: Role;
  accessibilityLabel?: string;
  /** Room above and below the controls in which they still take touches. */
  touchOverflow?: { top?: number; bottom?: number };
  /** The position of the control to keep in view, as a rule the selected tab. */
  revealedIndex?: number;
  /**
   * Handed to the offset calculation along with the control's place; a new value asks for another
   * reveal, just as a new index does.
   */
  revealInset?: number;
  /** The longest fade at the strip's end; needs `revealedIndex`. */
  fadeWidth?: number;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

/** A row of tabs or chips that scrolls sideways. */
export function ControlStrip({
  children,
  accessibilityRole,
  accessibilityLabel,
  touchOverflow,
  revealedIndex,
  revealInset = CONTENT_GUTTER,
  fadeWidth = 0,
  style,
  contentContainerStyle,
}: ControlStripProps) {
  // Padding makes the scroller taller so that touches land inside it, and the equal negative
  // margin takes the height back: with a top of 8, the controls stay where they would be with 0.
  const { top = TOUCH_ROOM, bottom = TOUCH_ROOM } = touchOverflow ?? {};
  const strip = {
    role: scrollerRole(accessibilityRole),
    'aria-label': accessibilityLabel,
    style: [styles.strip, { marginTop: -top, marginBottom: -bottom }, style],
    contentContainerStyle: [{ paddingTop: top, paddingBottom: bottom }, contentContainerStyle],
  };

  // Only undefined means loading. Null or an empty list goes on to a real scroller, which doesn't
  // hold the height of a tab.
  if (children === undefined) {
    return (
      <View style={strip.style}>
        <View style={strip.contentContainerStyle}>
          <View style={styles.place} />
        </View>
      </View>
    );
  }
  // Compared with undefined because 0 is a valid index, that of the first control.
  if (revealedIndex === undefined) {
    return (
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        {...strip}
      >
        {children}
      </ScrollView>
    );
  }
  return (
    <RevealingStrip
      {...strip}
      revealedIndex={revealedIndex}
      revealInset={revealInset}
      fadeWidth={fadeWidth}
    >
      {children}
    </RevealingStrip>
  );
}

type RevealingStripProps = {
  children: ReactNode;
  role?: Role;
  'aria-label'?: string;
  revealedIndex: number;
  revealInset: number;
  fadeWidth: number;
  style: StyleProp<ViewStyle>;
  contentContainerStyle: StyleProp<ViewStyle>;
};

/**
 * `revealedIndex` counts the children left by `Children.toArray`, which drops null, undefined and
 * booleans; a control that is conditionally absent therefore shifts the ones after it.
 */
function RevealingStrip({
  children,
  revealedIndex,
  revealInset,
  fadeWidth,
  ...strip
}: RevealingStripProps) {
  const { fadingEdgeLength, setContentLength, setViewportLength, setScrollOffset } =
    useEdgeFade(fadeWidth);
  const scroller = useRef<ScrollViewInstance>(null);
  // Kept in a ref because layouts and scrolling arrive often and needn't render the strip again.
  const measures = useRef({
    controls: [] as LayoutRectangle[],
    viewportWidth: 0,
    scrollOffset: 0,
    // One reveal for each selection and width, as soon as all is measured: the user's own scrolling
    // is left alone.
    isRevealPending: true,
  });

  const reveal = () => {
    const { controls, viewportWidth, scrollOffset } = measures.current;
    const control = controls[revealedIndex];
    // Returns with the reveal still pending, so the next layout event tries again.
    if (!scroller.current || !control || viewportWidth === 0) return;

    // Cleared even if the offset turns out null: a control that needs no scrolling counts as
    // revealed, and later layouts must not move the strip.
    measures.current.isRevealPending = false;
    const offset = getRevealOffset({
      control: { left: control.x, width: control.width },
      viewportWidth,
      scrollOffset,
      revealInset,
    });
    if (offset !== null) scroller.current.scrollTo({ x: offset, animated: true });
  };

  const revealWhenMeasured = () => {
    if (measures.current.isRevealPending) reveal();
  };

  // On mount there is usually no layout yet, so this only marks the reveal as pending and the
  // layout handlers finish it. On a later selection the measures exist and it scrolls at once.
  useEffect(() => {
    measures.current.isRevealPending = true;
    reveal();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- only another selection asks for another reveal
  }, [revealedIndex, revealInset]);

  return (
    <ScrollView
      ref={scroller}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      {...strip}
      fadingEdgeLength={fadeWidth > 0 ? fadingEdgeLength : undefined}
      onLayout={({ nativeEvent }) => {
        // A layout event with the same width must not ask for another reveal, or it would undo the
        // user's scrolling.
        if (measures.current.viewportWidth !== nativeEvent.layout.width) {
          measures.current.viewportWidth = nativeEvent.layout.width;
          measures.current.isRevealPending = true;
        }
        setViewportLength(nativeEvent.layout.width);
        revealWhenMeasured();
      }}
      onContentSizeChange={setContentLength}
      onScroll={({ nativeEvent }) => {
        // The ref serves the next reveal, which starts from where the user has scrolled to; the
        // setter serves the fade.
        measures.current.scrollOffset = nativeEvent.contentOffset.x;
        setScrollOffset(nativeEvent.contentOffset.x);
      }}
      scrollEventThrottle={16}
    >
      {Children.toArray(children).map((child, index) => (
        <View
          key={isValidElement(child) ? child.key : index}
          onLayout={({ nativeEvent }) => {
            // Each control has a wrapper of its own because its `x` is then relative to the
            // scrolled content, as the scroll offset is.
            measures.current.controls[index] = nativeEvent.layout;
            revealWhenMeasured();
          }}
        >
          {child}
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * Without `flexGrow: 0` a scroller would stretch in a column with spare height. `place` stands in
 * for a row of tabs while the children load, so the content below doesn't jump.
 */
const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  place: { height: SEGMENT_TAB_HEIGHT },
});
