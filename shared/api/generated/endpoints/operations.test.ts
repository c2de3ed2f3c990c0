/*
 * Checks that the request functions in the folders beside this test send what their case lists
 * say. A folder such as `player` is a family, with its operations in `player/player.ts` and its
 * samples in `player/player.cases.ts`. One test compares the exported names with those derived
 * from the cases; then each case is sent twice, by the plain request function and through its
 * query or mutation options. A recorder stands in for `fetch`, and its calls are read back for the
 * comparison.
 */
import { readdirSync } from 'fs';
import { join } from 'path';

import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';
import { ENV } from '@/shared/config/env';

type AnyFunction = (...inputs: unknown[]) => unknown;

/**
 * A new folder is picked up without an edit here, but it must hold both modules under its own name
 * or loading fails.
 */
const families = readdirSync(__dirname, { withFileTypes: true })
  .filter((entry) => entry.isDirectory())
  .map((entry) => entry.name);

const loadFamily = (tag: string): Record<string, AnyFunction> =>
  jest.requireActual(join(__dirname, tag, tag));

const loadCases = (tag: string): OperationCase[] =>
  jest.requireActual<{ cases: OperationCase[] }>(join(__dirname, tag, `${tag}.cases`)).cases;

const isQuery = ({ sends }: OperationCase) => sends.startsWith('GET ');

/**
 * For `playerGetTrack`, a GET, this gives `getPlayerGetTrackUrl`, `playerGetTrack`,
 * `getPlayerGetTrackQueryKey`, `getPlayerGetTrackQueryOptions` and `usePlayerGetTrack`.
 */
function listNames(operation: OperationCase) {
  const capitalised = operation.name.charAt(0).toUpperCase() + operation.name.slice(1);
  const kind = isQuery(operation) ? 'Query' : 'Mutation';
  return {
    url: `get${capitalised}Url`,
    request: operation.name,
    key: `get${capitalised}${kind}Key`,
    options: `get${capitalised}${kind}Options`,
    accessor: `use${capitalised}`,
  };
}

/** A value for each placeholder that shows its own name and needs encoding. */
const samplePathValues = ({ sends }: OperationCase) =>
  Object.fromEntries([...sends.matchAll(/{(\w+)}/g)].map(([, name]) => [name, `${name}/1`]));

const fetchRecorder = jest.fn<Promise<Response>, [string, RequestInit]>();

beforeEach(() => {
  // The reset drops the calls of the test before, which would otherwise count as sent by this one.
  // It also drops the implementation, so that is set again, with a new Response per call because a
  // body can be read just once.
  fetchRecorder.mockReset().mockImplementation(async () => Response.json({}));
  jest.spyOn(globalThis, 'fetch').mockImplementation(fetchRecorder as typeof fetch);
});

function readSentRequests() {
  return fetchRecorder.mock.calls.map(([url, { method, headers, body }]) => ({
    sends: `${method} ${url.replace(ENV.apiUrl, '')}`,
    body: body ?? undefined,
    contentType: new Headers(headers).get('content-type'),
    trace: new Headers(headers).get('x-trace'),
  }));
}

describe.each(families)('%s', (tag) => {
  // Read while the tests are being collected, since `it.each` needs its table by then.
  const cases = loadCases(tag);

  it('exports the five names of each operation and nothing else', () => {
    // Types leave no trace at run time, so a family may export them freely, but a helper value or
    // an operation without a case fails here.
    const expected = cases.flatMap((operation) => Object.values(listNames(operation)));
    expect(Object.keys(loadFamily(tag)).sort()).toEqual(expected.sort());
  });

  it.each(cases)('$name sends $sends', async (operation) => {
    const family = loadFamily(tag);
    const names = listNames(operation);
    const pathValues = samplePathValues(operation);
    const { params, data } = operation;
    // The order is that of the request function's arguments: path values as they stand in the
    // path, then the body, then the query.
    const inputs = [
      ...Object.values(pathValues),
      ...(data === undefined ? [] : [data]),
      ...(params ? [params] : []),
    ];
    // The options come last, so a header that arrives proves that no input was taken for another.
    const request = { headers: { 'X-Trace': 'seen' } };

    // What a request makes of an empty answer is another matter.
    const finish = (answer: unknown) => Promise.resolve(answer).catch(() => undefined);

    // A missing function sends nothing here, and the count of requests at the end shows it.
    await finish(family[names.request]?.(...inputs, request));
    if (isQuery(operation)) {
      const options = family[names.options]?.(...inputs, { request }) as {
        queryFn: AnyFunction;
      };
      await finish(options.queryFn({ signal: new AbortController().signal }));
    } else {
      // Mutation options take no inputs up front: path values, `data` and `params` reach
      // `mutationFn` later as one object, by name.
      expect(family[names.key]?.()).toEqual([operation.name]);
      const options = family[names.options]?.({ request }) as { mutationFn: AnyFunction };
      await finish(options.mutationFn({ ...pathValues, data, params }));
    }

    // The slash in a sample value must arrive encoded: `/player/track/{id}` is filled with `id/1`
    // and sent as `/player/track/id%2F1`.
    const expected = {
      sends: operation.sends.replace(/{(\w+)}/g, '$1%2F1'),
      body: data === undefined ? undefined : JSON.stringify(data),
      contentType: data === undefined ? null : 'application/json',
      trace: 'seen',
    };
    expect(readSentRequests()).toEqual([expected, expected]);
  });
});
