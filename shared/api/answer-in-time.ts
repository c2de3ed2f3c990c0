import { createNetworkFailure, SessionOverError } from '@/shared/api/http-client';
import { followSession } from '@/shared/api/session-tokens';

const ANSWER_LIMIT_MS = 30000;

/**
 * Gives a short request up after a while: whoever waits for an answer that never comes could do nothing
 * more. A request that takes the signal is called off then, and can't arrive after a later one.
 */
export const getAnswerInTime = <Answer>(
  request: Promise<Answer> | ((signal: AbortSignal) => Promise<Answer>),
  limit = ANSWER_LIMIT_MS,
): Promise<Answer> =>
  new Promise((resolve, reject) => {
    const isSessionOver = followSession();
    const controller = new AbortController();
    const clock = setTimeout(() => {
      reject(isSessionOver() ? new SessionOverError() : createNetworkFailure());
      controller.abort();
    }, limit);
    const answer = typeof request === 'function' ? request(controller.signal) : request;
    answer.then(resolve, reject).finally(() => clearTimeout(clock));
  });

/** Who gives up waiting gives up the request: nothing arrives later and stands there twice. */
export async function requestInTime<Answer>(
  request: (signal: AbortSignal) => Promise<Answer>,
): Promise<Answer> {
  const controller = new AbortController();
  try {
    return await getAnswerInTime(request(controller.signal));
  } finally {
    controller.abort();
  }
}
