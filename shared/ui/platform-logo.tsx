import { getPlatformGlyphKey } from '@/shared/lib/platform-aliases';

import { CircleMusicNoteSolidIcon } from './icons/circle-music-note-solid-icon';
import { Glyph } from './icons/glyph';
import type { IconProps, IconView } from './icons/icon-props';
import { getPlatformGlyph } from './icons/platform-glyphs';

export const PLATFORM_LOGO_VIEWBOX_SIZE = 24;
export const PLATFORM_LOGO_SIZE = 18;

const VIEWBOX = `0 0 ${PLATFORM_LOGO_VIEWBOX_SIZE} ${PLATFORM_LOGO_VIEWBOX_SIZE}`;

interface PlatformLogoProps {
  glyphKey: string;
  color: string;
  size?: number;
}

export function PlatformLogo({ glyphKey, color, size = PLATFORM_LOGO_SIZE }: PlatformLogoProps) {
  const path = getPlatformGlyph(glyphKey);
  if (path === null) return null;
  return <Glyph size={size} color={color} path={path} viewBox={VIEWBOX} />;
}

const iconByKey = new Map<string, IconView>();

/** The same view for the same platform at every call, so that rows keep theirs between redraws. */
export function getPlatformIcon(name: string): IconView {
  const key = getPlatformGlyphKey(name);
  if (key === null) return CircleMusicNoteSolidIcon;

  let icon = iconByKey.get(key);
  if (!icon) {
    icon = function PlatformIcon({ size, color }: IconProps) {
      return <PlatformLogo glyphKey={key} size={size} color={color} />;
    };
    iconByKey.set(key, icon);
  }
  return icon;
}
