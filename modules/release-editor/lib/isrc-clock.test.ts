/*
 * Pins down how typed times and ISRCs are read, written and judged, mostly through tables of input
 * and expected result.
 */
import {
  describePreviewStartProblem,
  formatClock,
  formatPreviewStart,
  isIsrcValidOrEmpty,
  normalizeIsrc,
  parseClock,
} from '@/modules/release-editor/lib/isrc-clock';

// A bare number counts as seconds, up to four digits. With a separator, seconds must stay below 60
// and minutes within two digits.
it.each([
  ['0:20', 20],
  ['1.05', 65],
  ['1,05', 65],
  ['1:5', 65],
  ['20', 20],
  ['9999', 9999],
  [' 0:20 ', 20],
  ['12345', null],
  ['1:60', null],
  ['100:00', null],
  ['1.2.3', null],
  ['', null],
])('"%s" is %s seconds', (text, seconds) => {
  expect(parseClock(text)).toBe(seconds);
});

it('writes minutes without hours and cuts fractions', () => {
  expect([20, 65, 125.7, 600, 3600].map(formatClock)).toEqual([
    '0:20',
    '1:05',
    '2:05',
    '10:00',
    '60:00',
  ]);
});

// 5999 is the last start written as a clock, `99:59`; 6000 is the first written in seconds alone.
it('writes the start of a preview as it can be read again', () => {
  const starts = [0, 65, 5999, 6000, 9999];
  expect(starts.map((start) => parseClock(formatPreviewStart(start)))).toEqual(starts);
});

const UNREADABLE = 'Не получилось прочитать время. Напишите его так: 0:20 или 1:05';

// A track of 200.9 seconds counts as 200, so a start at 200 is refused and 199 passes. A zero or
// unknown duration refuses no readable start.
it.each([
  ['3:30', 200, 'Трек длится 3:20, отрывок должен начаться раньше'],
  ['200', 200.9, 'Трек длится 3:20, отрывок должен начаться раньше'],
  ['199', 200.9, null],
  ['0', 0.5, null],
  ['3:30', 0, null],
  ['3:30', null, null],
  ['', 200, UNREADABLE],
])('a preview from "%s" in %s seconds: %s', (text, duration, problem) => {
  expect(describePreviewStartProblem(text, duration)).toBe(problem);
});

// Separators alone count as empty. The refused ones have a digit too few, a digit in the first two
// places, and a letter O among the digits.
it.each([
  ['ru-a1b-25-00001', true],
  ['', true],
  [' - ', true],
  ['RUA1B250000', false],
  ['R1A1B2500001', false],
  ['RUA1B25O0001', false],
])('ISRC "%s": %s', (isrc, isValid) => {
  expect(isIsrcValidOrEmpty(isrc)).toBe(isValid);
});

it('sends an ISRC without what was typed between its parts', () => {
  expect(normalizeIsrc('ru-a1b-25-00001')).toBe('RUA1B2500001');
});
