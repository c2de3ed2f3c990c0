/*
 * Pins the strength check at its edges: seven and eight characters, a missing kind of sign,
 * letters and digits outside ASCII.
 */
import { isPasswordStrong } from '@/modules/account/lib/password-rules';

it.each([
  ['', false],
  ['Passw0r', false],
  ['Passw0rd', true],
  ['Passw0r ', true],
  // An emoji counts as two characters.
  ['Passw0🎹', true],
  ['password1', false],
  ['PASSWORD1', false],
  ['Password', false],
  ['Парольный1', false],
  ['Password١', false],
])('judges "%s"', (password, isStrong) => {
  expect(isPasswordStrong(password)).toBe(isStrong);
});
