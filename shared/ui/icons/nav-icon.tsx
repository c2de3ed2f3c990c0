/*
 * Draws a navigation icon chosen by name: NavIcon looks the name up in DRAWINGS and passes size
 * and color on to the component found there.
 */
import { ChartBarAxisXSolidIcon } from '@/shared/ui/icons/chart-bar-axis-x-solid-icon';
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';
import { MessageSolidIcon } from '@/shared/ui/icons/message-solid-icon';
import { MusicAlbumSolidIcon } from '@/shared/ui/icons/music-album-solid-icon';

/**
 * Four squares of 80 units with 16-unit corners and a 16-unit gap: 40 to 120, then 136 to 216,
 * both ways.
 */
const TILES =
  'M120 56v48a16 16 0 0 1-16 16H56a16 16 0 0 1-16-16V56a16 16 0 0 1 16-16h48a16 16 0 0 1 16 16m80-16h-48a16 16 0 0 0-16 16v48a16 16 0 0 0 16 16h48a16 16 0 0 0 16-16V56a16 16 0 0 0-16-16m-96 96H56a16 16 0 0 0-16 16v48a16 16 0 0 0 16 16h48a16 16 0 0 0 16-16v-48a16 16 0 0 0-16-16m96 0h-48a16 16 0 0 0-16 16v48a16 16 0 0 0 16 16h48a16 16 0 0 0 16-16v-48a16 16 0 0 0-16-16';

function Tiles({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path={TILES} />;
}

const DRAWINGS = {
  releases: MusicAlbumSolidIcon,
  messenger: MessageSolidIcon,
  analytics: ChartBarAxisXSolidIcon,
  more: Tiles,
};

/**
 * Derived from the keys of DRAWINGS, so a new entry there extends the accepted names.
 */
export type NavIconName = keyof typeof DRAWINGS;

type NavIconProps = {
  name: NavIconName;
} & IconProps

export function NavIcon({ name, size, color }: NavIconProps) {
  // The capital letter matters: JSX would read a lowercase tag as an element name, not as this
  // variable.
  const Drawing = DRAWINGS[name];
  return <Drawing size={size} color={color} />;
}
