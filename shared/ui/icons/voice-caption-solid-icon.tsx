/*
 * Draws a rounded panel holding five sound bars above one caption line. The bars differ in height
 * but share the centre y=110: the tallest runs from 67 to 153, the outer ones from 95 to 125.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function VoiceCaptionSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M214 44c12.2 0 22 9.8 22 22v124c0 12.2-9.8 22-22 22h-172c-12.2 0-22-9.8-22-22v-124c0-12.2 9.8-22 22-22zM169 76c0-5-4-9-9-9c-5 0-9 4-9 9v68c0 5 4 9 9 9c5 0 9-4 9-9zM105 84c0-5-4-9-9-9c-5 0-9 4-9 9v52c0 5 4 9 9 9c5 0 9-4 9-9zM137 96c0-5-4-9-9-9c-5 0-9 4-9 9v28c0 5 4 9 9 9c5 0 9-4 9-9zM73 104c0-5-4-9-9-9c-5 0-9 4-9 9v12c0 5 4 9 9 9c5 0 9-4 9-9zM201 104c0-5-4-9-9-9c-5 0-9 4-9 9v12c0 5 4 9 9 9c5 0 9-4 9-9zM184 171h-112c-5 0-9 4-9 9c0 5 4 9 9 9h112c5 0 9-4 9-9c0-5-4-9-9-9z" />;
}
