/*
 * Draws the Telegram paper plane flying to the upper right; the last subpath is the triangular
 * face between the fold and the right wing.
 */
import { Glyph } from './glyph';
import type { IconProps } from './icon-props';

export function TelegramIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M228.88 26.19a9 9 0 0 0-9.16-1.57L17.06 103.93a14.22 14.22 0 0 0 2.43 27.21L72 141.45V200a15.92 15.92 0 0 0 10 14.83 15.91 15.91 0 0 0 17.51-3.73l25.32-26.26L165 220a15.88 15.88 0 0 0 10.51 4 16.3 16.3 0 0 0 5-.79 15.85 15.85 0 0 0 10.67-11.63L231.77 35a9 9 0 0 0-2.89-8.81M175.53 208l-82.68-72.5 119-85.29Z" />;
}
