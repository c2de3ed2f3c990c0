import { ActivityIndicator, Pressable, View } from 'react-native';

import { formatClockTime, formatScheduleDay } from '@/modules/post-composer/lib/schedule-time';
import type { PublishAction } from '@/modules/post-composer/lib/use-post-composer';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { PILL_RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CalendarPlusIcon } from '@/shared/ui/icons/calendar-plus-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { verticalTouchSlop } from '@/shared/ui/touch-slop';

const PILL_HEIGHT = 42;
const PILL_INSET = 5;
const DOT_SIZE = 3;

type PublishBarProps = {
  scheduleTime: Date;
  busyAction: PublishAction | null;
  /** What the running action says of itself. */
  busyLabel: string;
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
  const day = formatScheduleDay(scheduleTime);
  const time = formatClockTime(scheduleTime);
  const isDisabled = !canPublish || busyAction !== null;
  // What runs keeps its full strength.
  const isDimmed = (action: PublishAction) => isDisabled && busyAction !== action;

  return (
    <View style={styles.column}>
      <View style={styles.laterPill}>
        <Pressable
          role="button"
          aria-label={`Опубликовать ${day} в ${time}`}
          aria-busy={busyAction === 'later'}
          disabled={isDisabled}
          hitSlop={verticalTouchSlop(PILL_HEIGHT)}
          onPress={onPublishLater}
          style={({ pressed }) => [
            styles.laterAction,
            (pressed || isDimmed('later')) && styles.dimmed,
          ]}
        >
          <AppText variant="composerAction" numberOfLines={1} style={styles.laterLabel}>
            {busyAction === 'later' ? busyLabel : 'Опубликовать позже'}
          </AppText>
        </Pressable>
        <Pressable
          role="button"
          aria-label={`Дата публикации: ${day}, ${time}. Изменить`}
          disabled={busyAction !== null}
          hitSlop={verticalTouchSlop(PILL_HEIGHT - 2 * PILL_INSET)}
          onPress={onPickTime}
          style={({ pressed }) => [styles.date, pressed && styles.pressed]}
        >
          <CalendarPlusIcon size={12} color={styles.icon.color} />
          <AppText
            variant="composerDate"
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={0.85}
            style={[styles.day, styles.dateText]}
          >
            {day}
          </AppText>
          <View style={styles.dot} />
          <AppText variant="composerDate" numberOfLines={1} style={styles.dateText}>
            {time}
          </AppText>
        </Pressable>
        <InnerStroke color={styles.edge.color} radius={PILL_RADIUS} />
      </View>
      <Pressable
        role="button"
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

const useThemedStyles = createThemedStyles((palette) => ({
  column: { gap: SPACE.md },
  laterPill: {
    flexDirection: 'row',
    alignItems: 'center',
    height: PILL_HEIGHT,
    padding: PILL_INSET,
    borderRadius: PILL_RADIUS,
    backgroundColor: palette.framedFill,
  },
  laterAction: { justifyContent: 'center', paddingHorizontal: SPACE.md, alignSelf: 'stretch' },
  laterLabel: { color: palette.contentBody },
  date: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: SPACE.sm,
    alignSelf: 'stretch',
    paddingHorizontal: SPACE.md,
    borderRadius: PILL_RADIUS,
    backgroundColor: palette.neutralFill,
  },
  icon: { marginRight: 'auto', color: palette.composerChipIcon },
  day: { flexShrink: 1 },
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
