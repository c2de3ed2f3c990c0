import { StyleSheet } from 'react-native';

import { useAppearance } from '@/shared/theme/appearance';
import { buildByAppearance, PALETTES, type Palette } from '@/shared/theme/palettes';

/**
 * Builds a module's six style sheets once, when the module loads, and returns the hook that picks
 * the one of the current appearance.
 */
export function createThemedStyles<
  Styles extends StyleSheet.NamedStyles<Styles> | StyleSheet.NamedStyles<any>,
>(build: (palette: Palette) => Styles & StyleSheet.NamedStyles<any>): () => Styles {
  const sheets = buildByAppearance<Styles>((mode, accent) =>
    StyleSheet.create(build(PALETTES[mode][accent])),
  );

  return function useThemedStyles() {
    const { mode, accent } = useAppearance();
    return sheets[mode][accent];
  };
}
