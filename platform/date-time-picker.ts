/*
 * Shows a modal dialog with a time field and reports the outcome to onChange as the event of an
 * Android picker, whichever way the dialog closes.
 */
import type { AndroidNativeProps } from '@react-native-community/datetimepicker';

import { twoDigits } from '@/shared/lib/two-digits';

const STYLE = `
  border: 0; border-radius: 28px; padding: 24px; font: 16px/1.4 system-ui;
  background: light-dark(#e9edf2, #2b2d31); color: light-dark(#000, #fff);
`;

/** The clock of the phone's system, in a window over the page. */
function open({ value, onChange }: AndroidNativeProps): void {
  const dialog = document.createElement('dialog');
  dialog.style.cssText = STYLE;
  dialog.ariaLabel = 'Выберите время';
  dialog.innerHTML = `
    <form method="dialog">
      <input type="time" aria-label="Время" required>
      <button value="">Отмена</button>
      <button value="set">ОК</button>
    </form>`;
  const input = dialog.querySelector('input')!;
  // The field accepts only two-digit parts: "9:5" would leave it empty, "09:05" fills it.
  input.value = `${twoDigits(value.getHours())}:${twoDigits(value.getMinutes())}`;
  dialog.onclose = () => {
    dialog.remove();
    // Escape and the first button both leave an empty returnValue, so both count as dismissed.
    const isSet = dialog.returnValue === 'set';
    const [hours = 0, minutes = 0] = input.value.split(':').map(Number);
    // A copy, so the caller's date stays as it was. setHours keeps its day and seconds.
    const time = new Date(value);
    if (isSet) time.setHours(hours, minutes);
    const nativeEvent = { timestamp: time.getTime(), utcOffset: 0 };
    onChange?.({ type: isSet ? 'set' : 'dismissed', nativeEvent }, time);
  };
  document.body.append(dialog);
  dialog.showModal();
}

export const DateTimePickerAndroid = { open };
