const BAND_COUNT = 18;
/** With it the blur is at its full strength well before the end. */
const FULL_FROM = 10.909090909090907;
const CURVE = 1.5;

type BlurBand = { top: number; height: number; opacity: number };

/** Bands that blur a strip more and more towards its lower end. One covers all that is fully blurred. */
export function getBlurBands(height: number): BlurBand[] {
  const getTop = (index: number) => Math.round((index * height) / BAND_COUNT);
  const getOpacity = (index: number) => Math.min(1, (index + 1) / FULL_FROM) ** CURVE;
  const bands = Array.from({ length: BAND_COUNT }, (_, index) => ({
    top: getTop(index),
    height: getTop(index + 1) - getTop(index),
    opacity: getOpacity(index),
  }));
  const full = bands.findIndex(({ opacity }) => opacity === 1);
  const { top } = bands[full]!;
  return [...bands.slice(0, full), { top, height: Math.round(height) - top, opacity: 1 }];
}
