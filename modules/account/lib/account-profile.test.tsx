/*
 * Runs the saving of account settings against a real query client with fetch replaced, so that a
 * test sees both the requests sent and what is left in the cached profile. openAccountSettings
 * seeds the cache and mounts the hook; the answers have to be queued on fetch before `save` is
 * called, in the order of the requests. The last two tests call patchAccountProfile directly,
 * without the hook.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import {
  type AccountChanges,
  patchAccountProfile,
  useSaveAccount,
} from '@/modules/account/lib/account-profile';
import { getUserGetProfileQueryKey } from '@/shared/api/generated/endpoints/user/user';

jest.mock('@/shared/lib/show-toast');
jest.mock('expo-image-picker', () => ({}));
jest.mock('expo-image-manipulator', () => ({}));

const KEY = getUserGetProfileQueryKey();
const PROFILE = { pseudonym: 'Новое имя', email: 'artist@example.com' };
const PASSWORD = { currentPassword: 'Password1', newPassword: 'Password2' };

const fetched = jest.spyOn(globalThis, 'fetch');
/**
 * Keeps what follows "/api", so that the expected paths do not depend on the host.
 */
const listPaths = () => fetched.mock.calls.map(([url]) => String(url).split('/api')[1]);

async function openAccountSettings() {
  // An infinite gcTime sets no collection timer, so the unobserved profile is not dropped and no
  // timer outlives the test.
  const client = new QueryClient({
    defaultOptions: { queries: { gcTime: Infinity }, mutations: { gcTime: Infinity } },
  });
  // The avatar is missing from PROFILE on purpose of the checks below: it tells a merge from a
  // replacement.
  client.setQueryData(KEY, { success: true, data: { pseudonym: 'Имя', avatar: 'a.jpg' } });
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const { result } = await renderHook(useSaveAccount, { wrapper });
  const save = async (changes: AccountChanges) => {
    await act(() => result.current.run(changes));
    // The message is read only after the command has settled, and from `result.current` again,
    // since a render replaces that object.
    await waitFor(() => expect(result.current.isRunning).toBe(false));
    return result.current.errorMessage;
  };
  return { save, readProfile: () => client.getQueryData(KEY) };
}

beforeEach(() => {
  // Drops queued answers as well as recorded calls; a leftover answer would go to the next test.
  fetched.mockReset();
});

it('keeps the saved profile when the password is refused after it', async () => {
  const { save, readProfile } = await openAccountSettings();
  fetched
    .mockResolvedValueOnce(Response.json({ success: true, data: PROFILE }))
    .mockResolvedValueOnce(Response.json({ message: 'Пароль неверен' }, { status: 400 }));
  expect(await save({ profile: PROFILE, password: PASSWORD })).toBe('Пароль неверен');
  expect(listPaths()).toEqual(['/user/profile', '/auth/change-password']);
  // The name and e-mail of the first answer stay although the second one was a 400, and the avatar
  // comes from the seed.
  expect(readProfile()).toEqual({ success: true, data: { ...PROFILE, avatar: 'a.jpg' } });
});

it('leaves the password alone when the profile is refused', async () => {
  fetched.mockResolvedValueOnce(Response.json({}, { status: 409 }));
  const { save } = await openAccountSettings();
  expect(await save({ profile: PROFILE, password: PASSWORD })).not.toBeNull();
  expect(listPaths()).toEqual(['/user/profile']);
});

it('makes up no profile out of changes', async () => {
  const client = new QueryClient();
  patchAccountProfile(client, { avatar: 'b.jpg' });
  expect(client.getQueryCache().getAll()).toEqual([]);
});

it('keeps a change that a load under way has not seen', async () => {
  const client = new QueryClient();
  client.setQueryData(KEY, { data: { avatar: 'a.jpg' } });
  // Replaced by the promise's own `resolve` once queryFn runs, which lets the test patch the
  // profile before the load ends.
  let answer = (_: object) => {};
  const load = client.fetchQuery({
    queryKey: KEY,
    queryFn: () => new Promise<object>((resolve) => (answer = resolve)),
  });
  patchAccountProfile(client, { avatar: 'b.jpg' });
  answer({ data: { avatar: 'a.jpg', pseudonym: 'Имя' } });
  await load;
  // The patched avatar wins over the older one in the answer, while the pseudonym, which nobody
  // patched, is taken from the answer.
  expect(client.getQueryData(KEY)).toEqual({ data: { avatar: 'b.jpg', pseudonym: 'Имя' } });
  client.clear();
});
