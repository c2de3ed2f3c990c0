/*
 * Stacks a label, a field's box and one message, with an even gap between them. The box comes from
 * the caller as children, and so do the states: the frame keeps none of its own and only picks
 * looks from the props. An error takes the place of the hint, so the two never show together.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { FIELD_LABEL_GAP, ICON, SMALL_ICON, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { LargeFieldLabel } from '@/shared/ui/field-style';
import { CircleWarningIcon } from '@/shared/ui/icons/circle-warning-icon';
import { LineMark } from '@/shared/ui/line-mark';
import { LiveRegion } from '@/shared/ui/live-region';

export type FieldSize = 'regular' | 'large';

/**
 * An empty label, error or hint counts as none, and then takes no room in the stack.
 */
type FieldFrameProps = {
  size: FieldSize;
  label?: string;
  /** By which the field names the label as its own. */
  labelId?: string;
  /**
   * Only brightens the label, from the secondary to the primary tone.
   */
  isActive: boolean;
  /**
   * Dims the label, the box and the message together. The frame doesn't block touches, so the box
   * has to refuse input itself.
   */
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
  labelId,
  isActive,
  isDisabled,
  error,
  hint,
  children,
}: FieldFrameProps) {
  const palette = usePalette();
  // The size decides both the label and the error: a large field has its error as a plain
  // footnote, a regular one has a warning icon beside larger text.
  const isLarge = size === 'large';

  // Both kinds of error sit in a `LiveRegion`; the hint doesn't, as it is no news to the user.
  return (
    <View style={[styles.frame, isDisabled && { opacity: palette.disabledOpacity }]}>
      {label && isLarge ? (
        <LargeFieldLabel id={labelId} isActive={isActive}>
          {label}
        </LargeFieldLabel>
      ) : null}
      {label && !isLarge ? (
        <AppText id={labelId} variant="callout" tone={isActive ? 'primary' : 'secondary'}>
          {label}
        </AppText>
      ) : null}
      {children}
      {error && isLarge ? (
        <LiveRegion>
          <AppText variant="footnote" tone="danger">
            {error}
          </AppText>
        </LiveRegion>
      ) : null}
      {error && !isLarge ? (
        <LiveRegion style={styles.error}>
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
        </LiveRegion>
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
