import { createContext, use, type ReactNode } from 'react';

import { useAppearanceStore } from '@/shared/theme/appearance-store';
import { PALETTES, type AccentName, type ColorMode, type Palette } from '@/shared/theme/palettes';

const ForcedMode = createContext<ColorMode | null>(null);

type ForcedColorModeProps = {
  mode: ColorMode;
  children: ReactNode;
};

/** Draws what it wraps in one mode, whatever the user chose; the accent stays the user's. */
export function ForcedColorMode({ mode, children }: ForcedColorModeProps) {
  return <ForcedMode value={mode}>{children}</ForcedMode>;
}

export function useAppearance(): { mode: ColorMode; accent: AccentName } {
  const forcedMode = use(ForcedMode);
  const mode = useAppearanceStore((state) => state.mode);
  const accent = useAppearanceStore((state) => state.accent);
  return { mode: forcedMode ?? mode, accent };
}

export function usePalette(): Palette {
  const { mode, accent } = useAppearance();
  return PALETTES[mode][accent];
}

/** The user's palette for code that runs outside drawing. */
export function getCurrentPalette(): Palette {
  const { mode, accent } = useAppearanceStore.getState();
  return PALETTES[mode][accent];
}
