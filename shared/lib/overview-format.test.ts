/*
 * Checks the short texts for cards and screen readers at their limits: waits near the hour, times
 * that can't be read, texts of just 200 characters and blank names. `now` is fixed, so each wait
 * is exact.
 */
import {
  describeTaskHint,
  formatCardDate,
  getAuthorName,
  getTrackCoverKey,
  shortenSpokenText,
} from '@/shared/lib/overview-format';

const MINUTE = 60_000;
const now = Date.parse('2026-03-09T12:00:00Z');

// Minutes are rounded up and hours down: 59.5 minutes are still under an hour and read as 60,
// while 119 minutes read as 1 hour.
it.each([
  [-MINUTE, 'скоро'],
  [10_000, 'через 1 мин'],
  [59.5 * MINUTE, 'через 60 мин'],
  [119 * MINUTE, 'через 1 ч'],
])('a claimed task returns in %p ms', (wait, text) => {
  const availableAt = new Date(now + wait).toISOString();
  const hint = describeTaskHint({ availableAt, claimable: false, description: '' }, now);
  expect(hint).toBe(`Получено, снова ${text}`);
});

it('a task without a next turn waits to be claimed or done', () => {
  const task = { availableAt: null, claimable: true, description: 'Поставьте лайк' };
  expect(describeTaskHint(task, now)).toBe('Можно забрать');
  expect(describeTaskHint({ ...task, claimable: false }, now)).toBe('Поставьте лайк');
});

it('a time that cannot be read shows no broken text', () => {
  expect(formatCardDate('')).toBe('');
  const task = { availableAt: 'скоро', claimable: false, description: '' };
  expect(describeTaskHint(task, now)).toBe('Получено, снова скоро');
});

// Each emoji takes two UTF-16 units, so 200 of them have a length of 400 and still fit. In the
// last case the cut falls behind two spaces, which go before the "…".
it('a long text is cut between whole characters', () => {
  const text = '🎧'.repeat(200);
  expect(shortenSpokenText(text)).toBe(text);
  expect(shortenSpokenText(`${text}!`)).toBe(`${text}…`);
  expect(shortenSpokenText(`${'а'.repeat(198)}  и дальше`)).toBe(`${'а'.repeat(198)}…`);
});

it('blank names and keys give way to the next', () => {
  expect(getAuthorName({ displayName: '  ', pseudonym: ' Мята ' })).toBe('Мята');
  expect(getAuthorName({})).toBe('Пользователь');
  expect(getTrackCoverKey({ imageThumbKey: '', release: { imageKey: 'covers/1' } })).toBe(
    'covers/1',
  );
  expect(getTrackCoverKey({})).toBeNull();
});
