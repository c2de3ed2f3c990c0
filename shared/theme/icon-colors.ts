/** The colours that landing pages offer for the icons of their buttons. */
export const ICON_COLOR_PRESETS = [
  '#FFCC00',
  '#0077FF',
  '#8B5CF6',
  '#FA243C',
  '#1DB954',
  '#FF0000',
  '#FF5500',
  '#F5F5F5',
] as const;

/** How much of each channel the eye sees. */
const CHANNEL_WEIGHTS = [0.299, 0.587, 0.114];
const LIGHT_FROM = 140;

/** For a colour of six hexadecimal digits after "#". */
export const isLightIconColor = (color: string): boolean =>
  CHANNEL_WEIGHTS.reduce(
    (sum, weight, index) => sum + weight * parseInt(color.slice(1 + index * 2, 3 + index * 2), 16),
    0,
  ) >= LIGHT_FROM;

/** The colour of a mark that can be seen on it. */
export const getMarkColor = (color: string): string =>
  isLightIconColor(color) ? '#111111' : '#FFFFFF';
