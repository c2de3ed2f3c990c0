/*
 * Shows an error message beside a warning icon, inside a live region with the alert role so that
 * screen readers can announce it.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { TEXT_STYLE } from '@/shared/theme/typography';
import { AppText } from '@/shared/ui/app-text';
import { FIELD_ICON_SIZE } from '@/shared/ui/field-style';
import { CircleWarningIcon } from '@/shared/ui/icons/circle-warning-icon';
import { LiveRegion } from '@/shared/ui/live-region';

export function AuthErrorLine({ message }: { message: string }) {
  const palette = usePalette();
  // Text grows with the system's font size but plain views don't, so the icon's box is scaled by
  // hand.
  const { fontScale } = useWindowDimensions();

  return (
    <LiveRegion role="alert" style={styles.row}>
      {/* As high as the first line of the message, whatever the system's font size. */}
      <View style={[styles.icon, { height: TEXT_STYLE.footnote.lineHeight * fontScale }]}>
        <CircleWarningIcon size={FIELD_ICON_SIZE} color={palette.danger} />
      </View>
      <AppText variant="footnote" tone="danger" style={styles.message}>
        {message}
      </AppText>
    </LiveRegion>
  );
}

/**
 * Aligned to the top, the icon stays beside the first line when the message wraps; `flex: 1` keeps
 * the text within the row's remaining width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: SPACE.sm },
  icon: { justifyContent: 'center' },
  message: { flex: 1 },
});
