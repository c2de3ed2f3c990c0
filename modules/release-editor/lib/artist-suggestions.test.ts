/*
 * Checks the ranking: A counts twice, B beats C by being met first, and the draft's names count
 * for nothing.
 */
import { findUsualArtists } from '@/modules/release-editor/lib/artist-suggestions';

it('names the artists of most releases, drafts aside', () => {
  const releases = [
    { status: 'draft', mainArtist: 'C, C' },
    { status: 'published', mainArtist: 'B, A' },
    { status: 'published', mainArtist: 'A' },
    { status: 'published', mainArtist: ' C ' },
  ] as const;
  expect(findUsualArtists(releases)).toEqual(['A', 'B']);
});
