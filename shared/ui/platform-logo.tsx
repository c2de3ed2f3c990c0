/*
 * Turns a platform's name into an icon component. The name is first reduced to a glyph key, and
 * one component per key is created on demand and kept for later calls.
 */
import { getPlatformGlyphKey } from '@/shared/lib/platform-aliases';
import { CircleMusicNoteSolidIcon } from '@/shared/ui/icons/circle-music-note-solid-icon';
import { Glyph } from '@/shared/ui/icons/glyph';
import type { IconProps, IconView } from '@/shared/ui/icons/icon-props';
import { getPlatformGlyph } from '@/shared/ui/icons/platform-glyphs';

export const PLATFORM_LOGO_VIEWBOX_SIZE = 24;
export const PLATFORM_LOGO_SIZE = 18;

const VIEWBOX = `0 0 ${PLATFORM_LOGO_VIEWBOX_SIZE} ${PLATFORM_LOGO_VIEWBOX_SIZE}`;

type PlatformLogoProps = {
  glyphKey: string;
  color: string;
  size?: number;
};

export function PlatformLogo({ glyphKey, color, size = PLATFORM_LOGO_SIZE }: PlatformLogoProps) {
  const path = getPlatformGlyph(glyphKey);
  // A key without a glyph draws nothing here; the note icon is a fallback for names without a key.
  if (path === null) return null;
  return <Glyph size={size} color={color} path={path} viewBox={VIEWBOX} />;
}

/**
 * Lives as long as the module. React remounts an element whose component type changes, which a
 * fresh function at each call would cause.
 */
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
