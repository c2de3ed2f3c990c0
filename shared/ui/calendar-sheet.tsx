/*
 * Shows a month as a grid of days in a bottom sheet and reports the day that is pressed. The month
 * on view is local state, set again at each opening and moved by the arrows, while the chosen day
 * belongs to the owner and arrives as a prop. Days are compared as ISO strings, and `Date` objects
 * serve for the month arithmetic. Picking a day neither closes the sheet nor changes the month.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import {
  formatLongDay,
  type IsoDay,
  parseIsoDay,
  readIsoDay,
  toIsoDay,
} from '@/modules/release-editor/lib/release-days';
import { formatMonth } from '@/shared/lib/day-format';
import { twoDigits } from '@/shared/lib/two-digits';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BottomSheet, SHEET_CONTENT_INSET } from '@/shared/ui/bottom-sheet';
import { IconButton } from '@/shared/ui/icon-button';
import { ChevronLeftSolidIcon } from '@/shared/ui/icons/chevron-left-solid-icon';
import { ChevronRightSolidIcon } from '@/shared/ui/icons/chevron-right-solid-icon';
import { LiveRegion } from '@/shared/ui/live-region';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

/**
 * Monday comes first, whereas `getDay()` counts from Sunday as 0. The grid therefore puts
 * (getDay() + 6) % 7 empty cells before day 1: none for a Monday (1), two for a Wednesday (3), six
 * for a Sunday (0).
 */
const WEEKDAYS = ['Пн', 'Вт', 'Ср', 'Чт', 'Пт', 'Сб', 'Вс'];

type CalendarSheetProps = {
  title: string;
  isVisible: boolean;
  selectedDay: IsoDay | null;
  /** Its month is shown while no day is chosen. */
  initialDay: IsoDay;
  today: IsoDay;
  recommendedDay?: IsoDay;
  /**
   * Asked for each day of the shown month at every render, so it should be cheap. A refused day is
   * dimmed and cannot be pressed.
   */
  isDaySelectable: (day: IsoDay) => boolean;
  /** The sheet stays open until its owner closes it. */
  onSelect: (day: IsoDay) => void;
  onClose: () => void;
};

/** A sheet with one month, from which a day is picked. */
export function CalendarSheet({
  title,
  isVisible,
  selectedDay,
  initialDay,
  today,
  recommendedDay,
  isDaySelectable,
  onSelect,
  onClose,
}: CalendarSheetProps) {
  const palette = usePalette();
  const transition = useOverlayTransition({ isVisible, onClose });
  const chosenDay = readIsoDay(selectedDay);
  // Worked out at every render but used just for the first state and at an opening, so a new
  // choice does not move the month while the sheet is open.
  const openingMonth = startOfMonth(chosenDay || initialDay);
  const [month, setMonth] = useState(openingMonth);
  const [wasVisible, setWasVisible] = useState(isVisible);
  // Compares with the previous render and sets state during rendering, so React renders again
  // before it shows anything and the sheet never opens on the month left from last time.
  // `wasVisible` must be updated here, or this would repeat without end. On closing the month is
  // left alone, so it does not change while the sheet goes away.
  if (isVisible !== wasVisible) {
    setWasVisible(isVisible);
    if (isVisible) setMonth(openingMonth);
  }

  const year = month.getFullYear();
  // `Date` carries a month outside 0–11 into the next or previous year: January (0) turned by -1
  // gives December of the year before. Day 1 exists in each month, so no turn can skip one.
  const turn = (count: number) => setMonth(new Date(year, month.getMonth() + count, 1));

  return (
    <BottomSheet transition={transition} title={title}>
      <View style={styles.header}>
        <IconButton
          icon={ChevronLeftSolidIcon}
          iconSize={CHEVRON_SIZE}
          accessibilityLabel="Предыдущий месяц"
          onPress={() => turn(-1)}
        />
        <LiveRegion>
          <AppText variant="contentName" style={{ color: palette.contentText }}>
            {formatMonth(month)}
          </AppText>
        </LiveRegion>
        <IconButton
          icon={ChevronRightSolidIcon}
          iconSize={CHEVRON_SIZE}
          accessibilityLabel="Следующий месяц"
          onPress={() => turn(1)}
        />
      </View>
      <View style={styles.grid}>
        {WEEKDAYS.map((weekday) => (
          <View key={weekday} style={styles.cell}>
            <AppText variant="composerChip" style={{ color: palette.composerFaint }}>
              {weekday}
            </AppText>
          </View>
        ))}
        {Array.from({ length: (month.getDay() + 6) % 7 }, (_, index) => (
          <View key={index} style={styles.cell} />
        ))}
        {listDays(month).map((day) => (
          <DayCell
            key={day}
            day={day}
            isToday={day === today}
            isSelected={day === chosenDay}
            isRecommended={day === recommendedDay}
            isDisabled={!isDaySelectable(day)}
            onPress={() => onSelect(day)}
          />
        ))}
      </View>
      {recommendedDay ? (
        <AppText variant="composerChip" style={[styles.caption, { color: palette.composerFaint }]}>
          Точкой отмечена рекомендуемая дата
        </AppText>
      ) : null}
    </BottomSheet>
  );
}

/**
 * The state always holds the first of a month, which the count of empty cells before day 1 relies
 * on.
 */
function startOfMonth(day: IsoDay): Date {
  const date = parseIsoDay(day);
  date.setDate(1);
  return date;
}

function listDays(month: Date): IsoDay[] {
  // Day 0 of the next month is the last day of this one: for February 2024 the arguments are
  // (2024, 2, 0), which gives 29.
  const count = new Date(month.getFullYear(), month.getMonth() + 1, 0).getDate();
  // Cuts off the two digits of the day, so "2024-02-01" leaves "2024-02-" and index 4 becomes
  // "2024-02-05". The zero in front matters, because the days are matched with `===`.
  const prefix = toIsoDay(month).slice(0, -2);
  return Array.from({ length: count }, (_, index) => prefix + twoDigits(index + 1));
}

type DayCellProps = {
  day: IsoDay;
  isToday: boolean;
  isSelected: boolean;
  isRecommended: boolean;
  isDisabled: boolean;
  onPress: () => void;
};

/**
 * Draws one day as a disc in its cell; the whole cell takes the press. The number is read from the
 * end of the ISO string, so "05" shows as 5. The recommended day is also named in the label for
 * screen readers, since the dot says nothing to them.
 */
function DayCell({ day, isToday, isSelected, isRecommended, isDisabled, onPress }: DayCellProps) {
  const palette = usePalette();
  // Order decides: a chosen day keeps the accent even while pressed, and the fill for today shows
  // when neither applies. The dot switches to the label colour on a chosen day, as it would vanish
  // in the accent.
  const getFill = (isPressed: boolean) => {
    if (isSelected) return palette.accent;
    if (isPressed) return palette.neutralFillPressed;
    return isToday ? palette.framedFill : undefined;
  };

  return (
    <Pressable
      role="button"
      aria-label={isRecommended ? `${formatLongDay(day)}, рекомендуемая дата` : formatLongDay(day)}
      aria-selected={isSelected}
      disabled={isDisabled}
      onPress={onPress}
      style={[styles.cell, isDisabled && { opacity: palette.disabledOpacity }]}
    >
      {({ pressed }) => (
        <View style={[styles.day, { backgroundColor: getFill(pressed) }]}>
          <AppText
            variant="dialogText"
            style={{ color: isSelected ? palette.accentLabel : palette.contentBody }}
          >
            {Number(day.slice(-2))}
          </AppText>
          {isRecommended ? (
            <View
              style={[
                styles.dot,
                { backgroundColor: isSelected ? palette.accentLabel : palette.accent },
              ]}
            />
          ) : null}
        </View>
      )}
    </Pressable>
  );
}

const CHEVRON_SIZE = 14;
const CELL_HEIGHT = 44;
/**
 * A month of 31 days that starts on a Sunday needs 6 + 31 = 37 cells, hence six rows. With the row
 * of weekday names the grid is at least 7 × 44 = 308 high.
 */
const MOST_WEEKS = 6;
/** A hair under a seventh: on some phones seven whole ones round up to more than the row. */
const WEEKDAY_SHARE = '14.285%';
/**
 * Smaller than the cell, so that the discs of two weeks do not touch.
 */
const DAY_SIZE = CELL_HEIGHT - SPACE.xs;
const DOT_SIZE = 4;

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: SHEET_CONTENT_INSET,
  },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    // The month buttons stay under the finger, however many weeks a month touches.
    minHeight: (1 + MOST_WEEKS) * CELL_HEIGHT,
    paddingHorizontal: SHEET_CONTENT_INSET,
  },
  cell: {
    width: WEEKDAY_SHARE,
    height: CELL_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  day: {
    width: DAY_SIZE,
    height: DAY_SIZE,
    borderRadius: DAY_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: {
    position: 'absolute',
    bottom: SPACE.xs,
    width: DOT_SIZE,
    height: DOT_SIZE,
    borderRadius: DOT_SIZE / 2,
  },
  caption: { paddingTop: SPACE.sm, paddingHorizontal: SHEET_CONTENT_INSET },
});
