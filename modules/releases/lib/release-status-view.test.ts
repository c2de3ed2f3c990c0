/*
 * Checks the wording shown for a release together with the notes that feed it. Most cases make a
 * draft with a few fields changed, pass a readiness state and compare part of the view. The real
 * `toPremoderationNotes` is used instead of prepared notes, so a change in how it sorts or filters
 * shows up here as well.
 */
import { type CheckNote, toPremoderationNotes } from '@/modules/releases/lib/premoderation-notes';
import { getReleaseStatusView } from '@/modules/releases/lib/release-status-view';
import type { PremoderationCheck } from '@/shared/api/generated/endpoints/release/premoderation';

/**
 * A draft with nothing else set. The parameter type is taken from the function under test, so the
 * helper follows its signature.
 */
const makeRelease = (changes: Partial<Parameters<typeof getReleaseStatusView>[0]> = {}) => ({
  status: 'draft' as const,
  changeRequest: null,
  reviewNotes: null,
  submittedAt: null,
  releaseDate: null,
  ...changes,
});

/**
 * The message repeats the severity, which lets the assertions tell by the text which check a note
 * came from.
 */
const check = (
  severity: PremoderationCheck['severity'],
  changes: Partial<PremoderationCheck> = {},
): PremoderationCheck => ({
  check_code: 'cover.present',
  severity,
  subject_type: 'release',
  message: severity,
  ...changes,
});

/**
 * A finished check. Without an argument it stands for one that found nothing.
 */
const ready = (notes: CheckNote[] = []) => ({ isChecking: false, notes });
const checking = { isChecking: true, notes: [] };

it('notes: the gravest first, what has passed left out, the subject before the text', () => {
  // The input is deliberately out of order. The key joins the check code, the subject id and the
  // position in the finished list: the error of subject 7 gets 'cover.present-7-0', and the hint,
  // first here, ends as number 2. A check without an id leaves that part empty, and an empty label
  // adds no prefix to the text.
  const notes = toPremoderationNotes([
    check('hint'),
    check('error', { subject_label: 'Трек 1', subject_id: '7' }),
    check('ok'),
    check('error', { subject_label: '' }),
  ]);
  expect(notes.map(({ key, message }) => [key, message])).toEqual([
    ['cover.present-7-0', 'Трек 1: error'],
    ['cover.present--1', 'error'],
    ['cover.present--2', 'hint'],
  ]);
});

// One count for each Russian plural form, plus the exceptions: 11 takes the form of many although
// it ends in 1, while 21 goes back to the singular.
it.each([
  [1, 'Осталось исправить 1 пункт'],
  [3, 'Осталось исправить 3 пункта'],
  [11, 'Осталось исправить 11 пунктов'],
  [21, 'Осталось исправить 21 пункт'],
])('a draft with %i errors', (count, title) => {
  const notes = toPremoderationNotes(Array.from({ length: count }, () => check('error')));
  expect(getReleaseStatusView(makeRelease(), ready(notes))).toMatchObject({ tone: 'error', title });
});

it('a draft with hints alone is ready; one whose check failed says why', () => {
  // Hints don't hold a draft back, yet they must still reach the view, hence the check on `notes`.
  const notes = toPremoderationNotes([check('hint')]);
  expect(getReleaseStatusView(makeRelease(), ready(notes))).toMatchObject({
    tone: 'success',
    notes,
  });
  // `toEqual` compares the whole view, so this also proves that a failed check brings no notes
  // with it.
  expect(getReleaseStatusView(makeRelease(), { ...ready(), failure: 'Нет связи' })).toEqual({
    tone: 'neutral',
    title: 'Черновик',
    text: 'Нет связи',
  });
});

it('a pending change speaks before the status', () => {
  // The status 'published' has a title of its own, so the expected one can come only from the
  // request. Any request status but 'processing' counts as waiting.
  const changeRequest = { type: 'data', status: 'pending', reason: null };
  expect(
    getReleaseStatusView(makeRelease({ status: 'published', changeRequest }), checking)?.title,
  ).toBe('Изменения на проверке');
});

it("a rejected release shows the moderator's words at once, the general advice after the check", () => {
  const rejected = makeRelease({ status: 'rejected' });
  expect(getReleaseStatusView({ ...rejected, reviewNotes: 'Не та обложка' }, checking)?.text).toBe(
    'Не та обложка',
  );
  // While the check runs there is no text at all, because the advice speaks of remarks that aren't
  // on the screen yet.
  expect(getReleaseStatusView(rejected, checking)?.text).toBeUndefined();
  expect(getReleaseStatusView(rejected, ready())?.text).toBe(
    'Исправьте замечания и отправьте релиз ещё раз.',
  );
});

it('a placeholder moment names no day', () => {
  // Year 1 lies below the first year that `formatMomentDay` accepts, so it returns null and the
  // text keeps just the usual review time.
  const waiting = makeRelease({ status: 'pending_review', submittedAt: '0001-01-01T00:00:00Z' });
  expect(getReleaseStatusView(waiting, checking)?.text).toBe(
    'Проверка обычно занимает 1–3 рабочих дня.',
  );
});
