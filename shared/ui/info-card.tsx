/*
 * Draws a filled, rounded card from a title, an optional count and the caller's children. The
 * stroke comes after the children so that its line lies over them, and it takes the same radius as
 * the card to follow its corners.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { InnerStroke } from '@/shared/ui/inner-stroke';

type InfoCardProps = {
  title: string;
  /**
   * Only `undefined` leaves it out, so 0 is shown. It is nested in the heading's own text: title
   * "Треки" with 3 reads as one line, "Треки 3", the number fainter.
   */
  count?: number;
  children?: ReactNode;
};

export function InfoCard({ title, count, children }: InfoCardProps) {
  const palette = usePalette();
  return (
    <View style={[styles.card, { backgroundColor: palette.framedFill }]}>
      <AppText role="heading" variant="contentPostTitle" style={{ color: palette.contentText }}>
        {title}
        {count === undefined ? null : (
          <AppText variant="contentPostTitle" style={{ color: palette.composerFaint }}>
            {` ${count}`}
          </AppText>
        )}
      </AppText>
      {children}
      <InnerStroke color={palette.composerEdge} radius={RADIUS.lg} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14, padding: SPACE.lg, borderRadius: RADIUS.lg },
});
