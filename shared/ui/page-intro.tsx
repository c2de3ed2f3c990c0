import { StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Handwriting } from '@/shared/ui/handwriting';

type PageIntroProps = { note: string; title: string; hint: string };

/** What an editor begins with: a handwritten note over its title, and what to do here. */
export function PageIntro({ note, title, hint }: PageIntroProps) {
  const { handwriting, contentText, contentMuted } = usePalette();
  return (
    <View>
      <Handwriting variant="sectionNote" color={handwriting} isTilted={false}>
        {note}
      </Handwriting>
      <AppText role="heading" variant="rootTitle" style={{ color: contentText }}>
        {title}
      </AppText>
      <AppText variant="dialogText" style={[styles.hint, { color: contentMuted }]}>
        {hint}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({ hint: { marginTop: SPACE.sm } });
