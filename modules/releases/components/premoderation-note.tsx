/*
 * Draws one remark about a release as a tinted box with an icon and a message. The severity picks
 * the icon, and together with the light or dark mode it picks the colours.
 */
import { StyleSheet, View } from 'react-native';

import type { CheckNote, NoteSeverity } from '@/modules/releases/lib/premoderation-notes';
import { useAppearance } from '@/shared/theme/appearance';
import { MODE_COLORS } from '@/shared/theme/mode-colors';
import { ICON, RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CircleInfoSolidIcon } from '@/shared/ui/icons/circle-info-solid-icon';
import { CircleWarningIcon } from '@/shared/ui/icons/circle-warning-icon';
import { CircleXmarkSolidIcon } from '@/shared/ui/icons/circle-xmark-solid-icon';
import type { IconView } from '@/shared/ui/icons/icon-props';

/**
 * The Record type demands an icon for each severity, so adding a severity fails to compile until
 * it has one here.
 */
const ICONS: Record<NoteSeverity, IconView> = {
  error: CircleXmarkSolidIcon,
  warn: CircleWarningIcon,
  hint: CircleInfoSolidIcon,
};

export function PremoderationNote({ note }: { note: Pick<CheckNote, 'severity' | 'message'> }) {
  const { mode } = useAppearance();
  // The colours depend on the mode as well as the severity, so they are merged in at render and
  // the static styles below hold layout only.
  const colors = MODE_COLORS[mode].notes[note.severity];
  const Icon = ICONS[note.severity];

  return (
    <View style={[styles.note, { backgroundColor: colors.fill }]}>
      <View style={styles.icon}>
        <Icon size={14} strokeWidth={ICON.strokeWidth} color={colors.icon} />
      </View>
      <AppText variant="caption" style={[styles.text, { color: colors.text }]}>
        {note.message}
      </AppText>
    </View>
  );
}

/**
 * The row does not centre its children vertically, which keeps the icon at the top beside a
 * message of several lines.
 */
const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    gap: SPACE.sm,
    paddingHorizontal: 10,
    paddingVertical: SPACE.sm,
    borderRadius: RADIUS.sm,
  },
  // Lines the icon up with the first line of the text.
  icon: { marginTop: SPACE.xxs },
  // A file's name may be one long word.
  text: { flex: 1, minWidth: 0 },
});
