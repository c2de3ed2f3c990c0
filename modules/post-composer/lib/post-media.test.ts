/*
 * Checks which text, if any, refuses a video. Each row overrides a few fields of a video that lies
 * exactly on the size and length limits, so a single extra byte or half a second tips it over.
 */
import { getVideoProblem } from '@/modules/post-composer/lib/post-media';

const VIDEO = { name: 'Клип.MP4', sizeBytes: 400 * 1024 * 1024 };
const META = { durationSeconds: 1800, width: 1920, height: 1080, mimeType: 'video/avc' };
const UNREADABLE = 'Не удалось прочитать «Клип.MP4». Сохраните ролик в MP4 (H.264)';
const UNPLAYABLE = 'Браузеры не воспроизводят видео в этом кодеке. Сохраните ролик в MP4 (H.264)';

it.each([
  ['just fits', {}, {}, null],
  ['has an unnamed codec', {}, { mimeType: null }, null],
  ['has another ending', { name: 'a.avi' }, {}, 'Поддерживаются видео MP4, MOV и WebM'],
  ['is too large', { sizeBytes: VIDEO.sizeBytes + 1 }, {}, '«Клип.MP4» больше 400 МБ'],
  ['is too long', {}, { durationSeconds: 1800.5 }, '«Клип.MP4» длиннее 30 минут'],
  ['plays in no browser', {}, { mimeType: 'video/hevc' }, UNPLAYABLE],
])('a video that %s', (_, video, meta, problem) => {
  expect(getVideoProblem({ ...VIDEO, ...video }, { ...META, ...meta })).toBe(problem);
});

// Name and size are fine here, so the missing facts alone decide.
it('a video without facts could not be read', () => {
  expect(getVideoProblem(VIDEO, null)).toBe(UNREADABLE);
});
