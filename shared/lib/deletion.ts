import { ApiError } from '@/shared/api/http-client';
import type { CommandRun } from '@/shared/lib/command';

/** Whoever has waited for longer isn't kept waiting by a second request: the next press does as well. */
const PATIENCE_MS = 20000;

/** Whether the server no longer has what a request was about. */
export const isGone = (error: unknown): boolean =>
  error instanceof ApiError && error.status === 404;

/** What is gone is deleted, whoever did it: another device, or a press whose answer was lost. */
export async function untilGone(deletion: Promise<unknown>): Promise<void> {
  try {
    await deletion;
  } catch (error) {
    if (!isGone(error)) throw error;
  }
}

/**
 * The part of a command that deletes a record. After a lost answer the same request tells what became
 * of it. `forget` takes the record out of what is on show.
 */
export function toDeletion<Variables = void>(
  request: (variables: Variables, run: CommandRun) => Promise<unknown>,
  forget?: (variables: Variables) => void,
) {
  const send = async (variables: Variables, run: CommandRun): Promise<true> => {
    await untilGone(request(variables, run));
    forget?.(variables);
    return true;
  };
  const wasCarriedOut = async (variables: Variables, run: CommandRun): Promise<boolean> =>
    Date.now() - run.pressedAt < PATIENCE_MS && send(variables, run);
  return { send, wasCarriedOut };
}
