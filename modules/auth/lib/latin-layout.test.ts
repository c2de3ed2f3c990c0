/*
 * Checks that Russian letters turn into the characters of the same keys in both cases, while other
 * characters stay as they are.
 */
import { toLatinLayout } from '@/modules/auth/lib/latin-layout';

it.each([
  ['', ''],
  ['Зфыыцщкв1', 'Password1'],
  ['йцукенгшщзхъфывапролджэячсмитьбюё', "qwertyuiop[]asdfghjkl;'zxcvbnm,.`"],
  ['ЙЦУКЕНГШЩЗХЪФЫВАПРОЛДЖЭЯЧСМИТЬБЮЁ', 'QWERTYUIOP{}ASDFGHJKL:"ZXCVBNM<>~'],
  ['Пе 12-і🎹ї!', 'Gt 12-і🎹ї!'],
  ["qwerty[];',.`", "qwerty[];',.`"],
])('writes "%s" as "%s"', (typed, latin) => {
  expect(toLatinLayout(typed)).toBe(latin);
});
