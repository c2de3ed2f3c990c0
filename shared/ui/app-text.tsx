import type { ComponentProps } from 'react';
import { StyleSheet, Text } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { TEXT_STYLE, type TextStyleName } from '@/shared/theme/typography';

const TONE_ROLE = {
  primary: 'textPrimary',
  secondary: 'textSecondary',
  tertiary: 'textTertiary',
  accent: 'accentText',
  danger: 'danger',
} as const;

export type TextTone = keyof typeof TONE_ROLE;

export interface AppTextProps extends ComponentProps<typeof Text> {
  variant?: TextStyleName;
  tone?: TextTone;
}

export function AppText({ variant = 'body', tone = 'primary', style, ...textProps }: AppTextProps) {
  const color = usePalette()[TONE_ROLE[tone]];
  return <Text {...textProps} style={[styles.text, TEXT_STYLE[variant], { color }, style]} />;
}

const styles = StyleSheet.create({
  // The line height alone sets the height of a line.
  text: { includeFontPadding: false },
});
