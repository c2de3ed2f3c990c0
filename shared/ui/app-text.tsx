/*
 * Renders text in a named variant and tone, with body and primary as defaults. Text that asks to
 * shrink to fit goes through `FittingText` instead of the plain `Text`.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, Text } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { TEXT_STYLE, type TextStyleName } from '@/shared/theme/typography';
import { FittingText } from '@/shared/ui/fitting-text';
import { getInkOverflow } from '@/shared/ui/ink-overflow';

const TONE_ROLE = {
  primary: 'textPrimary',
  secondary: 'textSecondary',
  tertiary: 'textTertiary',
  accent: 'accentText',
  danger: 'danger',
} as const;

export type TextTone = keyof typeof TONE_ROLE;

export type AppTextProps = {
  variant?: TextStyleName;
  tone?: TextTone;
} & ComponentProps<typeof Text>;

export function AppText({ variant = 'body', tone = 'primary', style, ...textProps }: AppTextProps) {
  const color = usePalette()[TONE_ROLE[tone]];
  const Line = textProps.adjustsFontSizeToFit ? FittingText : Text;
  // Later entries win: the caller's `style` can override the tone's colour and the variant's
  // metrics, as the large button label does with its family.
  const look = [styles.text, TEXT_STYLE[variant], getInkOverflow(textProps), { color }, style];
  return <Line {...textProps} style={look} />;
}

const styles = StyleSheet.create({
  // The line height alone sets the height of a line.
  text: { includeFontPadding: false },
});
