/*
 * Shows where a release stands as a heading with an icon, followed by its check notes on a shared
 * vertical rail. The tone of the view picks the heading's icon and colours, and the severity of a
 * note picks those of its dot. The panel tells each note whether it is the last, and heading and
 * notes draw their own stretch of the line so that together it looks unbroken.
 */
import { View } from 'react-native';

import type { CheckNote } from '@/modules/releases/lib/premoderation-notes';
import type { ReleaseStatusView } from '@/modules/releases/lib/release-status-view';
import { usePalette } from '@/shared/theme/appearance';
import type { ColorRole } from '@/shared/theme/color-role';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SMALL_ICON, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CircleCheckSolidIcon } from '@/shared/ui/icons/circle-check-solid-icon';
import { CircleInfoSolidIcon } from '@/shared/ui/icons/circle-info-solid-icon';
import { CircleWarningIcon } from '@/shared/ui/icons/circle-warning-icon';
import { CircleXmarkSolidIcon } from '@/shared/ui/icons/circle-xmark-solid-icon';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { InnerStroke } from '@/shared/ui/inner-stroke';

/**
 * Also the width of the rail, which centres the smaller note dots under the middle of the
 * heading's icon.
 */
const MARK_SIZE = 32;
const DOT_SIZE = 8;
const RING_WIDTH = 4;
const LINE_WIDTH = 1;

/**
 * Colours are kept as role names and looked up in the palette during rendering, so this table can
 * live outside the component and still follow the theme.
 */
const TONES: Record<
  ReleaseStatusView['tone'],
  { icon: IconView; color: ColorRole; fill: ColorRole }
> = {
  error: { icon: CircleXmarkSolidIcon, color: 'danger', fill: 'dangerTint' },
  warn: { icon: CircleWarningIcon, color: 'warning', fill: 'warningTint' },
  success: { icon: CircleCheckSolidIcon, color: 'handwriting', fill: 'tabSelected' },
  neutral: { icon: CircleInfoSolidIcon, color: 'contentMuted', fill: 'neutralFill' },
};

/**
 * Typed by severity like TONES by tone: a new severity fails to compile until it has colours. A
 * hint uses the same pair as the neutral tone.
 */
const SEVERITIES: Record<CheckNote['severity'], { dot: ColorRole; ring: ColorRole }> = {
  error: { dot: 'danger', ring: 'dangerTint' },
  warn: { dot: 'warning', ring: 'warningTint' },
  hint: { dot: 'contentMuted', ring: 'neutralFill' },
};

/** Where the release stands, and what is left to do hanging under it like a timeline. */
export function ReleaseStatusPanel({ view }: { view: ReleaseStatusView | null }) {
  const palette = usePalette();
  const styles = useThemedStyles();

  if (!view) return null;
  // Missing notes and an empty list behave alike: the heading stands alone, with no line below its
  // icon and no extra bottom padding.
  const notes = view.notes ?? [];
  // Renamed with a capital letter because JSX reads a lowercase tag as a built-in element, not as
  // a variable.
  const { icon: Icon, color, fill } = TONES[view.tone];

  // The line under the icon and the bottom padding of the heading switch on together. The padding
  // makes the row taller than its text, and the flexible line stretches over that extra height to
  // reach the first note.
  return (
    <View style={styles.panel}>
      <View style={styles.row}>
        <View style={styles.rail}>
          <View style={[styles.mark, { backgroundColor: palette[fill] }]}>
            <Icon {...SMALL_ICON} color={palette[color]} />
          </View>
          {notes.length > 0 && <View style={styles.line} />}
        </View>
        <View style={[styles.heading, notes.length > 0 && styles.joined]}>
          <AppText variant="contentPostTitle" role="heading" style={styles.title}>
            {view.title}
          </AppText>
          {view.text ? (
            <AppText variant="dialogText" selectable style={styles.faint}>
              {view.text}
            </AppText>
          ) : null}
        </View>
      </View>
      {notes.map((note, index) => (
        <StatusNote key={note.key} note={note} isLast={index === notes.length - 1} />
      ))}
      <InnerStroke color={palette.composerEdge} radius={RADIUS.lg} />
    </View>
  );
}

/**
 * Draws one note with its part of the rail. A short line leads down from the row above to the dot,
 * and a flexible one goes on below it unless the note is last. With two notes, the first has both
 * lines and the second only the short one.
 */
function StatusNote({ note, isLast }: { note: CheckNote; isLast: boolean }) {
  const palette = usePalette();
  const styles = useThemedStyles();
  const { dot, ring } = SEVERITIES[note.severity];

  // The row is read out as one element using note.message, while the screen shows subject and
  // detail separately. When there is no subject, the detail takes the stronger body colour, so the
  // note isn't left with faint text alone.
  return (
    <View accessible role="group" aria-label={note.message} style={styles.row}>
      <View style={styles.rail}>
        <View style={styles.shortLine} />
        <View style={[styles.ring, { backgroundColor: palette[ring] }]}>
          <View style={[styles.dot, { backgroundColor: palette[dot] }]} />
        </View>
        {!isLast && <View style={styles.line} />}
      </View>
      <View style={[styles.note, !isLast && styles.joined]}>
        {note.subject && (
          <AppText variant="dialogSubject" style={styles.body}>
            {note.subject}
          </AppText>
        )}
        <AppText variant="dialogText" style={note.subject ? styles.faint : styles.body}>
          {note.detail}
        </AppText>
      </View>
    </View>
  );
}

/**
 * Space between rows has to be padding inside them. A gap on the panel would lie outside the rails
 * and break the line. The ring is 8 + 2 × 4 = 16 across and, having no negative margin, takes up
 * that full size on the rail.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  panel: {
    alignSelf: 'stretch',
    padding: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: palette.framedFill,
  },
  row: { flexDirection: 'row', gap: SPACE.md },
  rail: { width: MARK_SIZE, alignItems: 'center' },
  mark: {
    width: MARK_SIZE,
    height: MARK_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: MARK_SIZE / 2,
  },
  line: { flex: 1, width: LINE_WIDTH, backgroundColor: palette.contentSeparator },
  shortLine: { width: LINE_WIDTH, height: SPACE.sm, backgroundColor: palette.contentSeparator },
  ring: { padding: RING_WIDTH, borderRadius: DOT_SIZE / 2 + RING_WIDTH },
  dot: { width: DOT_SIZE, height: DOT_SIZE, borderRadius: DOT_SIZE / 2 },
  heading: { flex: 1, gap: SPACE.xs, paddingTop: SPACE.xs },
  title: { color: palette.contentText },
  faint: { color: palette.composerFaint },
  body: { color: palette.contentBody },
  note: { flex: 1, gap: SPACE.xxs, paddingTop: SPACE.xs + SPACE.xxs },
  // Room before the next note; the line on the rail runs through it.
  joined: { paddingBottom: SPACE.md },
}));
