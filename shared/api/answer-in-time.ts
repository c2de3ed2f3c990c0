import { createNetworkFailure, SessionOverError } from '@/shared/api/http-client';
import { followSession } from '@/shared/api/session-tokens';

const ANSWER_LIMIT_MS = 30000;

/**
 * Gives a short request up after a while: whoever waits for an answer that never comes could do nothing
 * more. A request that takes the signal is called off then, and can't arrive after a later one. Without
 * a limit (null) the request ends by itself.
 */
export const getAnswerInTime = <Answer>(
  request: Promise<Answer> | ((signal: AbortSignal) => Promise<Answer>),
  limit: number | null = ANSWER_LIMIT_MS,
  createFailure = createNetworkFailure,
): Promise<Answer> =>
  new Promise((resolve, reject) => {
    const isSessionOver = followSession();
    const controller = new AbortController();
    const giveUp = () => {
      reject(isSessionOver() ? new SessionOverError() : createFailure());
      controller.abort();
    };
    const clock = limit === null ? undefined : setTimeout(giveUp, limit);
    const answer = typeof request === 'function' ? request(controller.signal) : request;
    answer.then(resolve, reject).finally(() => clearTimeout(clock));
  });
