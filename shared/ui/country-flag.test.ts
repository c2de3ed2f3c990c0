/*
 * Codes match in upper case only, and an inherited name such as `constructor` isn't a code.
 */
import { hasCountryFlag } from '@/shared/ui/country-flag';

it.each([
  ['KZ', true],
  ['kz', false],
  ['BR', false],
  ['constructor', false],
])('has a flag for "%s": %s', (code, has) => {
  expect(hasCountryFlag(code)).toBe(has);
});
