import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { File, Paths } from 'expo-file-system';
import type { PropsWithChildren } from 'react';

import {
  useMyVerification,
  useSubmitVerification,
} from '@/modules/verification/lib/use-verification';
import * as Api from '@/modules/verification/lib/verification-api';
import type { VerificationInput } from '@/modules/verification/lib/verification-crypto';
import { FileDraft } from '@/shared/lib/file-draft';

jest.mock('@/modules/verification/lib/verification-api');
jest.mock('@/shared/lib/show-toast');

const scan = new File(Paths.cache, 'passport');
const INPUT = { scan: { uri: scan.uri } } as VerificationInput;
const FILED: Api.VerificationApplication = {
  status: 'pending',
  created_at: '2026-03-09T10:00:00Z',
};

const getMyVerification = jest.mocked(Api.getMyVerification);

/** The form, with a submission under way that ends as the test says. */
async function startSubmission() {
  const client = new QueryClient({
    defaultOptions: { queries: { gcTime: Infinity }, mutations: { gcTime: Infinity } },
  });
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const application = await renderHook(useMyVerification, { wrapper });
  await waitFor(() => expect(application.result.current.data).toBeNull());
  let settle = (_answer: Promise<Api.VerificationApplication | null>) => {};
  const answer = new Promise<Api.VerificationApplication | null>((resolve) => (settle = resolve));
  jest.mocked(Api.submitVerification).mockReturnValueOnce(answer);
  const form = await renderHook(() => useSubmitVerification('42', new FileDraft()), { wrapper });
  await act(() => form.result.current.submit.run(INPUT));
  const end = async (result: Promise<Api.VerificationApplication | null>) => {
    settle(result);
    await waitFor(() => expect(client.isMutating()).toBe(0));
  };
  return { application, form, end };
}

beforeEach(() => {
  scan.writeSync('a');
  getMyVerification.mockReset().mockResolvedValue(null);
});

it('shows the filed application and deletes the scan', async () => {
  const { application, end } = await startSubmission();
  getMyVerification.mockResolvedValue(FILED);
  await end(Promise.resolve(FILED));
  await waitFor(() => expect(application.result.current.data).toEqual(FILED));
  expect(scan.exists).toBe(false);
});

it('keeps the scan of a failed submission for the next try', async () => {
  const { end } = await startSubmission();
  await end(Promise.reject(new Error('Refused')));
  expect(scan.exists).toBe(true);
});
