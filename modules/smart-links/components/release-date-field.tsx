/*
 * Lets the user pick, change or clear the release date of the surrounding form. The date itself
 * lives in the form, and only the open state of the calendar is kept here. A line below the field
 * explains what the chosen date means as of today.
 */
import { useState } from 'react';
import { useController } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { formatLongDay, type IsoDay, toIsoDay } from '@/modules/release-editor/lib/release-days';
import { useLinkForm } from '@/modules/smart-links/lib/use-link-form';
import { useToday } from '@/shared/lib/use-current-time';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CalendarSheet } from '@/shared/ui/calendar-sheet';
import { CalendarSolidIcon } from '@/shared/ui/icons/calendar-solid-icon';
import { XmarkSolidIcon } from '@/shared/ui/icons/xmark-solid-icon';
import { PickerField } from '@/shared/ui/picker-field';
import { QuietChip } from '@/shared/ui/quiet-chip';

/**
 * Three cases: no date, a date still ahead, and a date that has come. ISO days sort as text in
 * calendar order, so a plain comparison is enough. With today at 2025-03-10, 2025-03-11 is still
 * ahead, while 2025-03-10 itself already counts as released.
 */
function describeDay(day: IsoDay | null, today: IsoDay): string {
  if (!day) return 'Дата выхода — для пресейвов и напоминаний, можно без неё.';
  return day > today
    ? 'До выхода — пресейвы и «подписаться», после площадки подтянутся сами.'
    : 'Релиз вышел — площадки подтягиваются сами первые трое суток.';
}

export function ReleaseDateField() {
  const { control } = useLinkForm();
  const { field } = useController({ control, name: 'releaseDate' });
  const [isOpen, setIsOpen] = useState(false);
  // Brought to the same form as the field's value, or the comparison with it would mean nothing.
  const today = toIsoDay(useToday());
  // Null stands for no date; the chip that clears the field writes it and is shown only when there
  // is a date.
  const day = field.value;

  return (
    <View style={styles.field}>
      <PickerField
        label="Дата выхода"
        placeholder="Не указана"
        valueText={day ? formatLongDay(day) : undefined}
        icon={CalendarSolidIcon}
        isActive={isOpen}
        onPress={() => setIsOpen(true)}
      />
      <View style={styles.notes}>
        <AppText variant="caption" tone="tertiary" style={styles.note}>
          {describeDay(day, today)}
        </AppText>
        {day ? (
          <QuietChip
            isInline
            icon={XmarkSolidIcon}
            label="Убрать"
            onPress={() => field.onChange(null)}
          />
        ) : null}
      </View>
      <CalendarSheet
        title="Дата выхода"
        isVisible={isOpen}
        selectedDay={day}
        initialDay={today}
        today={today}
        isDaySelectable={() => true}
        onSelect={(picked) => {
          // The pick is stored at once and the sheet closes with it. Closing the sheet without a
          // pick leaves the date as it was. Past days can be picked too.
          field.onChange(picked);
          setIsOpen(false);
        }}
        onClose={() => setIsOpen(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: SPACE.sm },
  notes: { flexDirection: 'row', alignItems: 'flex-start', gap: SPACE.md },
  note: { flex: 1 },
});
