/*
 * Checks what the field passes on from typing and which props reach its input, found by the spoken
 * label.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { TextField } from '@/shared/ui/text-field';

const LABEL = 'Имя';

// A break between words becomes one space, and a break at the end leaves nothing behind.
it.each([
  ['Лея\nНорд\r\n', 'Лея Норд'],
  ['\r\n', ''],
])('takes the lines %j as %j', async (pasted, text) => {
  const onChangeText = jest.fn();
  await render(<TextField label={LABEL} onChangeText={onChangeText} />);
  await fireEvent.changeText(screen.getByLabelText(LABEL), pasted);
  expect(onChangeText).toHaveBeenCalledWith(text);
});

it('begins no password with a capital', async () => {
  await render(<TextField label={LABEL} isSecure />);
  expect(screen.getByLabelText(LABEL)).toHaveProp('autoCapitalize', 'none');
});

// `Лея Норд` has 8 units, so the limit handed on is the larger of 3 and 8.
it('keeps a text that is longer than what may be typed', async () => {
  await render(<TextField label={LABEL} value="Лея Норд" maxLength={3} />);
  expect(screen.getByLabelText(LABEL)).toHaveProp('maxLength', 8);
});
