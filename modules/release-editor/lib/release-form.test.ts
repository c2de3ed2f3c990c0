/*
 * Follows the editor's values through their whole life: made new or from a saved release,
 * validated by the schema, then built into request bodies. `fill` gives values that pass
 * validation, and each case overrides just what it is about. `send` runs the schema before the
 * builders, as they take its parsed output. The remaining cases cover opening saved records and
 * picking the platform ids to send.
 */
import type { AiPart } from '@/modules/release-editor/lib/ai-parts';
import {
  buildCreateReleaseBody,
  buildUpdateReleaseBody,
  createNewReleaseValues,
  createValuesFromRelease,
  DEFAULT_COPYRIGHT,
  type ReleaseEditorValues,
  releaseEditorSchema,
  getSentPlatformIds,
} from '@/modules/release-editor/lib/release-form';
import { makeRelease } from '@/server/releases/make-release';
import type {
  PlatformGroup,
  Release,
} from '@/shared/api/generated/endpoints/release/release-records';

/**
 * Fixed, so that the recommended release day is the same on every run: 23 May 2025.
 */
const TODAY = '2025-05-01';
const named = (...names: string[]) => names.map((name) => ({ name }));

/**
 * A new form lacks a type, a name and a genre, so these are filled in. The spaces around the name
 * show later that parsing trims it.
 */
const fill = (values: Partial<ReleaseEditorValues> = {}): ReleaseEditorValues => ({
  ...createNewReleaseValues(TODAY),
  type: 1,
  name: ' Берег ',
  genreId: 3,
  ...values,
});

/**
 * Errors keyed by dotted path, such as "tracks.1.isrc"; values that pass give an empty object. Of
 * several errors on one path the last is kept.
 */
function listErrors(values: ReleaseEditorValues) {
  const issues = releaseEditorSchema.safeParse(values).error?.issues ?? [];
  return Object.fromEntries(issues.map(({ path, message }) => [path.join('.'), message]));
}

/**
 * The three bodies that one form can lead to: for a new release, for a saved one and for one that
 * is live.
 */
const send = (values: Partial<ReleaseEditorValues> = {}) => {
  // `parse` throws on invalid values, so a case with a bad override fails here and not in the
  // builders.
  const draft = releaseEditorSchema.parse(fill(values));
  // As JSON: what is left out of a body is not there.
  return JSON.parse(
    JSON.stringify({
      create: buildCreateReleaseBody(draft, [22]),
      update: buildUpdateReleaseBody(draft, { platformIds: [22], isLive: false }),
      live: buildUpdateReleaseBody(draft, { platformIds: [22], isLive: true }),
    }),
  );
};

// The name holds only spaces to show that it is trimmed before its length is checked.
it('asks a draft for its type, title, genre and day alone', () => {
  expect(listErrors({ ...createNewReleaseValues(TODAY), name: '  ', releaseDate: '' })).toEqual({
    type: 'Тип релиза обязателен для сохранения черновика',
    name: 'Название релиза обязательно для сохранения черновика',
    genreId: 'Жанр обязателен для сохранения черновика',
    releaseDate: 'Дата релиза обязательна для сохранения черновика',
  });
  // The other half of the rule: with those fields filled in, nothing else is demanded, not even an
  // artist.
  expect(listErrors(fill())).toEqual({});
});

it('names every track field that can be wrong', () => {
  const [track] = createNewReleaseValues(TODAY).tracks;
  // The first track stays valid, so the paths must point to index 1.
  const tracks = [track!, { ...track!, isrc: 'X', previewStart: '' }];
  expect(Object.keys(listErrors(fill({ tracks })))).toEqual([
    'tracks.1.isrc',
    'tracks.1.previewStart',
  ]);
});

// Empty is allowed, and spaces around the digits are trimmed before the pattern is applied. Eleven
// digits, or a letter as the twelfth character, are refused.
it.each([
  ['', true],
  [' 4607000000001 ', true],
  ['460700000000', true],
  ['46070000000', false],
  ['46070000000a', false],
])('UPC "%s": %s', (upc, isValid) => {
  expect(listErrors(fill({ upc }))).toEqual(isValid ? {} : { upc: 'UPC — это 12 или 13 цифр' });
});

it('leaves blanks out of a new release, and empties them in a saved one', () => {
  // A creation leaves blank fields undefined, which JSON drops, while an update sends null to
  // clear what the server holds. A blank label falls back to the default.
  const { create, update } = send({ version: '  ', labelName: ' ' });
  expect(create).toMatchObject({ name: 'Берег', copyright: DEFAULT_COPYRIGHT, genreId: 3 });
  expect(create).not.toHaveProperty('version');
  expect(create).not.toHaveProperty('upc');
  expect(update).toMatchObject({ version: null, upc: null });
});

it('names each artist once', () => {
  // The blank row disappears, " C " is trimmed, and B stays a main artist only.
  const { create } = send({
    mainArtists: named('A', ' ', 'B'),
    additionalArtists: named('B', ' C '),
  });
  expect(create).toMatchObject({
    mainArtist: 'A',
    mainArtists: ['A', 'B'],
    additionalArtists: ['C'],
    artists: [
      { pseudonym: 'A', isHeadArtist: true },
      { pseudonym: 'B', isHeadArtist: true },
      { pseudonym: 'C', isHeadArtist: false },
    ],
  });
});

/**
 * Both days are far enough before the recommended release day, and they differ so that swapped
 * fields would show.
 */
const PRESAVES = { yandexPresaveDate: '2025-05-16', vkPresaveDate: '2025-05-15' };

// An empty manual list counts as every platform and keeps both days. With [72] alone only VK Music
// keeps its day, and foreign platforms keep neither.
it.each([
  [{ platformMode: 'all' }, PRESAVES],
  [{ platformMode: 'manual', manualPlatformIds: [] }, PRESAVES],
  [
    { platformMode: 'manual', manualPlatformIds: [72] },
    { ...PRESAVES, yandexPresaveDate: null },
  ],
  [{ platformMode: 'foreign' }, { yandexPresaveDate: null, vkPresaveDate: null }],
] as const)('sends pre-saves to whom the release goes: %j', (choice, expected) => {
  const { create, update } = send({ ...PRESAVES, ...choice } as Partial<ReleaseEditorValues>);
  expect([create, update]).toEqual([
    expect.objectContaining(expected),
    expect.objectContaining(expected),
  ]);
});

it('says nothing about the delivery of a live release', () => {
  const { live } = send(PRESAVES);
  // The inner matcher accepts a list with at least one such key, so its negation demands that
  // there is none.
  expect(Object.keys(live)).not.toEqual(
    expect.arrayContaining([expect.stringMatching(/platforms|Presave/)]),
  );
});

it('opens a saved release as it was left', () => {
  // Awkward on purpose: B is credited twice, the genre is 0, the label is blank, the tracks are
  // out of order and there is an AI artwork flag without a cover.
  const release = makeRelease({
    key: 'shore',
    name: 'Берег',
    age: 1,
    status: 'draft',
    mainArtist: 'A, B',
    additionalArtist: 'B, C',
    copyright: '',
    genreId: 0,
    releaseDate: '2025-05-23T21:00:00.000Z',
    platforms: [22],
    imageKey: null,
    isAiArtwork: true,
    tracks: [
      { name: 'Вторая', trackNumber: 2, mainArtist: 'A, B', additionalArtist: 'C' },
      { name: 'Первая', trackNumber: 1, mainArtist: 'A' },
    ],
  });
  // No catalogue is given, so [22] can match no preset and opens as a manual choice. "Первая" has
  // its own artists because its credit differs from the release's; "Вторая" repeats it and so
  // stores none.
  expect(createValuesFromRelease(release, [])).toMatchObject({
    mainArtists: named('A', 'B'),
    additionalArtists: named('C'),
    labelName: DEFAULT_COPYRIGHT,
    genreId: null,
    releaseDate: '2025-05-23',
    platformMode: 'manual',
    manualPlatformIds: [22],
    aiArtworkAnswer: null,
    tracks: [
      { name: 'Первая', hasOwnArtists: true, mainArtists: named('A') },
      { name: 'Вторая', hasOwnArtists: false, mainArtists: [] },
    ],
  });
});

it('a saved release can be saved whatever its record leaves out', () => {
  const film = '/api/files/1.mov';
  // Only these few fields are carried over, to leave the rest of the record undefined.
  const { id, status, name, genreId, releaseDate, type, mainArtist } = makeRelease({
    key: 'shore',
    name: 'Берег',
    age: 1,
  });
  const record = { id, status, name, genreId, releaseDate, type, mainArtist, videoKey: film };
  // The track has just an id, a name and a clip; everything else must get a value that the schema
  // accepts.
  const tracks = [{ id: 'track', name: 'Берег', clipKey: film }];
  const values = createValuesFromRelease({ ...record, tracks } as Release, []);
  expect(listErrors(values)).toEqual({});
});

it('platforms chosen by hand go out without those that refuse neural networks, or not at all', () => {
  const platforms = [
    { id: 20, title: 'Apple Music', isRussian: false },
    { id: 22, title: 'Яндекс Музыка', isRussian: true },
  ];
  const groups = [{ platforms }] as PlatformGroup[];
  // Hides the outer `send` within this case, where only the choice of platforms matters.
  const send = (isAiGenerated: boolean, aiParts: AiPart[], known: PlatformGroup[]) =>
    getSentPlatformIds(
      { platformMode: 'manual', manualPlatformIds: [20], isAiGenerated, aiParts },
      known,
    );
  // Apple Music alone was ticked and is refused, which would leave an empty list, meaning every
  // platform. The Russian ones are sent in its place.
  expect(send(true, ['music'], groups)).toEqual([22]);
  expect(send(false, [], groups)).toEqual([20]);
  // With a fresh answer and no catalogue nothing can be filtered, so the list is empty. Without
  // named parts, as in the next line, the saved choice goes out unchanged.
  expect(send(true, ['music'], [])).toEqual([]);
  expect(send(true, [], [])).toEqual([20]);
});
