/*
 * Checks that known keys get Russian names in spite of case and spaces, and that unknown ones come
 * back readable.
 */
import { getCountryName, getPlatformName } from '@/modules/analytics/lib/analytics-names';

// `constructor` would find an inherited function if the tables were read without an own-key check.
it.each([
  [' ru ', 'Россия'],
  ['unknown', 'Неизвестно'],
  ['', 'Неизвестно'],
  ['республика корея', 'Южная Корея'],
  [' Лаос ', 'Лаос'],
  ['Чад', 'Чад'],
  ['xk', 'XK'],
  ['Kosovo', 'Kosovo'],
  ['constructor', 'constructor'],
])('country "%s" is called "%s"', (key, name) => {
  expect(getCountryName(key)).toBe(name);
});

it.each([
  [' Yandex_Music ', 'Яндекс Музыка'],
  [' Unknown FM', ' Unknown FM'],
  ['constructor', 'constructor'],
])('platform "%s" is called "%s"', (key, name) => {
  expect(getPlatformName(key)).toBe(name);
});
