import { StyleSheet, View } from 'react-native';

import type { CheckNote, NoteSeverity } from '@/modules/releases/lib/premoderation-notes';
import { useAppearance } from '@/shared/theme/appearance';
import type { ColorMode } from '@/shared/theme/palettes';
import { ICON, RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CircleInfoSolidIcon } from '@/shared/ui/icons/circle-info-solid-icon';
import { CircleWarningIcon } from '@/shared/ui/icons/circle-warning-icon';
import { CircleXmarkSolidIcon } from '@/shared/ui/icons/circle-xmark-solid-icon';
import type { IconView } from '@/shared/ui/icons/icon-props';

const ICONS: Record<NoteSeverity, IconView> = {
  error: CircleXmarkSolidIcon,
  warn: CircleWarningIcon,
  hint: CircleInfoSolidIcon,
};

type NoteColors = { background: string; text: string; icon: string };

/** These colours mean the severity, whatever the accent. */
const COLORS: Record<ColorMode, Record<NoteSeverity, NoteColors>> = {
  dark: {
    error: { background: 'rgba(248, 113, 113, 0.09)', text: '#FECACA', icon: '#F87171' },
    warn: { background: 'rgba(240, 160, 72, 0.09)', text: '#F6D6B4', icon: '#F0A048' },
    hint: { background: 'rgba(56, 189, 248, 0.08)', text: '#C4D6E6', icon: '#7DD3FC' },
  },
  light: {
    error: { background: 'rgba(220, 38, 38, 0.08)', text: '#991B1B', icon: '#DC2626' },
    warn: { background: 'rgba(217, 119, 6, 0.09)', text: '#92400E', icon: '#D97706' },
    hint: { background: 'rgba(2, 132, 199, 0.08)', text: '#075985', icon: '#0284C7' },
  },
};

export function PremoderationNote({ note }: { note: Pick<CheckNote, 'severity' | 'message'> }) {
  const { mode } = useAppearance();
  const colors = COLORS[mode][note.severity];
  const Icon = ICONS[note.severity];

  return (
    <View style={[styles.note, { backgroundColor: colors.background }]}>
      <View style={styles.icon}>
        <Icon size={14} strokeWidth={ICON.strokeWidth} color={colors.icon} />
      </View>
      <AppText variant="caption" style={[styles.text, { color: colors.text }]}>
        {note.message}
      </AppText>
    </View>
  );
}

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
  text: { flex: 1 },
});
