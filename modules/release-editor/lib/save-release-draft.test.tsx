/*
 * Runs the save of a new release through the real hook and query client, with the generated
 * requests, the toast and the network state replaced. The cases cover a creation that is never
 * answered, one whose answer is lost, and a release deleted between two saves. The last two save
 * twice from one mounted hook, because what the saver remembers of a created or lost release lives
 * in that hook's state.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { NEWEST_RELEASES } from '@/modules/release-editor/lib/artist-suggestions';
import {
  createNewReleaseValues,
  type ReleaseDraft,
} from '@/modules/release-editor/lib/release-form';
import { useSaveReleaseDraft } from '@/modules/release-editor/lib/save-release-draft';
import * as server from '@/shared/api/generated/endpoints/release/release';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import { ApiError, createNetworkFailure } from '@/shared/api/http-client';
import { queryClient } from '@/shared/api/query-client';

// The rest of the module stays real, since the hook and a case below build their query keys with
// it. Updates succeed unless a case says otherwise.
jest.mock('@/shared/api/generated/endpoints/release/release', () => ({
  ...jest.requireActual('@/shared/api/generated/endpoints/release/release'),
  releaseCreateRelease: jest.fn(),
  releaseGetUserReleases: jest.fn(),
  releaseUpdateRelease: jest.fn(async () => ({})),
}));

jest.mock('@/shared/lib/show-toast');

jest.mock('expo-network', () => ({
  addNetworkStateListener: () => ({ remove: () => {} }),
  getNetworkStateAsync: async () => ({ isConnected: true }),
}));

const create = jest.mocked(server.releaseCreateRelease);
const update = jest.mocked(server.releaseUpdateRelease);
const findReleases = jest.mocked(server.releaseGetUserReleases);

const draft = {
  ...createNewReleaseValues('2025-05-01'),
  type: 1,
  name: 'Берег',
  genreId: 7,
} as ReleaseDraft;

const createdAs = (id: string) => ({ success: true, data: { id } });
const emptyDraft = (id: string) =>
  ({ ...draft, id, status: 'draft', tracks: [] }) as unknown as Release;
const listOf = (...releases: Release[]) => ({
  success: true,
  data: { releases, pagination: { page: 1, pages: 1, total: releases.length } },
});

const Client = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);

/** Yields a way to save, which tells the release or what went wrong. */
async function openEditor() {
  const { result } = await renderHook(() => useSaveReleaseDraft(null), { wrapper: Client });
  return async () => {
    await act(async () => {
      result.current.run({ draft, platformIds: [] });
      // The run isn't awaited, as a request without an answer ends only at its time limit, which
      // the fake timers reach at once.
      await jest.runAllTimersAsync();
    });
    return result.current.result?.releaseId ?? result.current.errorMessage;
  };
}

const { message: LOST } = createNetworkFailure();

beforeEach(() => {
  jest.useFakeTimers();
  // This forgets the calls but keeps the implementations, so updates go on answering.
  jest.clearAllMocks();
  // The client is shared by the cases, and a release list left in it would count as known to the
  // next one.
  queryClient.clear();
});
afterAll(() => jest.useRealTimers());

it('calls a silent creation off, which could still arrive after the next', async () => {
  create.mockReturnValueOnce(new Promise(() => {}));
  const save = await openEditor();
  expect(await save()).toBe(LOST);
  expect(create.mock.lastCall![1]!.signal!.aborted).toBe(true);
});

it('takes no older release for the one whose creation was lost', async () => {
  const key = server.getReleaseGetUserReleasesQueryKey(NEWEST_RELEASES);
  // The older draft has the same fields as the lost one, so only its id, seen in this list before
  // the creation, tells them apart. Without it the second save would go on with 'older' and create
  // nothing.
  queryClient.setQueryData(key, listOf(emptyDraft('older')));
  create.mockRejectedValueOnce(createNetworkFailure()).mockResolvedValueOnce(createdAs('second'));
  const save = await openEditor();
  expect(await save()).toBe(LOST);

  findReleases.mockResolvedValueOnce(listOf(emptyDraft('older')));
  expect(await save()).toBe('second');
});

it('creates a release anew that was deleted elsewhere before it was complete', async () => {
  create.mockResolvedValueOnce(createdAs('first')).mockResolvedValueOnce(createdAs('second'));
  const save = await openEditor();
  expect(await save()).toBe('first');
  // The second save begins by updating 'first'. The 404 makes the saver forget that release and
  // create another within the same save.
  update.mockRejectedValueOnce(new ApiError(404, undefined, 'Релиз не найден'));
  expect(await save()).toBe('second');
});
