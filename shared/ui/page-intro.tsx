/*
 * Stacks three texts, the middle one sharing its row with the optional action. Colours are read
 * from the palette at render, while layout comes from a fixed style sheet. It keeps no state, and
 * what the action does stays with whoever passes it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Handwriting } from '@/shared/ui/handwriting';

type PageIntroProps = {
  note: string;
  title: string;
  hint: string;
  /** At the end of the title's row. */
  action?: ReactNode;
};

/** What an editor begins with: a handwritten note over its title, and what to do here. */
export function PageIntro({ note, title, hint, action }: PageIntroProps) {
  const { handwriting, contentText, contentMuted } = usePalette();
  return (
    <View>
      <Handwriting variant="sectionNote" color={handwriting} isTilted={false}>
        {note}
      </Handwriting>
      <View style={styles.titleRow}>
        <AppText role="heading" variant="rootTitle" style={{ color: contentText }}>
          {title}
        </AppText>
        {action}
      </View>
      <AppText variant="dialogText" style={[styles.hint, { color: contentMuted }]}>
        {hint}
      </AppText>
    </View>
  );
}

/**
 * With too little width for both, the action wraps below the title; otherwise space-between holds
 * them at opposite ends, at least SPACE.md apart.
 */
const styles = StyleSheet.create({
  titleRow: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: SPACE.md,
  },
  hint: { marginTop: SPACE.sm },
});
