/*
 * Checks which names are offered for a blank credit, in what order and under what label.
 */
import {
  type AuthorField,
  findAuthorSuggestions,
} from '@/modules/release-editor/lib/author-suggestions';

it.each<[string, string[], number, AuthorField, string[]]>([
  ['nobody elsewhere', ['/'], 0, 'author', []],
  [
    'the other credit of the track first',
    ['A/', '/B', 'C/'],
    1,
    'author',
    ['Как автор музыки: B', 'Как в треке 1: A'],
  ],
  [
    'the nearest above, then below, each once',
    ['A/', 'B/', '/', ' B /'],
    2,
    'author',
    ['Как в треке 2: B', 'Как в треке 1: A'],
  ],
  ['below where nothing is above', ['/', '/ ', '/C'], 0, 'composer', ['Как в треке 3: C']],
])('offers %s', (_, credits, index, field, offered) => {
  // Each credit is written as "author/composer", so "/B" has only a composer. In the second case A
  // and B fill the two places and C is left out.
  const tracks = credits.map((credit) => {
    const [author = '', composer = ''] = credit.split('/');
    return { author, composer };
  });
  const suggestions = findAuthorSuggestions(tracks, index, field);
  expect(suggestions.map(({ source, name }) => `${source}: ${name}`)).toEqual(offered);
});
