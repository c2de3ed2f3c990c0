/*
 * Checks how platform names lead to icon views and what unknown names get.
 */
import { CircleMusicNoteSolidIcon } from '@/shared/ui/icons/circle-music-note-solid-icon';
import { getPlatformGlyph } from '@/shared/ui/icons/platform-glyphs';
import { getPlatformIcon } from '@/shared/ui/platform-logo';

// toBe compares identity, so two separately created views that draw the same logo would fail.
it('a platform keeps its icon view, however its name is written', () => {
  expect(getPlatformIcon('spotify')).toBe(getPlatformIcon('Spotify'));
  expect(getPlatformIcon('Spotify')).not.toBe(getPlatformIcon('Deezer'));
});

// Guards against lookups that reach inherited object members.
it('names that every object answers to have no mark', () => {
  expect(getPlatformIcon('constructor')).toBe(CircleMusicNoteSolidIcon);
  expect(getPlatformGlyph('constructor')).toBeNull();
});
