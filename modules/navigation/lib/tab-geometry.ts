export const TAB_HEIGHT = 58;
/** The see-through strip at the top of the dock, in which the bar's fog fades in. */
export const TAB_BAR_FADE_ROOM = 64;
export const TAB_PRESSED_OPACITY = 0.6;

const LONG_LABEL_LENGTH = 9;
const LONG_LABEL_WEIGHT = 1.16;

export const getTabWeight = (label: string): number =>
  label.length >= LONG_LABEL_LENGTH ? LONG_LABEL_WEIGHT : 1;

const sum = (weights: readonly number[]) => weights.reduce((total, weight) => total + weight, 0);

/** How far the centre of a tab lies from the left edge of a row shared by the labels' weights. */
export function getTabCenter(labels: readonly string[], index: number, width: number): number {
  const weights = labels.map(getTabWeight);
  const before = sum(weights.slice(0, index));
  return (width * (before + (weights[index] ?? 0) / 2)) / sum(weights);
}
