/** People need longer to read what has appeared under their finger. */
const READING_MS = 600;
/** Two quick taps of one finger lie closer together, in points. */
const FINGER_REACH = 24;

type Press = {
  control: unknown;
  x: number;
  y: number;
  time: number;
  /** A box to tick: it and its neighbours stay where they are. */
  isTick?: boolean;
};

let last: Press | null = null;

/**
 * Whether a press may reach its control. A quick second tap that meets another one than the first
 * was meant for what stood there before.
 */
export function admitPress(press: Press, quickMs = READING_MS): boolean {
  const isStray =
    last !== null &&
    press.control !== last.control &&
    !(press.isTick && last.isTick) &&
    press.time - last.time < quickMs &&
    Math.hypot(press.x - last.x, press.y - last.y) < FINGER_REACH;
  // A third tap in a row is as stray as the second.
  last = isStray && last ? { ...press, control: last.control } : press;
  return !isStray;
}

/** The finger left the screen: what it opened appears only now. */
export function endPress(time: number): void {
  if (last) last = { ...last, time };
}

/** The touch became a scroll or a drag. */
export function forgetPress(): void {
  last = null;
}
