import { hashKey, type QueryKey } from '@tanstack/react-query';

import { getAnswerInTime } from '@/shared/api/answer-in-time';
import { ApiError, SessionOverError } from '@/shared/api/http-client';
import { UnexpectedAnswerError } from '@/shared/api/promised-answer';
import { CutUploadError } from '@/shared/api/send-file';
import { followSession } from '@/shared/api/session-tokens';
import { createSessionMap } from '@/shared/lib/session-map';

/** How long the server may take to say what became of a request. */
const SEARCH_LIMIT_MS = 10000;

/** A refusal changes nothing; after any other failure the server may have done what it was asked. */
export const isAnswerLost = (error: unknown): boolean =>
  error instanceof UnexpectedAnswerError ||
  (error instanceof Error && error.name === 'AbortError') ||
  (error instanceof ApiError &&
    !(error instanceof CutUploadError) &&
    (error.status === 0 || error.status >= 500));

type Question<Found> = (signal: AbortSignal) => Promise<Found>;

/** The questions for what seemed lost, by its name. They know what stood there before the first try. */
export type Unheard = Map<string, Question<unknown>>;

const getUnheard = createSessionMap<Question<unknown>>();

/**
 * For what is written or chosen anew: it is meant anew, whatever became of the same before. Forgets all
 * wishes that begin so.
 */
export function forgetUnheard(beginning: QueryKey): void {
  const start = hashKey(beginning).slice(0, -1);
  const unheard = getUnheard();
  for (const name of unheard.keys()) if (name.startsWith(start)) unheard.delete(name);
}

/** Asks what became of an earlier try. Where nobody can tell, that fails: nothing may be sent then. */
async function askAgain(unheard: Unheard, name: string): Promise<unknown> {
  const question = unheard.get(name);
  if (!question) return undefined;
  const isSessionOver = followSession();
  const found = await getAnswerInTime(question, SEARCH_LIMIT_MS).catch((error: unknown) => {
    if (!isAnswerLost(error)) return undefined;
    // Whatever was begun meanwhile has forgotten it.
    if (!isSessionOver()) unheard.set(name, question);
    throw error;
  });
  if (isSessionOver()) throw new SessionOverError();
  if (found) unheard.delete(name);
  return found;
}

/** Yields what seemed lost if it has arrived all the same. It is heard of then. */
export const findUnheard = async <Found>(wish: QueryKey): Promise<Found | undefined> =>
  ((await askAgain(getUnheard(), hashKey(wish))) || undefined) as Found | undefined;

type Memory = {
  /** Names what is sent in the whole app. */
  wish: QueryKey;
  /** Takes the place of the memory that all share. */
  unheard?: Unheard;
};

/**
 * What was carried out though its answer was lost would be done twice if it were sent again: the server
 * is asked. It may yield what the answer would have been. Where it can't be asked now, a named wish is
 * remembered: whoever sends the same again asks first.
 */
export async function sendOnce<Answer>(
  send: () => Promise<Answer>,
  find: Question<Answer | undefined> | undefined,
  memory?: Memory,
): Promise<Answer>;
export async function sendOnce<Answer>(
  send: () => Promise<Answer>,
  wasCarriedOut: Question<Answer | boolean> | undefined,
  memory?: Memory,
): Promise<Answer | undefined>;
export async function sendOnce<Answer>(
  send: () => Promise<Answer>,
  ask: Question<Answer | boolean | undefined> | undefined,
  memory?: Memory,
): Promise<Answer | undefined> {
  const isSessionOver = followSession();
  const unheard = memory?.unheard ?? getUnheard();
  const name = memory && hashKey(memory.wish);
  const earlier = name === undefined ? undefined : unheard.get(name);
  const question = earlier ?? ask;
  const settle = (isUnheard: boolean) => {
    if (name === undefined) return;
    if (isUnheard && question) unheard.set(name, question);
    else unheard.delete(name);
  };
  const accept = (found: unknown) => {
    settle(false);
    return found === true ? undefined : (found as Answer);
  };

  const arrived = name !== undefined && (await askAgain(unheard, name));
  if (arrived) return accept(arrived);
  try {
    const answer = await send();
    settle(false);
    return answer;
  } catch (error) {
    const isLost = isAnswerLost(error);
    const found =
      question && isLost && (await getAnswerInTime(question, SEARCH_LIMIT_MS).catch(() => false));
    if (isSessionOver()) throw new SessionOverError();
    if (found) return accept(found);
    settle(isLost);
    throw error;
  }
}
