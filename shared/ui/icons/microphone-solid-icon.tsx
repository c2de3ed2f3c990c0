/*
 * Draws a microphone capsule of radius 48 in a separate cradle whose inner radius is 64, leaving a
 * 16-unit gap.
 */
import { Glyph } from './glyph';
import type { IconProps } from './icon-props';

export function MicrophoneSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M80 128V64a48 48 0 0 1 96 0v64a48 48 0 0 1-96 0m128 0a8 8 0 0 0-16 0 64 64 0 0 1-128 0 8 8 0 0 0-16 0 80.11 80.11 0 0 0 72 79.6V240a8 8 0 0 0 16 0v-32.4a80.11 80.11 0 0 0 72-79.6" />;
}
