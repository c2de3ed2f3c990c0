import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { FIELD_LABEL_GAP, ICON, SMALL_ICON, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { LargeFieldLabel } from '@/shared/ui/field-style';
import { CircleWarningIcon } from '@/shared/ui/icons/circle-warning-icon';
import { LineMark } from '@/shared/ui/line-mark';

export type FieldSize = 'regular' | 'large';

type FieldFrameProps = {
  size: FieldSize;
  label?: string;
  isActive: boolean;
  isDisabled: boolean;
  error?: string;
  /** Shown while there is no error. */
  hint?: string;
  /** The field's box. */
  children: ReactNode;
};

/** What stands around a field's box: the label above it, the error or the hint under it. */
export function FieldFrame({
  size,
  label,
  isActive,
  isDisabled,
  error,
  hint,
  children,
}: FieldFrameProps) {
  const palette = usePalette();
  const isLarge = size === 'large';

  return (
    <View style={[styles.frame, isDisabled && { opacity: palette.disabledOpacity }]}>
      {label && isLarge ? <LargeFieldLabel isActive={isActive}>{label}</LargeFieldLabel> : null}
      {label && !isLarge ? (
        <AppText variant="callout" tone={isActive ? 'primary' : 'secondary'}>
          {label}
        </AppText>
      ) : null}
      {children}
      {error && isLarge ? (
        <AppText variant="footnote" tone="danger">
          {error}
        </AppText>
      ) : null}
      {error && !isLarge ? (
        <View style={styles.error}>
          <LineMark>
            <CircleWarningIcon
              size={SMALL_ICON.size}
              strokeWidth={ICON.strokeWidth}
              color={palette.danger}
            />
          </LineMark>
          <AppText variant="callout" tone="danger" style={styles.errorText}>
            {error}
          </AppText>
        </View>
      ) : null}
      {hint && !error ? (
        <AppText variant="caption" tone="tertiary">
          {hint}
        </AppText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { gap: FIELD_LABEL_GAP },
  error: { flexDirection: 'row', alignItems: 'flex-start', gap: SPACE.sm },
  errorText: { flex: 1 },
});
