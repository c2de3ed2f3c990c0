import { useAuthCheckResetStatus } from '@/shared/api/generated/endpoints/auth/auth';

const POLL_MS = 2000;

/** Asks until the user has answered in the bot. */
export const useResetStatus = (token: string) =>
  useAuthCheckResetStatus(token, {
    request: { skipAuthRefresh: true },
    query: {
      staleTime: 0,
      refetchInterval: ({ state }) =>
        state.data?.confirmed || state.data?.valid === false ? false : POLL_MS,
    },
  });
