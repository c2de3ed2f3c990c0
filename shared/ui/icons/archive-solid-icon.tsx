/*
 * Draws a box with a wide lid from one path; the lid's inside and the slot below are cut out.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function ArchiveSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M224 48H32a16 16 0 0 0-16 16v24a16 16 0 0 0 16 16v88a16 16 0 0 0 16 16h160a16 16 0 0 0 16-16v-88a16 16 0 0 0 16-16V64a16 16 0 0 0-16-16m-72 96h-48a8 8 0 0 1 0-16h48a8 8 0 0 1 0 16m72-56H32V64h192z" />;
}
