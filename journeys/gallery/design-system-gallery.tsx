/*
 * Draws the colour roles, text styles and icons of the design system. The lists come from the
 * palette and typography objects themselves, so a new role or style appears without a change here.
 * The colour mode comes from the surrounding palette, while the accents are all shown side by
 * side.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { GalleryGroup } from '@/journeys/gallery/gallery-group';
import { IconGallery } from '@/journeys/gallery/icon-gallery';
import { usePalette } from '@/shared/theme/appearance';
import { gradient } from '@/shared/theme/gradient';
import { ACCENT_NAMES, PALETTES, type Palette } from '@/shared/theme/palettes';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { TEXT_STYLE, type TextStyleName } from '@/shared/theme/typography';
import { AppText } from '@/shared/ui/app-text';

/**
 * One palette is enough to get the names, as all share the `Palette` type. The two keys left out
 * are not paints.
 */
const ROLES = (Object.keys(PALETTES.dark.mint) as (keyof Palette)[]).filter(
  (key) => key !== 'mode' && key !== 'disabledOpacity',
);
const TEXT_STYLE_NAMES = Object.keys(TEXT_STYLE) as TextStyleName[];

/** What every screen is made of, in the colour mode around it: colours, texts, icons, marks, flags. */
export function DesignSystemGallery() {
  return (
    <View style={styles.gallery}>
      <GalleryGroup title="Палитры" style={styles.roles}>
        {ROLES.map((role) => (
          <Role key={role} role={role} />
        ))}
      </GalleryGroup>
      <GalleryGroup title="Стили текста">
        {TEXT_STYLE_NAMES.map((name) => (
          <View key={name}>
            <AppText variant="fineprint" tone="tertiary">
              {name}
            </AppText>
            <AppText variant={name}>Ночной эфир, 12 480 ₽</AppText>
          </View>
        ))}
      </GalleryGroup>
      <IconGallery />
    </View>
  );
}

/** A colour role in each of the accents. */
function Role({ role }: { role: keyof Palette }) {
  // Only the mode and the swatch outline follow the current palette; the fill is looked up for
  // each accent.
  const { mode, outline: borderColor } = usePalette();
  return (
    <View style={styles.role}>
      <View style={styles.swatches}>
        {ACCENT_NAMES.map((accent) => (
          <View
            key={accent}
            style={[styles.swatch, { borderColor }, paint(PALETTES[mode][accent][role])]}
          />
        ))}
      </View>
      <AppText variant="fineprint" tone="secondary">
        {role}
      </AppText>
    </View>
  );
}

/** Roles are colours, gradients, shadows or bare channels; the few others have nothing to show. */
function paint(value: Palette[keyof Palette]): ViewStyle | null {
  // The order of the checks matters. A gradient may contain "px" too, and a shadow such as "0 4px
  // 12px" begins with a digit, so both must be caught before the last line.
  if (typeof value !== 'string') return null;
  if (value.includes('gradient')) return gradient(value);
  if (value.includes('px')) return { boxShadow: value };
  // Bare channels such as "0, 255, 183" become "rgb(0, 255, 183)"; a value like "#00ffb7" passes
  // unchanged.
  return { backgroundColor: /^\d/.test(value) ? `rgb(${value})` : value };
}

/**
 * Three roles of 33% fill 99% of a row, so a column gap would push the third to the next one.
 */
const styles = StyleSheet.create({
  gallery: { gap: SPACE.xxl },
  roles: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 0 },
  role: { width: '33%', gap: SPACE.xs },
  swatches: { flexDirection: 'row', gap: SPACE.xs },
  swatch: { width: 24, height: 24, borderRadius: RADIUS.xs, borderWidth: StyleSheet.hairlineWidth },
});
