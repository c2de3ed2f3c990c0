import type { Palette } from '@/shared/theme/palettes';

/** The palette roles that hold a text, so that a control can keep its colours as a table of names. */
export type ColorRole = {
  [Role in keyof Palette]: Palette[Role] extends string ? Role : never;
}[keyof Palette];
