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

/** Works out a scroller's `fadingEdgeLength` from the measures that it reports. */
export function useEdgeFade(fadeWidth: number) {
  const measures = useRef({ contentLength: 0, viewportLength: 0, scrollOffset: 0 });
  const [end, setEnd] = useState(0);

  const report = (change: Partial<typeof measures.current>) => {
    const { contentLength, viewportLength, scrollOffset } = Object.assign(measures.current, change);
    if (fadeWidth === 0 || contentLength === 0 || viewportLength === 0) return;
    setEnd(getFadeLength(contentLength - viewportLength - scrollOffset, fadeWidth));
  };

  return {
    fadingEdgeLength: { start: 0, end },
    setContentLength: (contentLength: number) => report({ contentLength }),
    setViewportLength: (viewportLength: number) => report({ viewportLength }),
    setScrollOffset: (scrollOffset: number) => report({ scrollOffset }),
  };
}
