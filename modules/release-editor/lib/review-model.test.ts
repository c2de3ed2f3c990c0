/*
 * Checks the review from form values and server remarks through to the heading and the submit
 * blocker. Most cases start from one blank release and change just the values or inputs they are
 * about. Expectations quote the Russian texts, so rewording a title in the model breaks them.
 */
import { keepFixedChecks } from '@/modules/release-editor/lib/live-checks';
import {
  createNewReleaseValues,
  type ReleaseEditorValues,
} from '@/modules/release-editor/lib/release-form';
import {
  buildReview,
  describeReviewHeading,
  describeSubmitBlocker,
  findFixForField,
  type ReviewItem,
} from '@/modules/release-editor/lib/review-model';
import type { PremoderationCheck } from '@/shared/api/generated/endpoints/release/premoderation';

const BLANK = createNewReleaseValues('2025-05-01');
const [BLANK_TRACK] = BLANK.tracks;

/**
 * Inputs that add no open line of their own: one platform id is enough for the platforms row to be
 * done, and there are no server remarks.
 */
const NOTHING_ELSE = {
  platformIds: [22],
  platformProblem: null as string | null,
  isPlatformCatalogFailed: false,
  isLive: false,
  uploadingClipTrackIds: [],
  liveResults: [],
  shownChecks: [],
};

/**
 * Both merges are shallow, so a case that passes tracks replaces the whole list; withTrack builds
 * such a list from the blank track.
 */
const review = (
  values: Partial<ReleaseEditorValues>,
  rest: Partial<typeof NOTHING_ELSE & { liveResults: PremoderationCheck[] }> = {},
) => buildReview({ ...NOTHING_ELSE, ...rest, values: { ...BLANK, ...values } });

/**
 * A track's title only names it, while its detail says what is missing, so the detail is
 * preferred.
 */
const listOpen = (items: ReviewItem[]) =>
  items.filter(({ isDone }) => !isDone).map(({ title, detail }) => detail ?? title);

const withTrack = (track: Partial<typeof BLANK_TRACK>) => [{ ...BLANK_TRACK!, ...track }];

// Seven release rows and one track line are open. Language and date are already filled, and the
// platforms row counts as done while the AI question is unanswered.
it('a new release lacks eight things, its blank track among them', () => {
  const { blockingItems, blockingCount } = review({});
  expect(listOpen(blockingItems)).toEqual([
    'Выберите тип релиза',
    'Укажите название релиза',
    'Укажите исполнителя',
    'Выберите жанр',
    'Ответьте, использовали ли вы нейросети',
    'Загрузите обложку',
    'Ответьте, создала ли обложку нейросеть',
    'Не хватает: аудио, название, автор слов, автор музыки',
  ]);
  expect(blockingCount).toBe(8);
  expect(blockingItems.at(-1)?.fix).toEqual({ kind: 'track', index: 0, parts: null });
});

// The cases follow the order of the checks in arePlatformsChosen: an unanswered AI question or a
// live release passes at once, then a problem blocks, then any id passes, and a failed catalog
// excuses an empty list outside manual mode.
it.each([
  { values: { aiAnswer: null, platformMode: 'manual' }, platformIds: [], open: null },
  { values: { platformMode: 'manual' }, platformIds: [], open: 'Выберите площадки' },
  { values: {}, platformIds: [], open: 'Список площадок ещё загружается' },
  { values: {}, platformIds: [], isPlatformCatalogFailed: true, open: null },
  { values: {}, platformIds: [], platformProblem: 'Не сохранить', open: 'Не сохранить' },
  { values: {}, platformIds: [22], open: null },
  { values: { platformMode: 'manual' }, platformIds: [], isLive: true, open: null },
] as const)('platforms: $open', ({ values, open, ...rest }) => {
  // The AI answer is filled in first because null would mark the row done before the platforms are
  // looked at; the first case puts null back on purpose.
  const { blockingItems } = review(
    { aiAnswer: 'no', ...values },
    { ...rest, platformIds: [...rest.platformIds] },
  );
  const { title, isDone } = blockingItems.find(({ key }) => key === 'platforms')!;
  expect(isDone ? null : title).toBe(open);
});

// With just a name, both missing authors fold into one 'authors' part. In the second case
// everything is filled, but 'RU' is not a valid ISRC.
it.each([
  [{ name: 'Hello' }, ['audio', 'authors']],
  [{ name: 'Hello', hasAudio: true, author: 'A', composer: 'B', isrc: 'RU' }, ['isrc']],
])('a track that was begun opens what it lacks: %j', (track, parts) => {
  const { blockingItems } = review({ tracks: withTrack(track) });
  expect(blockingItems.at(-1)?.fix).toMatchObject({ parts });
});

// A release field without an entry gives null, whereas an unlisted track field such as
// is_focus_track falls back to the name part.
it.each([
  ['release_date', { kind: 'release', field: 'date' }],
  ['platforms', null],
  ['tracks.3.is_focus_track', { kind: 'track', index: 3, parts: ['name'] }],
  ['tracks.12.lyrics', { kind: 'track', index: 12, parts: ['lyrics'] }],
])('the server names %s', (field, fix) => expect(findFixForField(field)).toEqual(fix));

const check = (check_code: string, message = ''): PremoderationCheck => ({
  check_code,
  severity: 'warn',
  subject_type: 'release',
  field: 'title',
  message,
});

// 'a' is absent from the live results, so it stays first as done; 'b' keeps its place but takes
// the newer message; 'c' is added at the end. An empty message is replaced by a general title.
it('a mended warning keeps its place, and only the others count', () => {
  const liveResults = [check('c'), check('b', 'newer')];
  const shownChecks = keepFixedChecks([check('a'), check('b')], liveResults);
  const { warnItems, warnCount } = buildReview({
    ...NOTHING_ELSE,
    liveResults,
    shownChecks,
    values: BLANK,
  });
  expect(warnItems.map(({ title, isDone }) => [title, isDone])).toEqual([
    ['У автоматической проверки есть замечание', true],
    ['newer', false],
    ['У автоматической проверки есть замечание', false],
  ]);
  expect(warnCount).toBe(2);
});

// The blank release has one track, so index 0 still gets a fix and index 1 gets null, which the
// optional chaining reads as undefined.
it('a remark about a track that the form doesn’t hold offers nothing to mend', () => {
  const shownChecks = ['tracks.0.lyrics', 'tracks.1.lyrics'].map((field) => ({
    ...check('track.lyrics'),
    field,
  }));
  const { warnItems } = buildReview({ ...NOTHING_ELSE, shownChecks, values: BLANK });
  expect(warnItems.map(({ fix }) => fix?.kind)).toEqual(['track', undefined]);
});

// 21 takes the singular noun in Russian. The middle case has no open items but a live server
// error, so sending is still blocked.
it.each([
  [
    { blockingCount: 21, warnCount: 1, hasLiveErrors: true },
    'Осталось заполнить',
    'Осталось заполнить 21 пункт',
  ],
  [
    { blockingCount: 0, warnCount: 1, hasLiveErrors: true },
    'Почти готово',
    'Заполните обязательные поля',
  ],
  [{ blockingCount: 0, warnCount: 0, hasLiveErrors: false }, 'Всё готово к отправке', null],
])('%j', (counts, title, blocker) => {
  expect(describeReviewHeading(counts).title).toBe(title);
  expect(describeSubmitBlocker(counts)).toBe(blocker);
});
