/*
 * Warns, above the edits of a released release, what will happen to them and what can't be changed
 * any more. It takes no props and decides from the lock context alone whether to appear.
 */
import { StyleSheet, View } from 'react-native';

import { useReleaseLocks } from '@/modules/release-editor/lib/release-locks-context';
import { usePalette } from '@/shared/theme/appearance';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Handwriting } from '@/shared/ui/handwriting';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { Notice } from '@/shared/ui/notice';

/**
 * Each paragraph is its own React key, so the texts have to differ.
 */
const PARAGRAPHS = [
  'Изменения сразу появятся на Dorudiе, а на площадки попадут после проверки модератором. Это займёт время, иногда до нескольких дней.',
  'Тип релиза, UPC и дату поменять нельзя. Состав треков и ISRC выпущенных треков тоже не меняются.',
];

/** What a change of a release means that is out already. */
export function LiveReleaseNotice() {
  const palette = usePalette();
  const { isLive, editBlockedReason } = useReleaseLocks();
  // Comes after the hooks, which must run in the same order on every render. It also means that a
  // blocking reason is shown in this card only for a live release.
  if (!isLive) return null;

  // The stroke repeats the card's RADIUS.lg; changing one without the other would part the outline
  // from the corners.
  return (
    <View style={[styles.card, { backgroundColor: palette.framedFill }]}>
      <View>
        <Handwriting variant="sectionNote" isTilted={false} color={palette.handwriting}>
          релиз уже на площадках
        </Handwriting>
        <AppText role="heading" variant="contentPostTitle" style={{ color: palette.contentText }}>
          Правка выпущенного релиза
        </AppText>
      </View>
      {PARAGRAPHS.map((paragraph) => (
        <AppText key={paragraph} variant="dialogText" style={{ color: palette.contentMuted }}>
          {paragraph}
        </AppText>
      ))}
      {editBlockedReason ? <Notice tone="danger" message={editBlockedReason} /> : null}
      <InnerStroke color={palette.composerEdge} radius={RADIUS.lg} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: SPACE.md, padding: SPACE.lg, borderRadius: RADIUS.lg },
});
