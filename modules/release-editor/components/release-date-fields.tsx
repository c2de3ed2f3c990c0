/*
 * Edits the release day and, below it, the pre-save days of the platforms that the release goes
 * to. The days live in the editor form; local state only tells whether a calendar is open. Picking
 * a release day also rewrites the pre-saves to fit it, so the two must change together. A live
 * release shows its day locked and no pre-saves. `today` is taken once at the top and passed down,
 * so that the checks of one render agree.
 */
import { useState } from 'react';
import { useController, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { FieldColumn } from '@/modules/release-editor/components/field-column';
import {
  canOpenPresave,
  formatLongDay,
  getDefaultPresaveDay,
  getRecommendedReleaseDay,
  type IsoDay,
  isPresaveDaySelectable,
  isReleaseDaySelectable,
  toIsoDay,
} from '@/modules/release-editor/lib/release-days';
import {
  fitPresavesToReleaseDay,
  shipsToVkMusic,
  shipsToYandexMusic,
} from '@/modules/release-editor/lib/release-form';
import { useReleaseLocks } from '@/modules/release-editor/lib/release-locks-context';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import { useToday } from '@/shared/lib/use-current-time';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CalendarSheet } from '@/shared/ui/calendar-sheet';
import { IconButton } from '@/shared/ui/icon-button';
import { CalendarSolidIcon } from '@/shared/ui/icons/calendar-solid-icon';
import { XmarkSolidIcon } from '@/shared/ui/icons/xmark-solid-icon';
import { OptionalAddRow } from '@/shared/ui/optional-add';
import { PickerField } from '@/shared/ui/picker-field';

/**
 * The keys are names of form values, so one name finds the texts here and also reads and writes
 * the day. `isShipped` tells from the platform mode and the manual ids whether the release goes to
 * that platform.
 */
const PRESAVES = {
  yandexPresaveDate: {
    isShipped: shipsToYandexMusic,
    label: 'Pre-save в Яндекс Музыке',
    addLabel: 'Добавить pre-save в Яндекс Музыке',
  },
  vkPresaveDate: {
    isShipped: shipsToVkMusic,
    label: 'Pre-save в VK Музыке',
    addLabel: 'Добавить pre-save в VK Музыке',
  },
};

type PresaveName = keyof typeof PRESAVES;

/**
 * Sets the order on the screen. A pre-save added above has to be added here as well: the type
 * doesn't demand it, and without it the new one would be neither shown nor fitted to the release
 * day.
 */
const PRESAVE_NAMES: PresaveName[] = ['yandexPresaveDate', 'vkPresaveDate'];

export function ReleaseDateFields() {
  const { control, getValues, change } = useEditorForm();
  const { isLive } = useReleaseLocks();
  const { field, fieldState } = useController({ control, name: 'releaseDate' });
  const [isOpen, setIsOpen] = useState(false);
  const today = toIsoDay(useToday());
  const releaseDay = field.value;
  const recommendedDay = getRecommendedReleaseDay(today);

  const pickReleaseDay = (day: IsoDay) => {
    // Worked out before `onChange`, so the values read here still hold the old release day, with
    // the new one passed beside them.
    const presaves = fitPresavesToReleaseDay(getValues(), { releaseDay: day, today });
    field.onChange(day);
    // Writes both pre-saves, including one whose row is hidden by the present choice of platforms,
    // so that it is fitted to the new day too.
    PRESAVE_NAMES.forEach((name) => change(name, presaves[name]));
    setIsOpen(false);
  };

  // An empty release day means that none is picked: the field shows its placeholder, the calendar
  // gets null and the pre-saves, which are counted from that day, are left out.
  return (
    <FieldColumn>
      <PickerField
        isLabelHidden
        label="Дата релиза"
        placeholder="Выберите дату релиза"
        valueText={releaseDay ? formatLongDay(releaseDay) : undefined}
        hint={isLive ? 'Дату выпущенного релиза поменять нельзя' : undefined}
        icon={CalendarSolidIcon}
        error={fieldState.error?.message}
        isDisabled={isLive}
        isActive={isOpen}
        onPress={() => setIsOpen(true)}
      />
      {releaseDay && !isLive ? <PresaveFields releaseDay={releaseDay} today={today} /> : null}
      <CalendarSheet
        title="Дата релиза"
        isVisible={isOpen}
        selectedDay={releaseDay || null}
        initialDay={recommendedDay}
        recommendedDay={recommendedDay}
        today={today}
        isDaySelectable={(day) => isReleaseDaySelectable(day, today)}
        onSelect={pickReleaseDay}
        onClose={() => setIsOpen(false)}
      />
    </FieldColumn>
  );
}

type ReleaseSchedule = { releaseDay: IsoDay; today: IsoDay };

/** One for each platform that the release goes to and that takes pre-saves. */
function PresaveFields(schedule: ReleaseSchedule) {
  const { control } = useEditorForm();
  const [mode, manualIds] = useWatch({ control, name: ['platformMode', 'manualPlatformIds'] });
  // Only the rows are filtered. The day of a platform that is no longer chosen isn't cleared here.
  const shipped = PRESAVE_NAMES.filter((name) => PRESAVES[name].isShipped(mode, manualIds));
  // Otherwise the caption would stand alone, with no pre-save above it.
  if (shipped.length === 0) return null;

  return (
    <>
      {shipped.map((name) => (
        <PresaveField key={name} name={name} {...schedule} />
      ))}
      <AppText variant="caption" tone="tertiary">
        Pre-save открывается не позже чем за 2 дня до релиза.
      </AppText>
    </>
  );
}

function PresaveField({ name, releaseDay, today }: ReleaseSchedule & { name: PresaveName }) {
  const { control, change } = useEditorForm();
  const day = useWatch({ control, name });
  const [isOpen, setIsOpen] = useState(false);
  const { label, addLabel } = PRESAVES[name];
  // Used in two places: the add row writes this day at once, without opening a calendar, and the
  // calendar takes it as its initial day when the user wants another.
  const defaultDay = getDefaultPresaveDay(releaseDay, today);

  // Whether a pre-save can still open matters only for adding one. A day already chosen keeps its
  // row in any case, so it can be changed or removed.
  if (!day) {
    return canOpenPresave(releaseDay, today) ? (
      <OptionalAddRow label={addLabel} onPress={() => change(name, defaultDay)} />
    ) : null;
  }
  // The cross writes null, which brings the add row back if a pre-save can still open.
  return (
    <View style={styles.presave}>
      <View style={styles.day}>
        <PickerField
          label={label}
          placeholder="Выберите дату"
          valueText={formatLongDay(day)}
          icon={CalendarSolidIcon}
          isActive={isOpen}
          onPress={() => setIsOpen(true)}
        />
      </View>
      <IconButton
        icon={XmarkSolidIcon}
        accessibilityLabel={`Убрать: ${label}`}
        onPress={() => change(name, null)}
      />
      <CalendarSheet
        title={label}
        isVisible={isOpen}
        selectedDay={day}
        initialDay={defaultDay}
        today={today}
        isDaySelectable={(other) => isPresaveDaySelectable(other, { releaseDay, today })}
        onSelect={(picked) => {
          change(name, picked);
          setIsOpen(false);
        }}
        onClose={() => setIsOpen(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  presave: { flexDirection: 'row', alignItems: 'flex-end', gap: SPACE.xs },
  day: { flex: 1 },
});
