/*
 * Checks that an application just filed reaches whoever reads `useMyVerification`, whether or not
 * it can be read again afterwards. `startSubmission` mounts the reading hook and the submitting
 * hook under one `QueryClient`, since its cache is what links them, and leaves the submission
 * hanging until the test calls `end`. The API module and the toast are mocked, while the hooks and
 * the cache are real.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import {
  useMyVerification,
  useSubmitVerification,
} from '@/modules/verification/lib/use-verification';
import * as Api from '@/modules/verification/lib/verification-api';
import type { VerificationInput } from '@/modules/verification/lib/verification-crypto';

jest.mock('@/modules/verification/lib/verification-api');
jest.mock('@/shared/lib/show-toast');

/**
 * The cast allows an input with nothing but a scan, which is enough because the mocked
 * `submitVerification` doesn't read it.
 */
const INPUT = { scan: { uri: 'content://documents/passport' } } as VerificationInput;
const FILED: Api.VerificationApplication = {
  status: 'pending',
  created_at: '2026-03-09T10:00:00Z',
};

const getMyVerification = jest.mocked(Api.getMyVerification);

/** The form, with a submission under way that ends as the test says. */
async function startSubmission() {
  // Without retries a failed read shows as failed at once and not after several pauses. The
  // infinite `gcTime` keeps the client from starting clean-up timers that could outlive the test.
  const client = new QueryClient({
    defaultOptions: {
      queries: { gcTime: Infinity, retry: false },
      mutations: { gcTime: Infinity },
    },
  });
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const application = await renderHook(useMyVerification, { wrapper });
  // The first read has to end with null before anything is sent. Otherwise a late null could
  // overwrite the filed application.
  await waitFor(() => expect(application.result.current.data).toBeNull());
  let settle = (_answer: Promise<Api.VerificationApplication | null>) => {};
  // A promise runs its executor at once, so `settle` is already the real resolver when the next
  // line is reached.
  const answer = new Promise<Api.VerificationApplication | null>((resolve) => (settle = resolve));
  jest.mocked(Api.submitVerification).mockReturnValueOnce(answer);
  const form = await renderHook(() => useSubmitVerification('42'), { wrapper });
  // `void` keeps the promise of `run` from `act`, which would otherwise wait for a submission that
  // ends only in `end`.
  await act(async () => void form.result.current.submit.run(INPUT));
  const end = async (result: Promise<Api.VerificationApplication | null>) => {
    // Resolving with a promise makes the answer follow it, so a test could also let the submission
    // fail by passing a rejected one.
    settle(result);
    await waitFor(() => expect(client.isMutating()).toBe(0));
  };
  return { application, end };
}

it('shows the filed application', async () => {
  getMyVerification.mockResolvedValue(null);
  const { application, end } = await startSubmission();
  getMyVerification.mockResolvedValue(FILED);
  await end(Promise.resolve(FILED));
  await waitFor(() => expect(application.result.current.data).toEqual(FILED));
});

it('shows it also when it can’t be read again', async () => {
  getMyVerification.mockResolvedValue(null);
  const { application, end } = await startSubmission();
  // From here on reading fails, so the application can only come from what the submission itself
  // wrote into the cache.
  getMyVerification.mockRejectedValue(new Error('offline'));
  await end(Promise.resolve(FILED));
  await waitFor(() => expect(application.result.current.data).toEqual(FILED));
});
