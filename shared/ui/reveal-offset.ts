import { CONTENT_GUTTER } from '@/shared/theme/tokens';

type StripMeasures = {
  /** The control's place inside the scrolled row. */
  control: { left: number; width: number };
  viewportWidth: number;
  scrollOffset: number;
  /** The room kept free between the control and the strip's right edge. */
  revealInset: number;
};

/** Where a strip must scroll to show one of its controls whole; null when it does already. */
export function getRevealOffset({
  control,
  viewportWidth,
  scrollOffset,
  revealInset,
}: StripMeasures): number | null {
  const right = control.left + control.width;
  if (control.left < scrollOffset + CONTENT_GUTTER) {
    return Math.max(0, control.left - CONTENT_GUTTER);
  }
  if (right > scrollOffset + viewportWidth - revealInset) {
    return Math.max(0, right - viewportWidth + revealInset);
  }
  return null;
}
