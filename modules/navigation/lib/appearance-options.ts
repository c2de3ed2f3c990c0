/*
 * Holds the colour modes and the accents offered for choice, as fixed lists that pair a stored
 * value with the label to show.
 */
import type { AccentName, ColorMode } from '@/shared/theme/palettes';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { MoonSolidIcon } from '@/shared/ui/icons/moon-solid-icon';
import { SunSolidIcon } from '@/shared/ui/icons/sun-solid-icon';

export const COLOR_MODE_OPTIONS: readonly { mode: ColorMode; label: string; icon: IconView }[] = [
  { mode: 'dark', label: 'Тёмный', icon: MoonSolidIcon },
  { mode: 'light', label: 'Светлый', icon: SunSolidIcon },
];

/**
 * The type limits the values to accents the palettes know; labels can change without touching a
 * stored choice.
 */
export const ACCENT_OPTIONS: readonly { accent: AccentName; label: string }[] = [
  { accent: 'mint', label: 'Dorudi' },
  { accent: 'brown', label: 'Капучино' },
  { accent: 'coral', label: 'Коралловая' },
];
