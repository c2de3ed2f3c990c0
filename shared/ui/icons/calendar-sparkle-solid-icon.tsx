/*
 * Draws a calendar page like that of `CalendarSolidIcon` with a four-pointed star cut out of the
 * solid part. The star turns against the outer edge, which keeps it open under the nonzero fill
 * rule.
 */
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps } from '@/shared/ui/icons/icon-props';

export function CalendarSparkleSolidIcon({ size, color }: IconProps) {
  return <Glyph size={size} color={color} path="M208 32c8.8 0 16 7.2 16 16v160c0 8.8-7.2 16-16 16h-160c-8.8 0-16-7.2-16-16v-160c0-8.8 7.2-16 16-16h24v-8c0-4.4 3.6-8 8-8c4.4 0 8 3.6 8 8v8h80v-8c0-4.4 3.6-8 8-8c4.4 0 8 3.6 8 8v8zM208 80v-32h-24v8c0 4.4-3.6 8-8 8c-4.4 0-8-3.6-8-8v-8h-80v8c0 4.4-3.6 8-8 8c-4.4 0-8-3.6-8-8v-8h-24v32zM134.1 100.7c-.6-2.2-2.4-4-4.6-4.5c-3.3-.8-6.7 1.2-7.6 4.5q-8.2 33-41.2 41.2c-2.2 .6-4 2.4-4.5 4.6c-.8 3.3 1.2 6.7 4.5 7.6q33 8.2 41.2 41.2c.6 2.2 2.4 4 4.6 4.5c3.3 .8 6.7-1.2 7.6-4.5q8.2-33 41.2-41.2c2.2-.6 4-2.4 4.5-4.6c.8-3.3-1.2-6.7-4.5-7.6q-33-8.2-41.2-41.2z" />;
}
