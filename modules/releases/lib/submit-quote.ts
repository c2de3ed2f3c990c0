import { useReleaseSubmitQuote } from '@/shared/api/generated/endpoints/release/release';

/** What sending a release costs now: asked at every opening. */
export const useSubmitQuote = (id: string) =>
  useReleaseSubmitQuote(id, { query: { staleTime: 0, retry: false } });
