/*
 * Checks the texts that found items turn into, then the two functions that drop repeated results.
 * The small readers fill in the fields that don't matter to a case, and each row of the table
 * compares only a title and a description. The last test looks at which items remain, and in what
 * order.
 */
import {
  dropSinglesShownAsTracks,
  removeHitsShownAbove,
  type SearchHit,
  toEcosystemPostHit,
  toForumHit,
  toNewsHit,
  toProductHit,
  toReleaseHit,
  toTrackHit,
  toTransactionHit,
} from '@/modules/search/lib/search-hits';

/**
 * Long enough to be cut at 60 for the title, while the 40 characters left fit the description
 * whole.
 */
const LONG =
  'Сто знаков о том, как мы выбирали название для песни, и почему в итоге оставили самое первое из всех';

const readPost = (title: string | null, content: string | null) =>
  toEcosystemPostHit({ id: '1', title, content, repostsCount: 0, isReposted: false });

const readProduct = (price: string | number, currency: string | null) =>
  toProductHit({ id: '1', name: 'Плакат', price, currency, isRecurring: false });

const readRelease = (type: string, artist: string | null, year: number | null) =>
  toReleaseHit({ id: '1', title: 'Иней', type, artist, year, coverKey: null });

const track = { id: 't', title: 'Иней', artist: 'Ирма', coverKey: null, releaseId: 'r' };

// In "— Зима" the title starts at index 2, near enough to the start to be cut off; in "Скоро Зима"
// it starts at 6, so the text stays whole. The string "0.00" is truthy, so the price has to be
// turned into a number before it is tested. The thousands are parted by a no-break space, hence
// the escape.
it.each<[string, SearchHit | null, [title: string, description: string | null] | null]>([
  [
    'a post without a title',
    readPost(null, `<p>${LONG}</p>`),
    [LONG.slice(0, 60), LONG.slice(60).trim()],
  ],
  [
    'a post that opens with its title',
    readPost('Зима', '<b>— Зима</b><p>Пора</p>'),
    ['Зима', 'Пора'],
  ],
  ['a post that names it later', readPost('Зима', 'Скоро Зима'), ['Зима', 'Скоро Зима']],
  ['an empty post', readPost(null, null), ['Пост', null]],
  ['a version', toTrackHit({ ...track, version: 'Live' }), ['Иней Live', 'Ирма']],
  ['a release', readRelease('ALBUM', 'Ирма', 2026), ['Иней', 'Ирма · Альбом · 2026']],
  ['a release of an unknown type', readRelease('mixtape', null, null), ['Иней', '']],
  ['a price', readProduct('1490.50', ''), ['Плакат', '1\u00a0490,5 ₽']],
  ['no price', readProduct('0.00', 'RUB'), ['Плакат', null]],
  [
    'an operation without a name',
    toTransactionHit({
      id: '1',
      type: 'bonus',
      status: '',
      amount: -5,
      currency: 'BONUS',
      description: '',
      date: '',
    }),
    ['Транзакция', '−5 Б'],
  ],
  [
    'an empty message',
    toForumHit({ id: '1', message: '', forumId: 'f', forumName: '' }),
    ['Сообщение', 'Форум'],
  ],
  ['what isn’t news', toNewsHit({ type: 'knowledge', id: '1', title: 'Статья' }), null],
])('%s', (_, hit, texts) => {
  // `hit &&` passes null through, so the item that isn't news can be compared with null.
  expect(hit && [hit.title, hit.description]).toEqual(texts);
});

it('leaves out singles that their tracks stand for, and what a group further up leads to', () => {
  const release = { title: '', artist: null, year: null, coverKey: null };
  // Only the first is both a single and the release of the track. The second shares its id but is
  // an EP, and the third is a single that no track belongs to.
  const releases = [
    { ...release, id: 'r', type: 'single' },
    { ...release, id: 'r', type: 'ep' },
    { ...release, id: 'other', type: 'single' },
  ];
  expect(dropSinglesShownAsTracks(releases, [{ ...track, version: null }])).toEqual(
    releases.slice(1),
  );

  // Two products with different ids but the same target, the shop. Both stay in the first group,
  // and the card goes from the second, where the post remains.
  const [poster, card] = ['poster', 'card'].map((id) => ({ ...readProduct(1, null), id }));
  const post = readPost('Зима', null);
  const groups = [
    { key: 'a', label: '', hits: [poster!, card!] },
    { key: 'b', label: '', hits: [card!, post] },
  ];
  expect(removeHitsShownAbove(groups).map(({ hits }) => hits)).toEqual([[poster, card], [post]]);
});
