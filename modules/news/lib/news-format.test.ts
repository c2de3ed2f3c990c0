/*
 * Checks the grouping by month and the full date, including one that can't be read.
 */
import { formatNewsFullDate, groupNewsByMonth } from '@/modules/news/lib/news-format';

it('neighbours of one month stand together, in the order of the server', () => {
  // "soon" joins the January group before it. The last article is of January too, but December
  // stands between, so it opens a second group.
  const dates = [
    '2024-01-31T23:30',
    '2024-01-05T10:00',
    'soon',
    '2023-12-31T10:00',
    '2024-01-01T00:30',
  ];
  const groups = groupNewsByMonth(
    dates.map((dateCreated, id) => ({ id, title: '', content: '', dateCreated })),
  );

  expect(groups.map(({ key, title, data }) => [key, title, data.map(({ id }) => id)])).toEqual([
    ['2024-0', 'Январь 2024', [0, 1, 2]],
    ['2023-11', 'Декабрь 2023', [3]],
    ['2024-0', 'Январь 2024', [4]],
  ]);
  expect(dates.map(formatNewsFullDate).slice(0, 3)).toEqual([
    '31 января 2024',
    '5 января 2024',
    '',
  ]);
});
