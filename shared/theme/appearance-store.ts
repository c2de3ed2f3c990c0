/*
 * Holds the chosen colour mode and accent, starting from what the device remembers or else from
 * dark and mint. Each setter changes the store first, so that subscribers redraw at once, and then
 * hands the value to storage.
 */
import { create } from 'zustand';

import { readStoredChoice, storeChoice } from '@/shared/lib/stored-choice';
import {
  ACCENT_NAMES,
  COLOR_MODES,
  type AccentName,
  type ColorMode,
} from '@/shared/theme/palettes';

const MODE_KEY = 'appearance.mode';
const ACCENT_KEY = 'appearance.accent';

type AppearanceStore = {
  mode: ColorMode;
  accent: AccentName;
  setMode: (mode: ColorMode) => void;
  setAccent: (accent: AccentName) => void;
};

export const useAppearanceStore = create<AppearanceStore>((set) => ({
  mode: readStoredChoice(MODE_KEY, COLOR_MODES, 'dark'),
  accent: readStoredChoice(ACCENT_KEY, ACCENT_NAMES, 'mint'),
  setMode: (mode) => {
    set({ mode });
    storeChoice(MODE_KEY, mode);
  },
  setAccent: (accent) => {
    set({ accent });
    storeChoice(ACCENT_KEY, accent);
  },
}));
