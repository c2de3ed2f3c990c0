/*
 * Shows the outcome of checking a release as one of four views: in progress, failed to check,
 * nothing to remark, or a list of notes. The views are early returns, and their order carries
 * meaning, because an empty list counts as a pass only after the first two are ruled out.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { PremoderationNote } from '@/modules/releases/components/premoderation-note';
import { countNotes } from '@/modules/releases/lib/premoderation-notes';
import type { ReleaseReadiness } from '@/modules/releases/lib/release-readiness';
import { usePalette } from '@/shared/theme/appearance';
import { MODE_COLORS } from '@/shared/theme/mode-colors';
import { ICON, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CircleCheckSolidIcon } from '@/shared/ui/icons/circle-check-solid-icon';

export function ReadinessChecks({ readiness }: { readiness: ReleaseReadiness }) {
  const palette = usePalette();
  const { isChecking, failure, notes } = readiness;

  // Comes first, so neither a failure nor notes are shown while a check is running.
  if (isChecking) {
    return (
      <View style={styles.line}>
        <ActivityIndicator size="small" color={palette.textTertiary} />
        <AppText variant="callout" tone="tertiary">
          Проверяем релиз…
        </AppText>
      </View>
    );
  }
  if (failure) {
    return (
      <AppText variant="callout" tone="tertiary" style={styles.centered}>
        {failure}
      </AppText>
    );
  }
  // Placed higher, this would report a passed check whenever the list is empty because the check
  // is unfinished or has failed.
  if (notes.length === 0) {
    return (
      <View style={styles.line}>
        <CircleCheckSolidIcon {...ICON} color={palette.accentText} />
        <AppText variant="callout" tone="accent">
          Проверка пройдена, замечаний нет
        </AppText>
      </View>
    );
  }
  // The heading needs at least one error: two warnings and a hint are listed without it. Comparing
  // with zero also matters, since a bare 0 would be rendered as text outside a text element, which
  // React Native rejects.
  return (
    <View style={styles.notes}>
      {countNotes(notes, 'error') > 0 && (
        <AppText
          variant="callout"
          style={[styles.centered, { color: MODE_COLORS[palette.mode].blockingText }]}
        >
          Исправьте ошибки, и релиз можно будет отправить
        </AppText>
      )}
      {notes.map((note) => (
        <PremoderationNote key={note.key} note={note} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
  },
  centered: { textAlign: 'center' },
  notes: { gap: 6 },
});
