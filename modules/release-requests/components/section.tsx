/*
 * Sets a handwritten heading and a quiet hint above whatever content it is given.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Handwriting, toNote } from '@/shared/ui/handwriting';

type SectionProps = { note: string; hint: string; children: ReactNode };

export function Section({ note, hint, children }: SectionProps) {
  // The two colours come from the current palette and are set inline, which leaves only spacing in
  // the fixed styles below.
  const palette = usePalette();

  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <Handwriting
          role="heading"
          variant="sectionNote"
          color={palette.handwriting}
          isTilted={false}
        >
          {toNote(note)}
        </Handwriting>
        <AppText variant="composerChip" style={{ color: palette.composerQuiet }}>
          {hint}
        </AppText>
      </View>
      {children}
    </View>
  );
}

/**
 * The content is laid straight into the section, so `gap` also parts its children from one another
 * when there are several.
 */
const styles = StyleSheet.create({
  section: { gap: SPACE.md },
  heading: { gap: SPACE.xs },
});
