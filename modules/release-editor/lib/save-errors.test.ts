/*
 * Checks how a failed save is put into words: the errors of a premoderation refusal come first,
 * and without them the text falls back to the message of the refusal or to a general one.
 */
import {
  describeSaveError,
  getPremoderationResults,
} from '@/modules/release-editor/lib/save-errors';
import { ApiError } from '@/shared/api/http-client';

const UNKNOWN = 'Не удалось сохранить релиз. Попробуйте ещё раз.';
const refuse = (details: unknown) =>
  new ApiError(422, { code: 'PREMODERATION_FAILED', details }, 'Отказ');
const check = (severity: string, subject_label?: string) => ({
  severity,
  subject_label,
  message: 'мат',
});

// Warnings are no reason for a refusal, so one that holds only a warning shows its own message,
// 'Отказ'.
it.each([
  [refuse({ results: [check('warn', 'Трек 2'), check('error', 'Трек 1')] }), 'Трек 1: мат'],
  [refuse({ results: [check('error', ''), check('error', 'Трек 1')] }), 'мат\nТрек 1: мат'],
  [refuse({ results: [check('warn')] }), 'Отказ'],
  [refuse({ results: 'мат' }), 'Отказ'],
  [refuse(undefined), 'Отказ'],
  [new TypeError('x is undefined'), UNKNOWN],
])('%#: %s', (error, text) => {
  expect(describeSaveError(error)).toBe(text);
});

it.each([[[]], [[check('ok')]], [[null]]])('a refusal with %j gives no reason', (results) => {
  expect(getPremoderationResults(refuse({ results }))).toBeNull();
});
