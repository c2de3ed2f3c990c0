/*
 * Checks the request helpers on small hand-made requests, with no rendering and no network. One
 * factory builds a valid request from an id, and the cases override only the fields they depend
 * on. Statuses are tested after answers are laid over them, groups by their order, and the Russian
 * texts word for word.
 */
import {
  describeAnsweredGroup,
  describeRequest,
  getLatestRequestDate,
  groupByPublisher,
  withAnswers,
} from '@/modules/release-requests/lib/release-requests';
import type { ReleaseRequest } from '@/shared/api/generated/endpoints/release-profiles/release-profiles';

/**
 * The publisher is given as one string that serves as both id and name, so requests made without
 * it all belong to 'tim'. The remaining overrides are spread last and replace a default whole: a
 * given release must bring its own name, type and coverKey.
 */
const request = (
  id: string,
  {
    publisher = 'tim',
    ...given
  }: Partial<Omit<ReleaseRequest, 'publisher'>> & { publisher?: string } = {},
): ReleaseRequest => ({
  id,
  status: 'pending',
  role: 'main',
  createdAt: '2026-03-01T10:00:00Z',
  release: { name: id, type: 'single', coverKey: null },
  publisher: { id: publisher, name: publisher, avatarUrl: null },
  ...given,
});

/**
 * The casts let the tables below use plain strings.
 */
const asRole = (role: string) => role as ReleaseRequest['role'];
const asType = (type: string) => type as ReleaseRequest['release']['type'];

it('an answer given on the device replaces the status of its request alone', () => {
  const requests = [request('a'), request('b', { status: 'accepted' }), request('c')];
  // The key 'gone' matches no request and must not add a fourth status; 'b' shows that an answer
  // wins even over a settled status.
  const statuses = withAnswers(requests, { a: 'accepted', b: 'declined', gone: 'accepted' }).map(
    ({ status }) => status,
  );
  expect(statuses).toEqual(['accepted', 'declined', 'pending']);
  expect(requests[0]).toHaveProperty('status', 'pending');
});

it('publishers come in the order of their first requests', () => {
  const requests = [
    request('a'),
    request('b', { publisher: 'sonya' }),
    request('c'),
    request('d', { publisher: 'polus' }),
  ];
  const groups = groupByPublisher(requests).map((group) => [
    group.publisher.id,
    ...group.requests.map(({ id }) => id),
  ]);
  expect(groups).toEqual([
    ['tim', 'a', 'c'],
    ['sonya', 'b'],
    ['polus', 'd'],
  ]);
});

// 'producer' and 'compilation' have no label and drop out of the line, as does the year for both
// null and undefined dates.
it.each([
  ['additional', 'single', '2024-05-01', 'Приглашённый исполнитель · Сингл · 2024'],
  ['main', 'ep', null, 'Основной исполнитель · EP'],
  ['producer', 'album', '2023-12-31T00:00:00Z', 'Альбом · 2023'],
  ['main', 'compilation', undefined, 'Основной исполнитель'],
])('%s on %s of %s', (role, type, releaseDate, text) => {
  const release = { name: '', type: asType(type), releaseDate, coverKey: null };
  expect(describeRequest(request('a', { role: asRole(role), release }))).toBe(text);
});

it.each([
  [['accepted', 'accepted', 'declined'], 'Релизы уже в профиле.'],
  [['declined', 'accepted'], 'Релиз уже в профиле.'],
  [['declined', 'declined'], 'Запросы отклонены.'],
  [['declined'], 'Запрос отклонён.'],
] as const)('%s', (statuses, text) => {
  expect(describeAnsweredGroup(statuses.map((status) => request('a', { status })))).toBe(text);
});

it('the latest request is found wherever it stands', () => {
  // The latest date stands in the middle, so taking the first or the last would fail.
  const days = ['2026-03-01T10:00:00Z', '2026-03-02T09:00:00Z', '2026-02-28T23:00:00Z'];
  expect(getLatestRequestDate(days.map((createdAt) => request('a', { createdAt })))).toBe(days[1]);
  expect(getLatestRequestDate([])).toBe('');
});
