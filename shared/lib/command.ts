import {
  hashKey,
  type Mutation,
  type Query,
  type QueryClient,
  type QueryKey,
} from '@tanstack/react-query';

import { ApiError, getRequestErrorMessage, SessionOverError } from '@/shared/api/http-client';
import { UnexpectedAnswerError } from '@/shared/api/promised-answer';
import { followSession } from '@/shared/api/session-tokens';
import { showToast } from '@/shared/lib/show-toast';
import { dropDraft } from '@/shared/lib/use-draft';

/** How long a command waits for its answer before others about the same thing may go on. */
const ANSWER_LIMIT_MS = 30000;
/** How long a finished command waits for what its user is about to see. */
const READ_LIMIT_MS = 5000;

export type Command<Variables, Result> = {
  /** The thing that it changes. Commands about one thing reach the server in the order of the presses. */
  subject: QueryKey;
  /** Tells it from other commands about the same thing. */
  name: string;
  send: (variables: Variables) => Promise<Result>;
  /** What loads again behind the user's back once the server has changed it. */
  reads?: readonly QueryKey[];
  /** What loads again before the command counts as done: what the user is about to see. */
  waitsFor?: readonly QueryKey[];
  /** Shows the change before the server has agreed. Yields the way back, which undoes this change alone. */
  show?: (variables: Variables) => () => void;
  /**
   * Asks the server, after a lost answer, whether the command was carried out all the same. Yields
   * what the answer would have been where somebody reads it.
   */
  wasCarriedOut?: (variables: Variables) => Promise<boolean | Result>;
  /** The draft (`useDraft`) that has served its purpose once the command was carried out. */
  draft?: string;
  /** It sends files, which end by their own silence: nobody waits for it in vain. */
  isUpload?: boolean;
  /** Runs after a success, if a view that shows the command is being looked at. */
  onDone?: (result: Result | undefined, variables: Variables) => void;
  texts: {
    /** A toast for whoever has left the view that shows the command; a function words it by the outcome. */
    done?: string | ((result: Result | undefined, variables: Variables) => string);
    /** For failures that say nothing fit to show; a function words them all. */
    failed: string | ((error: Error) => string);
  };
};

export type RunningCommand<Variables, Result> = Mutation<
  Result | undefined,
  Error,
  Variables,
  (() => void) | undefined
>;

/** Under it the mutation cache holds the command. */
export const getCommandKey = ({
  subject,
  name,
}: Pick<Command<never, unknown>, 'subject' | 'name'>): QueryKey => [...subject, name];

export const getFailureText = (
  { failed }: Pick<Command<never, unknown>['texts'], 'failed'>,
  error: Error,
): string => (typeof failed === 'string' ? getRequestErrorMessage(error, failed) : failed(error));

/** One entry for each view in front that shows a command: the hash of its key. */
const watched: string[] = [];

/** Says that a view that shows the command came to the front. Yields the way to say that it left. */
export function watchCommand(keyHash: string): () => void {
  watched.push(keyHash);
  return () => {
    watched.splice(watched.indexOf(keyHash), 1);
  };
}

/** A refusal changes nothing; after any other failure the server may have done what it was asked. */
export const isAnswerLost = (error: unknown): boolean =>
  error instanceof UnexpectedAnswerError ||
  (error instanceof ApiError && (error.status === 0 || error.status >= 500));

/** Yields undefined once what its user waits for takes too long. */
export async function waitBriefly<Value>(work: Promise<Value>): Promise<Value | undefined> {
  let clock: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<undefined>((resolve) => {
    clock = setTimeout(resolve, READ_LIMIT_MS, undefined);
  });
  try {
    return await Promise.race([work, limit]);
  } finally {
    clearTimeout(clock);
  }
}

const findPending = (client: QueryClient) =>
  client.getMutationCache().findAll({ status: 'pending' });

export const isCommand = ({ options }: { options: { mutationKey?: QueryKey } }, keyHash: string) =>
  hashKey(options.mutationKey ?? []) === keyHash;

export const findRunningCommand = (client: QueryClient, keyHash: string) =>
  findPending(client).findLast((mutation) => isCommand(mutation, keyHash));

/** Sends the command, or yields the one that runs when it was the last wish about its subject. */
export function startCommand<Variables, Result>(
  client: QueryClient,
  command: Command<Variables, Result>,
  variables: Variables,
): RunningCommand<Variables, Result> {
  const { subject, send, reads = [], waitsFor = [], show, wasCarriedOut, onDone, texts } = command;
  const { draft, isUpload } = command;
  const mutationKey = getCommandKey(command);
  const keyHash = hashKey(mutationKey);
  const scope = { id: hashKey(subject) };
  const last = findPending(client).findLast(({ options }) => options.scope?.id === scope.id);
  if (
    last &&
    isCommand(last, keyHash) &&
    hashKey([last.state.variables]) === hashKey([variables])
  ) {
    return last as unknown as RunningCommand<Variables, Result>;
  }

  const cache = client.getMutationCache();
  const isSessionOver = followSession();
  const changed = [...reads, ...waitsFor];
  const changedKeys = changed.map(hashKey);

  const reload = (keys: readonly QueryKey[]) =>
    Promise.all(keys.map((queryKey) => client.invalidateQueries({ queryKey })));

  const readAgain = async () => {
    // Another change that is shown already would vanish until the server knows it: its own end reads.
    const isLeftToAnother = findPending(client).some(
      (other) =>
        other !== mutation &&
        (other.options.meta?.shownKeys as string[] | undefined)?.some((key) =>
          changedKeys.includes(key),
        ),
    );
    if (isSessionOver() || isLeftToAnother) return;
    void reload(reads);
    await waitBriefly(reload(waitsFor));
  };

  const stopWaiting = () => {
    cache.remove(mutation);
    void cache.runNext(mutation);
    void readAgain();
  };

  const mutation: RunningCommand<Variables, Result> = cache.build(client, {
    mutationKey,
    scope,
    meta: { shownKeys: show && changedKeys },
    onMutate: async () => {
      if (!show) return undefined;
      // A reload that began before the press would bring back the old state.
      const isReload = ({ state }: Query) => state.data !== undefined;
      await Promise.all(
        changed.map((queryKey) => client.cancelQueries({ queryKey, predicate: isReload })),
      );
      return show(variables);
    },
    mutationFn: async () => {
      if (isSessionOver()) throw new SessionOverError();
      const clock = isUpload ? undefined : setTimeout(stopWaiting, ANSWER_LIMIT_MS);
      try {
        return await send(variables);
      } catch (error) {
        const check = isAnswerLost(error) ? wasCarriedOut?.(variables) : undefined;
        const found = check && (await waitBriefly(check.catch(() => false)));
        if (!found) throw error;
        return found === true ? undefined : found;
      } finally {
        clearTimeout(clock);
      }
    },
    onSuccess: async () => {
      if (draft && !isSessionOver()) dropDraft(draft);
      await readAgain();
    },
    onError: async (error, _variables, takeBack) => {
      if (isSessionOver()) return;
      takeBack?.();
      const reading = readAgain();
      // A refusal is told at once. It changed nothing, but what had allowed the press is out of date.
      if (show || isAnswerLost(error)) await reading;
    },
  });

  const isWatched = () => watched.includes(keyHash);
  mutation.execute(variables).then(
    (result) => {
      if (isSessionOver()) return;
      const { done } = texts;
      if (isWatched()) onDone?.(result, variables);
      else if (done) showToast(typeof done === 'string' ? done : done(result, variables));
    },
    (error: Error) => {
      if (!isSessionOver() && !isWatched()) showToast(getFailureText(texts, error));
    },
  );
  return mutation;
}
