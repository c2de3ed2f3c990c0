/*
 * Pins the video rules to their exact limits and to the full text that users read. Plain values go
 * in and strings or null come out, with nothing mocked, so a reworded message or a shifted limit
 * fails here.
 */
import {
  describeResolutionWarning,
  describeVideoDetails,
  describeVideoProblem,
  formatVideoSize,
  type VideoKind,
} from '@/modules/release-editor/lib/video-rules';

const LIMIT = 5368709120;

// The limit itself still passes and one byte more does not. The third row breaks both album rules
// and expects the format text, because the extension is judged before the size.
it.each<[name: string, sizeBytes: number, kind: VideoKind, problem: string | null]>([
  ['Clip.MP4', LIMIT, 'clip', null],
  ['Clip.MP4', LIMIT + 1, 'clip', 'Клип больше 5 ГБ'],
  ['Clip.MP4', LIMIT + 1, 'album', 'Видео к релизу принимается только в формате .mov'],
  ['film.mov', LIMIT + 1, 'album', 'Видео больше 5 ГБ'],
  ['video', 1, 'clip', 'Клип принимается в форматах .mov, .mp4 и .avi'],
])('judges %s of %d bytes as %s', (name, sizeBytes, kind, problem) => {
  expect(describeVideoProblem({ name, sizeBytes }, kind)).toBe(problem);
});

// Zero bytes still read as 1 МБ, and one byte short of a gigabyte rounds up to 1024 МБ instead of
// switching units.
it.each([
  [0, '1 МБ'],
  [1073741823, '1024 МБ'],
  [1073741824, '1,0 ГБ'],
  [LIMIT, '5,0 ГБ'],
])('writes %d bytes', (bytes, text) => {
  expect(formatVideoSize(bytes)).toBe(text);
});

const picture = (width: number, height: number) => ({
  durationSeconds: 61,
  width,
  height,
  mimeType: null,
});

it('describes only what it knows', () => {
  expect(describeVideoDetails({ meta: picture(1920, 1080), sizeBytes: null })).toBe(
    '1:01 · 1920×1080',
  );
  // A width of 0 stands for an unknown picture size, so that part is left out.
  expect(describeVideoDetails({ meta: picture(0, 0), sizeBytes: 5e6 })).toBe('1:01 · 5 МБ');
  expect(describeVideoDetails({ meta: null, sizeBytes: null })).toBe('');
});

it.each([
  [1920, 1080, null],
  [0, 0, null],
  [1080, 1080, 'Клип 1080×1080. Площадки принимают клипы 1920×1080, такой могут не принять'],
  [
    1080,
    1920,
    'Клип вертикальный, 1080×1920. Площадки принимают горизонтальные клипы 1920×1080, такой могут не принять',
  ],
])('warns of a picture of %d×%d', (width, height, warning) => {
  expect(describeResolutionWarning('clip', picture(width, height))).toBe(warning);
});
