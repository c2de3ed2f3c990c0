import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

/** Asks for a time of the day with the system's own clock; null when the user leaves it. */
export const pickClockTime = (start: Date): Promise<Date | null> =>
  new Promise((resolve) =>
    DateTimePickerAndroid.open({
      value: start,
      mode: 'time',
      is24Hour: true,
      onChange: ({ type }, time) => resolve(type === 'set' && time ? time : null),
    }),
  );
