import { StyleSheet } from 'react-native';

import type { TextStyleName } from '@/shared/theme/typography';
import { AppText, type AppTextProps } from '@/shared/ui/app-text';

const TAIL_ROOM = 4;

type HandwritingProps = {
  variant?: TextStyleName;
  color: string;
  isTilted?: boolean;
} & Omit<AppTextProps, 'style' | 'tone'>;

/** A short note as if written by hand. Its look is its own: it takes no style. */
export function Handwriting({
  variant = 'handwriting',
  color,
  isTilted = true,
  numberOfLines = 1,
  children,
  ...textProps
}: HandwritingProps) {
  return (
    <AppText
      {...textProps}
      variant={variant}
      numberOfLines={numberOfLines}
      style={[styles.note, isTilted && styles.tilted, { color }]}
    >
      {children}
      {/* Keeps the last letter's tail from being cut. */}
      {'\u00A0'}
    </AppText>
  );
}

/** A title as a note: it begins in lower case. */
export function toNote(text: string): string {
  const [first = ''] = text;
  return first.toLowerCase() + text.slice(first.length);
}

const styles = StyleSheet.create({
  note: {
    alignSelf: 'flex-start',
    marginTop: -1,
    marginBottom: -1,
    paddingRight: 4,
    // Room for the tail of a first у or з, which reaches back beyond the letter's own place. A
    // negative margin in place of the shift would narrow a box that hugs the note, and cut it.
    paddingLeft: TAIL_ROOM,
    transform: [{ translateX: -TAIL_ROOM }],
  },
  tilted: { transform: [{ translateX: -TAIL_ROOM }, { rotate: '-1deg' }] },
});
