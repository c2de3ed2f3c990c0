/*
 * Sets samples under a title that is both drawn and given to assistive technology as the name of
 * the region.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';

type GalleryGroupProps = {
  title: string;
  children: ReactNode;
  /** The style of the box that holds the samples, e.g. a row. */
  style?: StyleProp<ViewStyle>;
};

/**
 * `style` is merged after `styles.samples`, so a caller can turn the box into a row or change its
 * gap, while the space between the title and the samples stays as it is.
 */
export function GalleryGroup({ title, children, style }: GalleryGroupProps) {
  return (
    <View role="region" aria-label={title} style={styles.group}>
      <AppText variant="overline" tone="tertiary">
        {title}
      </AppText>
      <View style={[styles.samples, style]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: SPACE.md },
  samples: { gap: SPACE.md },
});
