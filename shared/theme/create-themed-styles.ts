import { StyleSheet } from 'react-native';

import { useAppearance } from '@/shared/theme/appearance';
import { buildByAppearance, PALETTES, type Palette } from '@/shared/theme/palettes';

/**
 * Builds a module's six style sheets once, when the module loads, and returns the hook that picks
 * the one of the current appearance.
 *
 * A browser turns each sheet into rules of its own when it is registered, which is dear: hundreds of
 * modules would hold up the start. So a sheet is registered when it is first worn.
 */
export function createThemedStyles<
  Styles extends StyleSheet.NamedStyles<Styles> | StyleSheet.NamedStyles<any>,
>(build: (palette: Palette) => Styles & StyleSheet.NamedStyles<any>): () => Styles {
  const sheets = buildByAppearance((mode, accent) => {
    const styles = build(PALETTES[mode][accent]);
    let sheet: Styles | undefined;
    return () => (sheet ??= StyleSheet.create<Styles>(styles));
  });

  return function useThemedStyles() {
    const { mode, accent } = useAppearance();
    return sheets[mode][accent]();
  };
}
