/*
 * Checks how addresses, headers, queries and mutations are put together and how an answer is held
 * against its promise, with `fetch` replaced by a mock. Before each test the mock is reset to
 * answer with one track and a new query client is made; a test that needs another answer sets it
 * before it sends. The assertions then read either what the operation yields or the calls that the
 * mock has recorded.
 */
import { QueryClient } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import {
  bareList,
  bareRecord,
  evenRefused,
  evenWithoutData,
  list,
  optional,
  page,
  type Promised,
  record,
} from '@/shared/api/promised-answer';
import { buildPath, buildQueryString } from '@/shared/api/rest-address';
import { getHeaders } from '@/shared/api/rest-headers';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';
import { ENV } from '@/shared/config/env';

type Track = { title: string; plays: number };

/**
 * Declaring `params` fixes the places of the inputs: path value, parameters, settings, client. The
 * promise is optional, so an answer without a body is accepted too.
 */
const { getUrl, getQueryKey, getQueryOptions, useOperation } = defineQuery('/tracks/{id}', {
  answer: optional<Track>(bareRecord()),
  params: type<{ page?: number }>(),
});

const fetchMock = jest.fn<Promise<Response>, Parameters<typeof fetch>>();
/**
 * Cuts the configured base address off each recorded call, so the expected texts hold whatever
 * that address is.
 */
const getUrls = () => fetchMock.mock.calls.map(([url]) => String(url).replace(ENV.apiUrl, ''));

let client: QueryClient;

beforeEach(() => {
  // Without retries a failure shows at once and the request counts stay exact; an infinite
  // `gcTime` starts no timer that could outlive its test.
  client = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: Infinity } } });
  // Makes a new Response for each call, because a body can be read only once and some tests fetch
  // twice.
  fetchMock.mockReset().mockImplementation(async () => Response.json({ title: 'Эхо', plays: 1 }));
  jest.spyOn(globalThis, 'fetch').mockImplementation(fetchMock);
});

afterEach(() => client.clear());

describe('address', () => {
  it.each([
    ["a/b?c#d%e !'()*", 'a%2Fb%3Fc%23d%25e%20%21%27%28%29%2A'],
    ['ё-._~', '%D1%91-._~'],
    [0, '0'],
    // A URL drops these two segments, escaped or not, and would name another endpoint.
    ['..', '%252E%252E'],
    ['.', '%252E'],
    ['...', '...'],
  ])('keeps the path value %s inside its segment', (value, segment) => {
    expect(buildPath('/tracks/{id}/likes', [value])).toBe(`/tracks/${segment}/likes`);
    // The comparison of texts can't show what a URL parser does to the path: it would turn
    // '/tracks/../likes' into '/likes'.
    const { pathname } = new URL(buildPath('/tracks/{id}/likes', [value]), 'https://example.org');
    expect(pathname).toBe(`/tracks/${segment}/likes`);
  });

  it.each([
    [undefined, ''],
    [{}, ''],
    [{ a: undefined }, ''],
    [{ a: 1, b: undefined, c: null }, '?a=1&c=null'],
    [{ list: [1, 2], on: false }, '?list=1%2C2&on=false'],
    [{ text: 'a b&ё+' }, '?text=a+b%26%D1%91%2B'],
    [{ tags: ['x', null] }, '?tags=x&tags=null'],
    [{ tags: [] }, ''],
  ])('writes the query %j', (params, query) => {
    // `tags` is repeated in every case: its empty list adds no pair and so no question mark, and
    // its null item is written as text. `list` is not, so its items share one pair with the comma
    // escaped as %2C.
    expect(buildQueryString(params, ['tags'])).toBe(query);
  });
});

it('merges headers: the later source wins, absent values go', async () => {
  const merged = getHeaders([
    { 'Content-Type': 'application/json', Accept: 'a', 'X-Old': '1' },
    undefined,
    new Headers({ accept: 'b' }),
    [
      ['content-type', 'text/csv'],
      ['X-Old', undefined],
    ],
  ]);
  // Comparing entries checks the order as well. From the last source back, 'content-type' is taken
  // first, the undefined 'X-Old' takes nothing, 'accept' shuts out 'Accept', and the first source
  // keeps 'X-Old' alone. What is left stands in the order of the sources.
  expect(Object.entries(merged)).toEqual([
    ['X-Old', '1'],
    ['accept', 'b'],
    ['content-type', 'text/csv'],
  ]);
});

describe('query', () => {
  it('has a key that begins with its path', async () => {
    expect(getQueryKey('a/b')).toEqual(['/tracks/a%2Fb']);
    // An empty parameter object still counts as given and stays in the key, though it adds nothing
    // to the address.
    expect(getQueryKey('1', {})).toEqual(['/tracks/1', {}]);
    expect(getUrl('1', {})).toBe('/tracks/1');
    expect(getUrl('1', { page: 2 })).toBe('/tracks/1?page=2');
  });

  // Only null and undefined hold the query back by default; 0 and an empty text are values. An
  // `enabled` that the caller sets wins both ways, while an undefined one leaves the default in
  // force.
  it.each<[string | number | null | undefined, boolean | undefined, number]>([
    [null, undefined, 0],
    [undefined, undefined, 0],
    [0, undefined, 1],
    ['', undefined, 1],
    [null, true, 1],
    ['1', false, 0],
  ])('with the path value %s and enabled %s sends %i requests', async (id, enabled, count) => {
    const { result } = await renderHook(() => useOperation(id, {}, { query: { enabled } }, client));
    // A query that is held back is not fetching from the start, so the rows with 0 requests pass
    // here at once.
    await waitFor(() => expect(result.current.isFetching).toBe(false));
    expect(fetchMock).toHaveBeenCalledTimes(count);
  });

  it('lets the caller choose the key, and stores null for an answer without a body', async () => {
    fetchMock.mockResolvedValue(new Response(null, { status: 204 }));
    // The caller's key changes only where the answer is stored: the address is still made from the
    // path value and the parameters.
    const options = getQueryOptions('1', { page: 2 }, { query: { queryKey: ['own'] } });
    expect(await client.fetchQuery(options)).toBeNull();
    expect(client.getQueryData(['own'])).toBeNull();
    expect(getUrls()).toEqual(['/tracks/1?page=2']);
  });

  it('redraws a screen only for the fields that it reads', async () => {
    let drawings = 0;
    const { result } = await renderHook(() => {
      drawings += 1;
      return useOperation('1', undefined, { query: { select: ({ title }) => title } }, client).data;
    });
    await waitFor(() => expect(result.current).toBe('Эхо'));
    const drawingsSoFar = drawings;
    await act(() => client.refetchQueries());
    // Without this count, an unchanged number of drawings could also mean that nothing was fetched
    // again. The second answer equals the first, so `data` stays the same and only fields that the
    // hook doesn't read have changed.
    expect(fetchMock).toHaveBeenCalledTimes(2);
    expect(drawings).toBe(drawingsSoFar);
  });
});

describe('promise', () => {
  const releases = { releases: [], pagination: { page: 1 } };

  // An empty object passes for no record, neither as `data` nor as a bare body, while an empty
  // list is a list. `optional` lets an answer be absent but not wrong: `{ success: true }` passes
  // for a list or none, `data: {}` does not. A refusal loads only where the promise allows for it.
  it.each<[string, Promised<unknown>, object | null, 'loads' | 'fails']>([
    ['record', record(), { success: true, data: { id: 1 } }, 'loads'],
    ['record', record(), { success: true, data: null }, 'fails'],
    ['record', record(), { success: true, data: {} }, 'fails'],
    ['record', record(), { success: false, data: { id: 1 } }, 'fails'],
    ['record', record(), {}, 'fails'],
    ['record', record(), null, 'fails'],
    ['list', list(), { success: true, data: [] }, 'loads'],
    ['list', list(), { success: true, data: {} }, 'fails'],
    ['page', page(), { success: true, data: releases }, 'loads'],
    ['page', page(), { success: true, data: { releases: [] } }, 'fails'],
    ['page', page(), { success: true, data: { ...releases, releases: null } }, 'fails'],
    ['bare record', bareRecord(), { due: 0 }, 'loads'],
    ['bare record', bareRecord(), {}, 'fails'],
    ['bare record', bareRecord(), { success: false, due: 0 }, 'fails'],
    ['bare list', bareList(), [], 'loads'],
    ['bare list', bareList(), {}, 'fails'],
    ['list or none', optional(list()), { success: true }, 'loads'],
    ['list or none', optional(list()), { success: true, data: {} }, 'fails'],
    ['bare record or none', optional(bareRecord()), null, 'loads'],
    ['bare record or none', optional(bareRecord()), {}, 'fails'],
    ['record or none', optional(record()), { success: false }, 'fails'],
    ['record or refusal', evenRefused(record()), { success: false }, 'loads'],
    ['record or no data', evenWithoutData(record()), { success: false }, 'loads'],
    ['record or no data', evenWithoutData(record()), { success: true, data: null }, 'fails'],
    ['record or no data', evenWithoutData(record()), { success: true, data: [] }, 'fails'],
  ])('of a %s: %#', async (_, answer, body, outcome) => {
    fetchMock.mockResolvedValue(Response.json(body));
    const answered = defineQuery('/tracks', { answer }).request();
    // What loads is the whole body with its envelope, not `data` alone.
    if (outcome === 'loads') expect(await answered).toEqual(body);
    else await expect(answered).rejects.toThrow('Unexpected answer');
  });

  it.each([record(), list(), bareList(), optional(bareRecord()), optional(list())])(
    'is never kept by the text of a proxy: %#',
    async (answer) => {
      // The status is 200 and the body is no JSON. The optional promises are listed because they
      // accept an absent answer and must not take this text for one.
      fetchMock.mockImplementation(async () => new Response('upstream connect error'));
      await expect(defineQuery('/tracks', { answer }).request()).rejects.toThrow();
    },
  );

  it('is broken by a refusal, also where nobody reads the answer', async () => {
    // No `answer` is declared here, and a refusal must fail all the same, with the server's
    // message where it sends one.
    const { request } = defineMutation('tracksClear', 'DELETE', '/tracks');
    fetchMock.mockResolvedValueOnce(Response.json({ success: false, message: 'Пока нельзя' }));
    await expect(request()).rejects.toMatchObject({ name: 'ApiError', message: 'Пока нельзя' });
    fetchMock.mockResolvedValueOnce(Response.json({ success: false }));
    await expect(request()).rejects.toThrow();
  });

  type Comment = { id: number; replies: Comment[] };
  type Page = { total: number; comments: Comment[]; hits: object[]; slots: unknown[] };

  // In these paths `[]` stands for the items of a list and drops the null ones, `?` makes a
  // missing list an empty one, and `[*]` follows a list down through its own items. An item goes
  // if the member named last is null or missing: `{ id: null }` is dropped, but `{ id: 1, note:
  // null }` stays, as no path names `note`.
  it.each<[string, Promised<unknown>, unknown, unknown]>([
    [
      'list without its broken items',
      list<Comment>('id'),
      [{ id: 1, note: null }, null, { id: null }, 'x'],
      [{ id: 1, note: null }],
    ],
    [
      'record whose lists have lost theirs, at any depth',
      record<Page>('comments[].id', 'comments[].replies?[*].id'),
      { comments: [{ id: 1, replies: [{ id: 2, replies: [null, {}, { id: 3 }] }, {}] }, {}, null] },
      { comments: [{ id: 1, replies: [{ id: 2, replies: [{ id: 3, replies: [] }] }] }] },
    ],
    [
      'list that others keep, with its gaps',
      record<Page>('hits[]'),
      { hits: [null, {}], slots: [null, {}, null] },
      { hits: [{}], slots: [null, {}, null] },
    ],
    [
      'record without any of its lists, which is an empty one',
      record<Page>('comments?[].id', 'hits?[]'),
      {},
      { comments: [], hits: [] },
    ],
  ])('yields a %s', async (_, answer, data, left) => {
    fetchMock.mockResolvedValue(Response.json({ data }));
    expect(await defineQuery('/tracks', { answer }).request()).toEqual({ data: left });
  });

  it('is broken without a member or list that the record needs', async () => {
    // Both names are present, yet a null `sum` counts as missing and an object doesn't pass for a
    // list. Without a `?` in the path nothing fills the gap.
    fetchMock.mockImplementation(async () => Response.json({ due: { sum: null }, rows: {} }));
    const expectFailure = (answer: Promised<unknown>) =>
      expect(defineQuery('/due', { answer }).request()).rejects.toThrow('Unexpected answer');
    await expectFailure(bareRecord<{ due: { sum: number } }>('due.sum'));
    await expectFailure(bareRecord<{ rows: object[] }>('rows[]'));
  });
});

describe('mutation', () => {
  const { request, getMutationOptions } = defineMutation('trackRename', 'PUT', '/tracks/{id}', {
    body: type<{ title: string }>(),
  });

  it("sends the caller's form of Content-Type alone", async () => {
    await request('1', { title: 'Эхо' }, { headers: { 'content-type': 'application/merge+json' } });
    const headers = fetchMock.mock.calls[0]?.[1]?.headers;
    // Reading through Headers would expose a default left beside it: two spellings of one name are
    // joined into 'application/json, application/merge+json'.
    expect(new Headers(headers).get('Content-Type')).toBe('application/merge+json');
  });

  // A null key counts as none, so the name of the operation is used, just as with no settings.
  it.each([
    [undefined, ['trackRename']],
    [{ mutationKey: null }, ['trackRename']],
    [{ mutationKey: ['own'] }, ['own']],
  ])('with the settings %j has the key %j', (mutation, key) => {
    expect(getMutationOptions({ mutation }).mutationKey).toEqual(key);
  });

  it('needs no variables where there are no inputs', async () => {
    const { useOperation: useClear } = defineMutation('tracksClear', 'DELETE', '/tracks');
    const { result } = await renderHook(() => useClear(undefined, client));
    // Called without an argument, the mutation function receives undefined and must read it as an
    // empty set of variables.
    await act(() => result.current.mutateAsync());
    expect(getUrls()).toEqual(['/tracks']);
    expect(fetchMock.mock.calls[0]?.[1]?.body).toBeUndefined();
  });
});
