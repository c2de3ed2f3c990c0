/*
 * Feeds `buildSourceGroups` four groups in a fixed order and checks the rounded shares, the
 * comparison with the period before and the note on the leading group.
 */
import { buildSourceGroups } from '@/modules/analytics/lib/source-groups';
import type { ListeningSources } from '@/shared/api/generated/endpoints/advanced-analytics/advanced-analytics';

const KEYS = ['algorithm', 'curated', 'own', 'other'] as const;

/**
 * By default the earlier streams are all 0, so there is no previous share even though
 * `hasPrevious` is true.
 */
const build = (streams: number[], previous = [0, 0, 0, 0], hasPrevious = true) =>
  buildSourceGroups({
    groups: KEYS.map((key, index) => ({
      key,
      streams: streams[index]!,
      previousStreams: previous[index]!,
    })),
    hasPrevious,
  });

it('the first of the largest groups leads, and little from elsewhere is left out', () => {
  // 498 of 1000 rounds to 50 twice, and the tie goes to the first. `other` has 0.4%, rounds to 0
  // and is dropped, while `own` keeps its row at 0.
  const { rows, note } = build([498, 498, 0, 4], [1, 3, 0, 0]);
  expect(rows.map(({ share, previousShare }) => [share, previousShare])).toEqual([
    [50, 25],
    [50, 75],
    [0, 0],
  ]);
  expect(note).toBe('чаще всего — алгоритм');
  expect(build([994, 0, 0, 6]).rows.at(-1)).toMatchObject({ key: 'other', share: 1 });
});

it('without streams there is nothing to say, without earlier ones nothing to compare', () => {
  expect(build([0, 0, 0, 0])).toMatchObject({ isEmpty: true, note: null });
  expect(build([1, 0, 0, 0]).rows[0]?.previousShare).toBeNull();
  expect(build([1, 0, 0, 0], [1, 0, 0, 0], false).rows[0]?.previousShare).toBeNull();
});

it('a group that is not known yet is another source', () => {
  // The key is outside the declared ones, hence the cast below; only the label falls back.
  const groups = [{ key: 'radio', streams: 5, previousStreams: 0 }];
  const { rows } = buildSourceGroups({
    groups,
    hasPrevious: false,
  } as unknown as ListeningSources);
  expect(rows).toMatchObject([{ label: 'Другое', share: 100 }]);
});
