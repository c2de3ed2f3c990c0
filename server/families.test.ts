/*
 * Compares the method and path of each registered endpoint with what the generated operation cases
 * say the app sends. The endpoints of all families are merged into one map, and cases whose name
 * has no endpoint there are left out.
 */
import { readdirSync } from 'fs';
import { join } from 'path';

import type { Family } from '@/server/core/family';
import { FAMILIES } from '@/server/families';
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

const OPERATIONS = join(__dirname, '../shared/api/generated/endpoints');

const listCases = (): OperationCase[] =>
  readdirSync(OPERATIONS, { withFileTypes: true })
    .filter((entry) => entry.isDirectory())
    .flatMap(({ name }) => jest.requireActual(join(OPERATIONS, name, `${name}.cases`)).cases);

it('every endpoint listens where the app sends its operation', () => {
  const endpoints = Object.assign({}, ...FAMILIES.map((family: Family) => family.endpoints));
  const served = listCases().filter(({ name }) => name in endpoints);
  const listPaths = (describe: (operation: OperationCase) => string) =>
    Object.fromEntries(served.map((operation) => [operation.name, describe(operation)]));

  // Cases may carry a query string, which is cut off because endpoints are declared by path alone.
  expect(listPaths(({ name }) => `${endpoints[name].method} ${endpoints[name].path}`)).toEqual(
    listPaths(({ sends }) => sends.replace(/\?.*/, '')),
  );
  // Without this the test would also pass on two empty objects.
  expect(served.length).toBeGreaterThan(0);
});
