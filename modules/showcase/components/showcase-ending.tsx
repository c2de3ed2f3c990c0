/*
 * Closes the page with a wave, a line about the music's origin and an action that opens the sheet
 * on how to join. The open flag lives here, and the sheet reports back through onClose to clear
 * it.
 */
import { useState } from 'react';
import { View } from 'react-native';

import {
  ENDING_GAP,
  EndingAction,
  EndingWave,
} from '@/modules/overview/components/overview-ending';
import { ShowcaseJoinSheet } from '@/modules/showcase/components/showcase-join-sheet';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { OVERVIEW_GUTTER } from '@/shared/ui/overview-layout';

/** Says where the music of the showcase comes from, and how to get there. */
export function ShowcaseEnding() {
  const styles = useThemedStyles();
  // The sheet is mounted only while this is true. It counts as visible from its first render, so
  // mounting is what opens it and clearing the flag is what removes it.
  const [isOpen, setIsOpen] = useState(false);

  return (
    <View style={styles.ending}>
      <EndingWave />
      <View style={styles.farewell}>
        <AppText variant="endTitle" style={styles.text}>
          Здесь музыка, которую выпустили через Dorudi.
        </AppText>
        <EndingAction
          label="Как сюда попасть"
          accessibilityLabel="Как попасть на витрину"
          onPress={() => setIsOpen(true)}
        />
      </View>
      {isOpen ? <ShowcaseJoinSheet onClose={() => setIsOpen(false)} /> : null}
    </View>
  );
}

/**
 * The width limit makes the farewell wrap into a narrow centred block on wide screens.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  ending: { gap: ENDING_GAP, paddingHorizontal: OVERVIEW_GUTTER },
  farewell: { alignItems: 'center', gap: SPACE.lg },
  text: { maxWidth: 300, textAlign: 'center', color: palette.contentText },
}));
