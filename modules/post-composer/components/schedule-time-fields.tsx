/*
 * Edits one moment through two fields, one for the day and one for the time of day. The parent
 * holds the value: a choice is merged into the current time, goes up through onChange and comes
 * back as the time prop. The only state kept here is which picker is open.
 */
import { useState } from 'react';

import {
  formatClockTime,
  getScheduleDayBounds,
  getScheduleTimeProblem,
  moveToClockTime,
  moveToDay,
} from '@/modules/post-composer/lib/schedule-time';
import { formatLongDay, toIsoDay } from '@/modules/release-editor/lib/release-days';
import { pickClockTime } from '@/shared/lib/pick-clock-time';
import { useToday } from '@/shared/lib/use-current-time';
import { CalendarSheet } from '@/shared/ui/calendar-sheet';
import { CalendarSolidIcon } from '@/shared/ui/icons/calendar-solid-icon';
import { ClockSolidIcon } from '@/shared/ui/icons/clock-solid-icon';
import { PickerField } from '@/shared/ui/picker-field';

type ScheduleTimeFieldsProps = { time: Date; onChange: (time: Date) => void };

/** The day and the hour at which a post comes out. */
export function ScheduleTimeFields({ time, onChange }: ScheduleTimeFieldsProps) {
  const { first, last } = getScheduleDayBounds(useToday());
  // One value for both pickers, so they can't be active at once. 'day' shows the CalendarSheet
  // below, while 'clock' only marks its field as long as pickClockTime is pending.
  const [openPicker, setOpenPicker] = useState<'day' | 'clock' | null>(null);
  const day = toIsoDay(time);

  // The field stops being active as soon as the picker settles on a result, chosen or not. Without
  // a chosen time onChange isn't called.
  const chooseClockTime = async () => {
    setOpenPicker('clock');
    const clock = await pickClockTime(time);
    setOpenPicker(null);
    if (clock) onChange(moveToClockTime(time, clock));
  };

  return (
    <>
      <PickerField
        label="Дата публикации"
        placeholder="Дата"
        valueText={formatLongDay(day)}
        icon={CalendarSolidIcon}
        isActive={openPicker === 'day'}
        onPress={() => setOpenPicker('day')}
      />
      <PickerField
        label="Время публикации"
        placeholder="Время"
        valueText={formatClockTime(time)}
        icon={ClockSolidIcon}
        error={getScheduleTimeProblem(time) ?? undefined}
        isActive={openPicker === 'clock'}
        onPress={() => void chooseClockTime()}
      />
      <CalendarSheet
        title="Дата публикации"
        isVisible={openPicker === 'day'}
        selectedDay={day}
        initialDay={day}
        today={first}
        isDaySelectable={(each) => each >= first && each <= last}
        onSelect={(chosen) => {
          // The calendar's visibility hangs on openPicker, so a choice has to reset it as well as
          // report the new day.
          onChange(moveToDay(time, chosen));
          setOpenPicker(null);
        }}
        onClose={() => setOpenPicker(null)}
      />
    </>
  );
}
