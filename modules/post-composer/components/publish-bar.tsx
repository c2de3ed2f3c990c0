/*
 * Offers the two ways to publish: a pill that holds the delayed action beside its date, and a full
 * button for publishing at once. The bar starts nothing by itself; presses go to the parent, and
 * busyAction comes back to say which button shows progress. Much of the code fits the pill to the
 * screen: it estimates the width of both halves from the font scale and stacks them when they
 * can't share a row.
 */
import { ActivityIndicator, Pressable, useWindowDimensions, View } from 'react-native';

import { formatClockTime, formatScheduleDay } from '@/modules/post-composer/lib/schedule-time';
import type { PublishAction } from '@/modules/post-composer/lib/use-post-composer';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { PAGE_GUTTER, PILL_RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CalendarPlusIcon } from '@/shared/ui/icons/calendar-plus-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { verticalTouchSlop } from '@/shared/ui/touch-slop';

/**
 * The parts inside the pill are 42 - 2 * 4 = 34 high, and half of the full height, 21, rounds both
 * its background and its stroke.
 */
const PILL_HEIGHT = 42;
const PILL_INSET = 4;
const ICON_SIZE = 12;
const DOT_SIZE = 3;
/**
 * The smallest scale the label and the day may shrink to. The stacking test uses the same number,
 * so the two have to agree.
 */
const MIN_TEXT_SCALE = 0.85;

/** What the texts of the first pill need: the label as it is, day and time at their smallest. */
const LABEL_ROOM = 138;
/**
 * Measured at a font scale of 1, like LABEL_ROOM, and multiplied by the real scale below.
 */
const DATE_ROOM = 118;
/** What stands around the day and the time. */
const DATE_FRAME = 2 * SPACE.sm + ICON_SIZE + DOT_SIZE + 3 * SPACE.xs;

type PublishBarProps = {
  scheduleTime: Date;
  busyAction: PublishAction | null;
  /** What the running action says of itself. */
  busyLabel: string;
  /**
   * Locks both publish buttons but not the date, which can still be changed until an action runs.
   */
  canPublish: boolean;
  onPickTime: () => void;
  onPublishLater: () => void;
  onPublishNow: () => void;
};

/** Publishes a post at its time, or at once. */
export function PublishBar({
  scheduleTime,
  busyAction,
  busyLabel,
  canPublish,
  onPickTime,
  onPublishLater,
  onPublishNow,
}: PublishBarProps) {
  const styles = useThemedStyles();
  const { width, fontScale } = useWindowDimensions();
  // Only the text grows with the font scale; the padding stays as it is.
  const labelWidth = 2 * SPACE.sm + LABEL_ROOM * fontScale;
  // DATE_FRAME counts two paddings, the icon, the dot and the three gaps between four children.
  // Another child in the date button would need its room added there.
  const dateWidth = DATE_FRAME + DATE_ROOM * fontScale;
  const rowWidth = width - 2 * (PAGE_GUTTER + PILL_INSET);
  // The label may shrink to 0.85 before the halves are stacked, while the date counts in full. For
  // the texts alone, a scale of 1 asks for 138 * 0.85 + 118 = 235.3, and a scale of 1.5 for 207 *
  // 0.85 + 177 = 352.95; paddings and icon come on top.
  const isStacked = labelWidth * MIN_TEXT_SCALE + dateWidth > rowWidth;
  const day = formatScheduleDay(scheduleTime);
  const time = formatClockTime(scheduleTime);
  // A running action disables both buttons but dims only the other one: during 'later', the pill's
  // label stays at full strength and the lower button fades.
  const isDisabled = !canPublish || busyAction !== null;
  // What runs keeps its full strength.
  const isDimmed = (action: PublishAction) => isDisabled && busyAction !== action;

  // In a row, the label starts from its estimated width and may shrink, while the date starts from
  // its own and takes the spare room. Stacked, neither gets a flex basis, because in a column it
  // would set the height. The lower button has an aria-label only while busy; otherwise its
  // visible text names it.
  return (
    <View style={styles.column}>
      <View style={[styles.laterPill, isStacked && styles.stacked]}>
        <Pressable
          role="button"
          aria-label={`Опубликовать ${day} в ${time}`}
          aria-busy={busyAction === 'later'}
          disabled={isDisabled}
          hitSlop={verticalTouchSlop(PILL_HEIGHT)}
          onPress={onPublishLater}
          style={({ pressed }) => [
            styles.laterAction,
            // Whatever the label says, the date keeps its place.
            !isStacked && { flexShrink: 1, flexBasis: labelWidth },
            (pressed || isDimmed('later')) && styles.dimmed,
          ]}
        >
          <AppText
            variant="composerAction"
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={MIN_TEXT_SCALE}
            style={styles.laterLabel}
          >
            {busyAction === 'later' ? busyLabel : 'Опубликовать позже'}
          </AppText>
        </Pressable>
        <Pressable
          role="button"
          aria-label={`Дата публикации: ${day}, ${time}. Изменить`}
          disabled={busyAction !== null}
          hitSlop={verticalTouchSlop(PILL_HEIGHT - 2 * PILL_INSET)}
          onPress={onPickTime}
          style={({ pressed }) => [
            styles.date,
            !isStacked && { flexGrow: 1, flexBasis: dateWidth },
            pressed && styles.pressed,
          ]}
        >
          <CalendarPlusIcon size={ICON_SIZE} color={styles.icon.color} />
          <AppText
            variant="composerDate"
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={MIN_TEXT_SCALE}
            style={[styles.day, styles.dateText]}
          >
            {day}
          </AppText>
          <View style={styles.dot} />
          <AppText variant="composerDate" numberOfLines={1} style={styles.dateText}>
            {time}
          </AppText>
        </Pressable>
        <InnerStroke color={styles.edge.color} radius={PILL_HEIGHT / 2} />
      </View>
      <Pressable
        role="button"
        aria-label={busyAction === 'now' ? busyLabel : undefined}
        aria-busy={busyAction === 'now'}
        disabled={isDisabled}
        onPress={onPublishNow}
        style={({ pressed }) => [
          styles.now,
          pressed && styles.pressed,
          isDimmed('now') && styles.dimmed,
        ]}
      >
        {busyAction === 'now' ? (
          <ActivityIndicator size="small" color={styles.nowLabel.color} />
        ) : null}
        <AppText variant="composerPublish" style={styles.nowLabel}>
          {busyAction === 'now' ? busyLabel : 'Опубликовать сейчас'}
        </AppText>
      </Pressable>
    </View>
  );
}

/**
 * The automatic left margin of the day pushes day, dot and time to the right end and leaves the
 * icon at the left. The day is also the part that shrinks, so the time stays whole. Entries with
 * nothing but a colour, such as icon and edge, are read for props of icons and strokes.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  column: { gap: SPACE.md },
  laterPill: {
    flexDirection: 'row',
    minHeight: PILL_HEIGHT,
    padding: PILL_INSET,
    borderRadius: PILL_HEIGHT / 2,
    backgroundColor: palette.framedFill,
  },
  stacked: { flexDirection: 'column' },
  laterAction: {
    justifyContent: 'center',
    minHeight: PILL_HEIGHT - 2 * PILL_INSET,
    paddingHorizontal: SPACE.sm,
  },
  laterLabel: { color: palette.contentBody, textAlign: 'center' },
  date: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.xs,
    minHeight: PILL_HEIGHT - 2 * PILL_INSET,
    paddingHorizontal: SPACE.sm,
    borderRadius: PILL_RADIUS,
    backgroundColor: palette.neutralFill,
  },
  icon: { color: palette.composerChipIcon },
  day: { flexShrink: 1, marginLeft: 'auto' },
  dateText: { color: palette.composerLabel },
  dot: {
    width: DOT_SIZE,
    height: DOT_SIZE,
    borderRadius: DOT_SIZE / 2,
    backgroundColor: palette.composerDot,
  },
  edge: { color: palette.composerEdge },
  now: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
    minHeight: 48,
    borderRadius: PILL_RADIUS,
    backgroundColor: palette.tabSelected,
  },
  nowLabel: { color: palette.handwriting },
  pressed: { backgroundColor: palette.neutralFillPressed },
  dimmed: { opacity: palette.disabledOpacity },
}));
