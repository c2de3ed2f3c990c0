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

const LIGHT_COLORS: readonly string[] = ['#FFCC00', '#F5F5F5'];

export const isLightIconColor = (color: string): boolean => LIGHT_COLORS.includes(color);

/** The colour of a mark that can be seen on it. */
export const getMarkColor = (color: string): string =>
  isLightIconColor(color) ? '#111111' : '#FFFFFF';
