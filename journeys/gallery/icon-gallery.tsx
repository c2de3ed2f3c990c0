/// <reference types="expo/types/metro-require" />
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GalleryGroup } from '@/journeys/gallery/gallery-group';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CountryFlag } from '@/shared/ui/country-flag';
import { FLAG_XML } from '@/shared/ui/icons/country-flags';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { NavIcon, type NavIconName } from '@/shared/ui/icons/nav-icon';
import { PLATFORM_GLYPHS } from '@/shared/ui/icons/platform-glyphs';
import { PlatformLogo } from '@/shared/ui/platform-logo';

// Every icon module there is, so that a new icon shows up here by itself.
const modules = require.context(
  '../../../shared/ui/icons',
  false,
  /\/(?!nav-|stroke-)[\w-]+-icon\.tsx$/,
);

/**
 * The pattern takes `./link-solid-icon.tsx` but skips names that start with `nav-` or `stroke-`.
 * One module may export several icons, hence the flat list of name and component pairs; exports
 * whose names don't end in `Icon` are dropped. The name also serves as the React key, so two
 * modules can't export the same one.
 */
const ICONS = modules
  .keys()
  .flatMap((key) => Object.entries(modules<Record<string, IconView>>(key)))
  .filter(([name]) => name.endsWith('Icon'));

/**
 * Listed by hand, because `NavIcon` is a single component that picks its drawing by name. The type
 * refuses an unknown name but doesn't notice a missing one, so a new navigation icon has to be
 * added here.
 */
const NAV_ICONS: NavIconName[] = ['releases', 'messenger', 'analytics', 'more'];

/** All icons, marks and flags with their names, at the sizes that the app draws them. */
export function IconGallery() {
  // Passed to the icons and logos as a prop, so they follow the current theme. Flags take no
  // colour.
  const { textPrimary: color } = usePalette();

  return (
    <View style={styles.gallery}>
      <GalleryGroup title="Иконки" style={styles.grid}>
        {ICONS.map(([name, Icon]) => (
          <Specimen key={name} name={name}>
            <Icon size={16} color={color} />
            <Icon size={24} color={color} />
          </Specimen>
        ))}
        {NAV_ICONS.map((name) => (
          <Specimen key={name} name={`NavIcon ${name}`}>
            <NavIcon name={name} size={23} color={color} />
          </Specimen>
        ))}
      </GalleryGroup>
      <GalleryGroup title="Площадки" style={styles.grid}>
        {Object.keys(PLATFORM_GLYPHS).map((key) => (
          <Specimen key={key} name={key}>
            <PlatformLogo glyphKey={key} color={color} />
          </Specimen>
        ))}
      </GalleryGroup>
      <GalleryGroup title="Флаги" style={styles.grid}>
        {Object.keys(FLAG_XML).map((code) => (
          <Specimen key={code} name={code}>
            <CountryFlag code={code} />
          </Specimen>
        ))}
      </GalleryGroup>
    </View>
  );
}

/**
 * The box for the drawings has a fixed height, so names in one row line up whether the drawing is
 * 16 or 24 high. A zero-width space goes before each capital that isn't at the start of a word:
 * `CheckSolidIcon` may break as Check, Solid, Icon, with no hyphen and no visible change when it
 * fits.
 */
function Specimen({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={styles.specimen}>
      <View style={styles.drawings}>{children}</View>
      <AppText variant="fineprint" tone="secondary" style={styles.name}>
        {/* Names break between their words. */}
        {name.replace(/\B(?=[A-Z])/g, '\u200B')}
      </AppText>
    </View>
  );
}

/**
 * Three cells of 33% take 99% of the row. `columnGap: 0` overrides the gap that `GalleryGroup`
 * sets; with that gap left in, the third cell wouldn't fit and would wrap.
 */
const styles = StyleSheet.create({
  gallery: { gap: SPACE.xxl },
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 0, rowGap: SPACE.lg },
  specimen: { width: '33%', alignItems: 'center', gap: SPACE.xs },
  drawings: { height: 24, flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  name: { textAlign: 'center' },
});
