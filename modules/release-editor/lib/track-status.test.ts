/*
 * Table-driven check of the one-line status of a track: each row pairs a track and its running
 * work with the expected text. The rows follow the order of precedence, from audio progress
 * through field errors and missing parts to the duration.
 */
import { createEmptyTrack } from '@/modules/release-editor/lib/track-form';
import { getTrackStatus } from '@/modules/release-editor/lib/track-status';

const ready = {
  ...createEmptyTrack(null),
  name: 'x',
  author: 'x',
  composer: 'x',
  hasAudio: true,
  durationSeconds: 200,
};
const quiet = { audioAttempt: null, hasErrors: false, isClipUploading: false };

// Stage "rejected" has no status of its own, so the last row falls through to 200 seconds, "3:20".
it.each([
  [ready, quiet, '3:20'],
  [{ ...ready, durationSeconds: 0 }, quiet, 'Готов'],
  [{ ...ready, author: '', hasAudio: false }, quiet, 'Не хватает: аудио, автор слов'],
  [createEmptyTrack(null), quiet, 'Не хватает: аудио, название +2'],
  [createEmptyTrack(null), { ...quiet, hasErrors: true }, 'Есть ошибки в полях'],
  [
    ready,
    { ...quiet, hasErrors: true, audioAttempt: { stage: 'uploading', progress: 0.426 } },
    'Загрузка 43%',
  ],
  [ready, { ...quiet, audioAttempt: { stage: 'rejected', progress: 1 } }, '3:20'],
] as const)('%#: %s', (track, work, text) => {
  expect(getTrackStatus(track, work).text).toBe(text);
});
