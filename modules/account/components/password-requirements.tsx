/*
 * Draws a checklist for the password being typed. On each render every entry of PASSWORD_RULES is
 * tested against the current text, and the result picks the mark, the text tone and the spoken
 * label. The component keeps no copy of the password: its one piece of state is the measured width
 * of the list, which decides between one column and two.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { PASSWORD_RULES } from '@/modules/account/lib/password-rules';
import { usePalette } from '@/shared/theme/appearance';
import { SCREEN_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CheckIcon } from '@/shared/ui/icons/check-icon';

const MARKER_SIZE = 14;
/**
 * Compared with the width of the list, not of the window: at 330 a rule takes half a row, 165, and
 * at 329 the whole row.
 */
const TWO_COLUMNS_WIDTH = 330;

/** The rules of a new password, ticked off while it is typed. */
export function PasswordRequirements({ password }: { password: string }) {
  const palette = usePalette();
  const { width: windowWidth } = useWindowDimensions();
  // Undefined until the first layout, so that the estimate below serves the first render.
  const [measuredWidth, setMeasuredWidth] = useState<number>();
  // The window less a gutter on either side is the guess until onLayout reports. The columns
  // change after that only if the guess fell on the other side of the limit.
  const width = measuredWidth ?? windowWidth - 2 * SCREEN_GUTTER;

  return (
    <View
      role="list"
      style={styles.list}
      onLayout={({ nativeEvent }) => setMeasuredWidth(nativeEvent.layout.width)}
    >
      {PASSWORD_RULES.map(({ label, isMetBy }) => {
        const isMet = isMetBy(password);
        return (
          <View
            key={label}
            accessible
            role="listitem"
            aria-label={`${label}: ${isMet ? 'выполнено' : 'не выполнено'}`}
            style={[styles.rule, width >= TWO_COLUMNS_WIDTH && styles.halfWidth]}
          >
            <View style={styles.marker}>
              {isMet ? (
                <CheckIcon size={MARKER_SIZE} strokeWidth={1.75} color={palette.accent} />
              ) : (
                <View style={[styles.ring, { borderColor: palette.fieldIcon }]} />
              )}
            </View>
            <AppText
              variant="footnote"
              tone={isMet ? 'secondary' : 'tertiary'}
              style={styles.label}
            >
              {label}
            </AppText>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flexDirection: 'row', flexWrap: 'wrap', rowGap: SPACE.xs },
  rule: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm, width: '100%' },
  halfWidth: { width: '50%' },
  marker: {
    alignItems: 'center',
    justifyContent: 'center',
    width: MARKER_SIZE,
    height: MARKER_SIZE,
  },
  ring: { width: 9, height: 9, borderRadius: 4.5, borderWidth: 1.25 },
  label: { flexShrink: 1 },
});
