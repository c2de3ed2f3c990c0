/*
 * Checks how link data changes shape around the editor: from a release, a look-up or a stored link
 * into form values, through validation, and out as a create or update body. Many cases start from
 * one untidy form, and the stored links are derived from it by the same conversion that builds a
 * create body. The last table tests which texts pass as record ids.
 */
import {
  createEmptyValues,
  createTargetDraft,
  createValuesFromLink,
  createValuesFromRelease,
  linkEditorSchema,
  mergeUpcLookup,
  pickFreePlatform,
  PLATFORM_IDS,
  type SmartLinkFormValues,
  toCreatePayload,
  toUpdatePayload,
} from '@/modules/smart-links/lib/smart-link-editor';
import { isRecordId, type SmartLink } from '@/modules/smart-links/lib/smart-links-api';

/**
 * Each oddity has an outcome below: the slug is lowered, the title trimmed, the blank artist left
 * out, and the vk button dropped for its blank address.
 */
const VALUES: SmartLinkFormValues = {
  ...createEmptyValues(),
  slug: 'Pesnya',
  title: ' Песня ',
  artistName: '  ',
  targets: [
    { ...createTargetDraft('yandex', 'ya.example/1'), stage: 'presave' },
    createTargetDraft('vk', ' '),
    { ...createTargetDraft('apple', 'HTTP://apple.example'), color: '#FF0000' },
  ],
};

/**
 * The order of the spreads matters: the nulls stand in for members that the payload leaves out,
 * and changes comes last so that a case can override anything.
 */
const store = (values: SmartLinkFormValues, changes: Partial<SmartLink> = {}): SmartLink => ({
  id: '1',
  isPublished: true,
  createdAt: '',
  artistName: null,
  artworkUrl: null,
  releaseDate: null,
  upc: null,
  sourceReleaseId: null,
  ...toCreatePayload(values, null),
  ...changes,
});

it('a new link sends what is there, and no stages without a release day', () => {
  // The apple button is third in the form but gets sortOrder 1, since places are counted after the
  // vk button has gone.
  expect(toCreatePayload(VALUES, 'release')).toEqual({
    kind: 'release',
    domain: VALUES.domain,
    slug: 'pesnya',
    title: 'Песня',
    sourceReleaseId: 'release',
    targets: [
      { platform: 'yandex', url: 'https://ya.example/1', sortOrder: 0 },
      { platform: 'apple', url: 'HTTP://apple.example', color: '#FF0000', sortOrder: 1 },
    ],
  });
  expect(toCreatePayload({ ...VALUES, releaseDate: '2026-01-02' }, null)).toMatchObject({
    releaseDate: '2026-01-02',
    targets: [{ stage: 'presave' }, {}],
    content: { reminders: { telegram: true, email: false } },
  });
});

describe('a stored link', () => {
  const dated = store({ ...VALUES, releaseDate: '2026-01-02' }, { artistName: 'Лея' });
  // Read back from the stored link, so form and link agree until a row changes one of them.
  const form = createValuesFromLink(dated);

  it.each<[string, Partial<SmartLinkFormValues>, Partial<SmartLink>, object]>([
    ['nothing', {}, {}, {}],
    ['a cleared artist', { artistName: ' ' }, {}, { artistName: null }],
    [
      'a day that goes, and the stages with it',
      { releaseDate: null },
      {},
      { releaseDate: null, targets: toCreatePayload(VALUES, null).targets },
    ],
    [
      'reminders, beside what else the service keeps there',
      { reminders: { telegram: true, email: true } },
      { content: { theme: null, order: [null], reminders: { telegram: true, email: false } } },
      { content: { theme: null, order: [null], reminders: { telegram: true, email: true } } },
    ],
    [
      'reminders that were never stored',
      {},
      { content: null },
      { content: { reminders: form.reminders } },
    ],
    [
      'buttons that were counted from 1',
      {},
      { targets: dated.targets.map((target, index) => ({ ...target, sortOrder: index + 1 })) },
      { targets: dated.targets },
    ],
  ])('sends %s', (_, typed, stored, changes) => {
    // The whole body is compared, so each row also shows that unchanged members stay out of it.
    expect(toUpdatePayload({ ...form, ...typed }, { ...dated, ...stored })).toEqual(changes);
  });

  it('shows its buttons in their order', () => {
    const targets = [...dated.targets].reverse();
    expect(createValuesFromLink({ ...dated, targets })).toEqual(form);
  });
});

it('a link can be saved though its record leaves out what it has not', () => {
  // Both members are undefined in the record. The schema accepts null but not undefined, so this
  // passes only because createValuesFromLink fills in nulls.
  const { artworkUrl, releaseDate, ...record } = store({ ...VALUES, slug: 'song' });
  expect(linkEditorSchema.safeParse(createValuesFromLink(record)).error).toBeUndefined();
});

it('a look-up fills what is empty, and adds the platforms that are missing', () => {
  const lookup = {
    found: true,
    title: 'Другая',
    artistName: 'Лея',
    artworkUrl: 'https://a.example',
    links: { yandex: 'https://other.example', deezer: 'https://deezer.example', tidal: '@leya' },
  };
  const { values, addedPlatforms } = mergeUpcLookup(VALUES, lookup);
  expect(addedPlatforms).toEqual(['deezer']);
  expect(values).toEqual({
    ...VALUES,
    title: 'Песня',
    artistName: 'Лея',
    artworkUrl: 'https://a.example',
    targets: [...VALUES.targets, createTargetDraft('deezer', 'https://deezer.example')],
  });
});

it('a link from a release leaves out addresses that are blank', () => {
  const links = { vk: 'https://vk.example', zvuk: ' ' };
  const release = { title: 'Ёлка', artworkUrl: null, releaseDate: null, links };
  expect(createValuesFromRelease(release)).toMatchObject({
    slug: 'elka',
    title: 'Ёлка',
    upc: '',
    targets: [{ platform: 'vk' }],
  });
});

it.each<[string[], string]>([
  [[], 'yandex'],
  [['yandex', 'zvuk'], 'vk'],
  [[...PLATFORM_IDS], 'yandex'],
])('beside buttons for %p, the next one is for %s', (used, next) => {
  expect(pickFreePlatform(used.map((platform) => ({ platform })))).toBe(next);
});

it.each<[Partial<SmartLinkFormValues>, string | undefined]>([
  [{}, undefined],
  [{ slug: ' a ' }, 'Адрес — от 3 символов'],
  [{ slug: 'my song' }, 'Только латиница, цифры и дефис'],
  [{ title: ' ' }, 'Укажите название'],
  [{ upc: '1234567' }, 'UPC — от 8 до 14 цифр'],
  [{ targets: [createTargetDraft('telegram', '@leya')] }, 'Проверьте адрес ссылки'],
])('%p is refused with %p', (typed, message) => {
  // The first row passes although the vk button has a blank address: such a button is allowed in
  // the form and left out on sending.
  const values = { ...VALUES, slug: 'song', ...typed };
  expect(linkEditorSchema.safeParse(values).error?.issues[0]?.message).toBe(message);
});

it.each([
  ['3f2c-1', true],
  ['..', false],
  ['', false],
  ['a/b', false],
  ['a%2Fb', false],
  [undefined, false],
])('%p can be an id: %p', (id, isId) => {
  // 'a%2Fb' is refused for its percent sign: decoded, it would hold a slash and split the path.
  expect(isRecordId(id)).toBe(isId);
});
