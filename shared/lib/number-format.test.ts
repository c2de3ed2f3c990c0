/*
 * Checks the number formatters in one table and the Russian plural forms in another. The rows lie
 * mostly at the limits where a unit or the rounding changes.
 */
import { formatBadgeCount } from '@/shared/lib/format-badge-count';
import { formatCompactCount, formatCount, formatRoundedCount } from '@/shared/lib/format-count';
import { formatFileSize } from '@/shared/lib/format-file-size';
import { formatMegabytes } from '@/shared/lib/format-megabytes';
import { pluralizeRu, pluralRu } from '@/shared/lib/plural-ru';

/** Groups of digits are set apart by a no-break space of the locale's choice. */
const plain = (text: string) => text.replace(/[\u00A0\u202F]/g, '_');

// The unit is chosen before rounding: 1,048,575 bytes stay in kilobytes and read 1024. 99,999 is
// below the limit for whole thousands, yet 99.999 with one decimal rounds to 100 as well. A
// negative count is below every limit and gets no unit.
it.each([
  [formatCount, 1234.5, '1_235'],
  [formatCompactCount, 999, '999'],
  [formatCompactCount, 1000, '1 тыс.'],
  [formatCompactCount, 1500, '1,5 тыс.'],
  [formatCompactCount, 999_999, '1_000 тыс.'],
  [formatCompactCount, 1_000_000, '1 млн'],
  [formatCompactCount, 2_345_678, '2,3 млн'],
  [formatCompactCount, -12_000, '-12_000'],
  [formatRoundedCount, 99_999, '100 тыс.'],
  [formatRoundedCount, 99_400, '99,4 тыс.'],
  [formatRoundedCount, 123_456, '123 тыс.'],
  [formatRoundedCount, 999_999, '1_000 тыс.'],
  [formatRoundedCount, 1_250_000, '1,3 млн'],
  [formatBadgeCount, 99, '99'],
  [formatBadgeCount, 100, '99+'],
  [formatFileSize, 0, '1 КБ'],
  [formatFileSize, 1535, '1 КБ'],
  [formatFileSize, 1536, '2 КБ'],
  [formatFileSize, 1_048_575, '1024 КБ'],
  [formatFileSize, 1_048_576, '1,0 МБ'],
  [formatMegabytes, 2_147_483_648, '2048,0 МБ'],
])('%p of %p', (format, value, text) => {
  expect(plain(format(value))).toBe(text);
});

// The last digit decides, except that 11 to 14 take the third form, also in 111 or 1011. The sign
// doesn't matter, and 1.7 goes with 1.
it.each([
  ['трек', [1, 21, 101, 1001, -1, 1.7]],
  ['трека', [2, 3, 4, 22, 34, 104, -3]],
  ['треков', [0, 5, 11, 12, 13, 14, 20, 111, 112, 114, 1011]],
])('%s follows %p', (form, counts) => {
  const forms = ['трек', 'трека', 'треков'] as const;
  expect(counts.map((count) => pluralRu(count, forms))).toEqual(counts.map(() => form));
});

it('a counted noun groups its number', () => {
  expect(plain(pluralizeRu(1000, ['балл', 'балла', 'баллов']))).toBe('1_000 баллов');
});
