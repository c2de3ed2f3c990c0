import { getAnswerInTime } from '@/shared/api/answer-in-time';
import { ApiError, SessionOverError } from '@/shared/api/http-client';
import { UnexpectedAnswerError } from '@/shared/api/promised-answer';
import { followSession } from '@/shared/api/session-tokens';

/** How long the server may take to say what became of a request. */
const SEARCH_LIMIT_MS = 10000;

/** A refusal changes nothing; after any other failure the server may have done what it was asked. */
export const isAnswerLost = (error: unknown): boolean =>
  error instanceof UnexpectedAnswerError ||
  (error instanceof Error && error.name === 'AbortError') ||
  (error instanceof ApiError && (error.status === 0 || error.status >= 500));

type Ask<Found> = ((signal: AbortSignal) => Promise<Found>) | undefined;

/**
 * What was carried out though its answer was lost would be done twice if it were sent again: the server
 * is asked. It may yield what the answer would have been. Where the last try ended without an answer
 * (`isRepeated`), it is asked before anything is sent.
 */
export async function sendOnce<Answer>(
  send: () => Promise<Answer>,
  find: Ask<Answer | undefined>,
  isRepeated?: boolean,
): Promise<Answer>;
export async function sendOnce<Answer>(
  send: () => Promise<Answer>,
  wasCarriedOut: Ask<Answer | boolean>,
  isRepeated?: boolean,
): Promise<Answer | undefined>;
export async function sendOnce<Answer>(
  send: () => Promise<Answer>,
  ask: Ask<Answer | boolean | undefined>,
  isRepeated = false,
): Promise<Answer | undefined> {
  const isSessionOver = followSession();
  if (ask && isRepeated) {
    const found = await getAnswerInTime(ask, SEARCH_LIMIT_MS).catch((error: unknown) => {
      if (isAnswerLost(error)) throw error;
      return false;
    });
    if (found) return found === true ? undefined : (found as Answer);
  }
  try {
    return await send();
  } catch (error) {
    const found =
      ask &&
      isAnswerLost(error) &&
      (await getAnswerInTime(ask, SEARCH_LIMIT_MS).catch(() => false));
    if (isSessionOver()) throw new SessionOverError();
    if (!found) throw error;
    return found === true ? undefined : (found as Answer);
  }
}
