import { CircleMusicNoteSolidIcon } from './icons/circle-music-note-solid-icon';
import { getPlatformGlyph } from './icons/platform-glyphs';
import { getPlatformIcon } from './platform-logo';

test('a platform keeps its icon view, however its name is written', () => {
  expect(getPlatformIcon('spotify')).toBe(getPlatformIcon('Spotify'));
  expect(getPlatformIcon('Spotify')).not.toBe(getPlatformIcon('Deezer'));
});

test('names that every object answers to have no mark', () => {
  expect(getPlatformIcon('constructor')).toBe(CircleMusicNoteSolidIcon);
  expect(getPlatformGlyph('constructor')).toBeNull();
});
