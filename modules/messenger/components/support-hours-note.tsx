/*
 * Tells when support works and what to expect now, either as a single line or as a centred block.
 * Both forms take their data from `useSupportHours` and read the same sentence to screen readers.
 * They differ in layout only, and share the dot and the styles.
 */
import { View } from 'react-native';

import type { SupportHours } from '@/modules/messenger/lib/support-hours';
import { useSupportHours } from '@/modules/messenger/lib/use-support-hours';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';

/**
 * The spoken form: schedule "10–19" and note "Скоро ответим" become "Поддержка: 10–19. Скоро
 * ответим".
 */
const describe = ({ schedule, note }: SupportHours) => `Поддержка: ${schedule}. ${note}`;

/** When support works, and what to expect now, in a line. */
export function SupportHoursLine() {
  const styles = useThemedStyles();
  const hours = useSupportHours();
  // `accessible` joins the dot and the text into one element, which is then read by its label and
  // not piece by piece.
  return (
    <View accessible role="group" aria-label={describe(hours)} style={[styles.line, styles.inList]}>
      <Dot isOnline={hours.isOnline} />
      <AppText variant="composerChip" numberOfLines={1} style={[styles.text, styles.faint]}>
        {`${hours.schedule} · ${hours.note}`}
      </AppText>
    </View>
  );
}

/** The note in a block of its own. */
export function SupportHoursNote() {
  const styles = useThemedStyles();
  const hours = useSupportHours();
  // The schedule and the note are separate texts here and have no line limit, so a long one wraps
  // where the single line would cut it.
  return (
    <View accessible role="group" aria-label={describe(hours)} style={styles.note}>
      <View style={styles.line}>
        <Dot isOnline={hours.isOnline} />
        <AppText variant="dialogSubject" style={[styles.text, styles.schedule]}>
          {hours.schedule}
        </AppText>
      </View>
      <AppText variant="composerChip" style={styles.faint}>
        {hours.note}
      </AppText>
    </View>
  );
}

function Dot({ isOnline }: { isOnline: boolean }) {
  const styles = useThemedStyles();
  // `online` stands last because later styles win, so its colour replaces the faint one; offline,
  // the `false` in the array is ignored.
  return <View style={[styles.dot, isOnline && styles.online]} />;
}

/**
 * `text` may shrink because React Native does not shrink items by default: a long schedule would
 * otherwise run past the edge of the row.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  note: { alignItems: 'center', gap: SPACE.xs },
  line: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  inList: { paddingHorizontal: CONTENT_GUTTER, paddingBottom: SPACE.sm },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: palette.composerFaint },
  online: { backgroundColor: palette.handwriting },
  text: { flexShrink: 1 },
  schedule: { color: palette.contentBody },
  faint: { color: palette.composerFaint },
}));
