import { StyleSheet } from 'react-native';

import { useAppearance } from '@/shared/theme/appearance';
import { buildByAppearance, PALETTES, type Palette } from '@/shared/theme/palettes';

type StyleRules = Parameters<typeof StyleSheet.create>[0];

/**
 * Builds a module's six style sheets once, when the module loads, and returns the hook that picks
 * the one of the current appearance.
 *
 * A browser turns each sheet into rules of its own when it is registered, which is dear: hundreds of
 * modules would hold up the start. So a sheet is registered when it is first worn.
 */
export function createThemedStyles<Styles extends StyleRules>(
  build: (palette: Palette) => Styles & StyleRules,
): () => Readonly<Styles> {
  const sheets = buildByAppearance((mode, accent) => {
    const styles = build(PALETTES[mode][accent]);
    let sheet: Readonly<Styles> | undefined;
    return () => (sheet ??= StyleSheet.create<Styles>(styles));
  });

  return function useThemedStyles() {
    const { mode, accent } = useAppearance();
    return sheets[mode][accent]();
  };
}
