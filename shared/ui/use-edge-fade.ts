import { useRef, useState } from 'react';

const FADE_STEPS = 6;

/**
 * The length of the fade at the end of a scroller that has `remaining` left to scroll. It moves in
 * steps, so that a scroller is drawn again a few times during a whole scroll, not at every frame.
 */
export function getFadeLength(remaining: number, fadeWidth: number): number {
  // Measures are whole pixels, the scroll offset isn't: what is below half a pixel is the end.
  if (remaining < 0.5) return 0;
  const share = Math.min(remaining / fadeWidth, 1);
  return Math.round((Math.ceil(share * FADE_STEPS) / FADE_STEPS) * fadeWidth);
}

/** Works out a horizontal scroller's `fadingEdgeLength` from the measures that it reports. */
export function useEdgeFade(fadeWidth: number) {
  const measures = useRef({ contentWidth: 0, viewportWidth: 0, scrollOffset: 0 });
  const [end, setEnd] = useState(0);

  const report = (change: Partial<typeof measures.current>) => {
    const { contentWidth, viewportWidth, scrollOffset } = Object.assign(measures.current, change);
    if (fadeWidth === 0 || contentWidth === 0 || viewportWidth === 0) return;
    setEnd(getFadeLength(contentWidth - viewportWidth - scrollOffset, fadeWidth));
  };

  return {
    fadingEdgeLength: { start: 0, end },
    setContentWidth: (contentWidth: number) => report({ contentWidth }),
    setViewportWidth: (viewportWidth: number) => report({ viewportWidth }),
    setScrollOffset: (scrollOffset: number) => report({ scrollOffset }),
  };
}
