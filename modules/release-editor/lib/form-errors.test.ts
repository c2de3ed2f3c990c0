/*
 * Checks the summary's priorities: missing draft fields come before track numbers, and those
 * before the general hint. The hole in one track list stands for a faultless second track.
 */
import { describeFormErrors } from '@/modules/release-editor/lib/form-errors';

const error = { type: 'custom', message: 'x' };

it.each([
  [{}, null],
  [
    { releaseDate: error, name: error, tracks: [{ isrc: error }] },
    'Для черновика не хватает: название, дата релиза',
  ],
  [{ upc: error, tracks: [{ isrc: error }, , { isrc: error }] }, 'Исправьте поля в треках: 1, 3'],
  [{ upc: error }, 'Исправьте поля, отмеченные красным'],
])('%#: %s', (errors, text) => {
  expect(describeFormErrors(errors)).toBe(text);
});
