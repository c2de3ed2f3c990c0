import {
  hashKey,
  type InvalidateQueryFilters,
  type Mutation,
  type Query,
  type QueryClient,
  type QueryKey,
} from '@tanstack/react-query';

import { getAnswerInTime } from '@/shared/api/answer-in-time';
import { ApiError, getRequestErrorMessage, SessionOverError } from '@/shared/api/http-client';
import { followSession } from '@/shared/api/session-tokens';
import { isSameValue } from '@/shared/lib/is-same-value';
import { isAnswerLost, sendOnce, type Unheard } from '@/shared/lib/lost-answer';
import { showToast } from '@/shared/lib/show-toast';
import { dropDraft } from '@/shared/lib/use-draft';

/** How long a command waits for its answer before it is given up, and others about the same thing go on. */
const ANSWER_LIMIT_MS = 30000;
/** How long a finished command waits for what its user is about to see. */
const READ_LIMIT_MS = 5000;

/** Handed to every request of a command as its options. */
export type CommandRun = {
  /** Aborts when the command is given up: what would arrive later might meet a changed record. */
  signal: AbortSignal;
  /** Whether the user of the press has signed out. Requests ask by themselves before they are sent. */
  isSessionOver: () => boolean;
  /** When the press was: what the server has made for it is no older. */
  pressedAt: number;
};

/** The wait for a command was given up. As after any lost answer, it may have been carried out. */
class OverdueError extends ApiError {
  constructor() {
    super(
      0,
      undefined,
      'Сервер долго не отвечает. Возможно, всё уже получилось: проверьте, прежде чем повторять',
    );
  }
}

/** Whoever sent the command has called it off, and knows that it wasn't carried out to its end. */
export class CalledOffError extends Error {}

/** Queries by their key, with all longer ones, or by other filters. */
type Reload = QueryKey | InvalidateQueryFilters;

const toFilters = (reload: Reload): InvalidateQueryFilters =>
  Array.isArray(reload) ? { queryKey: reload } : (reload as InvalidateQueryFilters);

export type Command<Variables, Result> = {
  /** The thing that it changes. Commands about one thing reach the server in the order of the presses. */
  subject: QueryKey;
  /** Tells it from other commands about the same thing. */
  name: string;
  send: (variables: Variables, run: CommandRun) => Promise<Result>;
  /** A press is dropped, not queued, while another command about the same thing runs. */
  isExclusive?: boolean;
  /** What loads again behind the user's back once the server has changed it. */
  reads?: readonly Reload[];
  /** What loads again before the command counts as done: what the user is about to see. */
  waitsFor?: readonly Reload[];
  /** Shows the change before the server has agreed. Yields the way back, which undoes this change alone. */
  show?: (variables: Variables) => () => void;
  /**
   * Asks the server, after a lost answer, whether the command was carried out all the same, and once
   * more before the same is sent again. Yields what the answer would have been where somebody reads it.
   */
  wasCarriedOut?: (variables: Variables, run: CommandRun) => Promise<boolean | Result>;
  /** It is sent with a password or papers: what was lost is forgotten with the view that sent it. */
  isSecret?: boolean;
  /** The draft (`useDraft`) that has served its purpose once the command was carried out. */
  draft?: string;
  /** It sends files, which end by their own silence: nobody waits for it in vain. */
  isUpload?: boolean;
  /** Runs after a success, if a view that shows the command is being looked at. */
  onDone?: (result: Result | undefined, variables: Variables) => void;
  texts: {
    /** A toast for whoever has left the view that shows the command; a function words it by the outcome. */
    done?: string | ((result: Result | undefined, variables: Variables) => string);
  } & FailureTexts;
};

type FailureTexts =
  | {
      /** For failures that say nothing fit to show; a function words them all. */
      failed: string | ((error: Error) => string);
      anyFailure?: undefined;
    }
  | {
      /** For every failure: the server's own words are never shown. */
      anyFailure: string;
      failed?: undefined;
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

export function getFailureText({ failed, anyFailure }: FailureTexts, error: Error): string {
  if (error instanceof OverdueError) return error.message;
  if (anyFailure !== undefined) return anyFailure;
  return typeof failed === 'string' ? getRequestErrorMessage(error, failed) : failed(error);
}

/** One entry for each view in front that shows a command: the hash of its key. */
const watched: string[] = [];

/** Says that a view that shows the command came to the front. Yields the way to say that it left. */
export function watchCommand(keyHash: string): () => void {
  watched.push(keyHash);
  return () => {
    watched.splice(watched.indexOf(keyHash), 1);
  };
}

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

/** Settles when the command has. */
export const isCarriedOut = <Variables, Result>(
  client: QueryClient,
  mutation: RunningCommand<Variables, Result>,
): Promise<boolean> =>
  new Promise((resolve) => {
    const check = () => {
      const { status } = mutation.state;
      if (status === 'pending') return;
      stop();
      resolve(status === 'success');
    };
    const stop = client.getMutationCache().subscribe(check);
  });

/**
 * Sends the command, or yields the one that runs when it was the last wish about its subject. Yields
 * nothing when the press was dropped. `unheard` takes the place of the memory that all share.
 */
export function startCommand<Variables, Result>(
  client: QueryClient,
  command: Command<Variables, Result>,
  variables: Variables,
  unheard?: Unheard,
): RunningCommand<Variables, Result> | undefined {
  const { subject, send, wasCarriedOut, reads = [], waitsFor = [], show, onDone, texts } = command;
  const { draft, isUpload, isExclusive } = command;
  const mutationKey = getCommandKey(command);
  const keyHash = hashKey(mutationKey);
  const scope = { id: hashKey(subject) };
  const last = findPending(client).findLast(({ options }) => options.scope?.id === scope.id);
  if (last && isCommand(last, keyHash) && isSameValue(last.state.variables, variables)) {
    return last as unknown as RunningCommand<Variables, Result>;
  }
  if (last && isExclusive) return undefined;

  const cache = client.getMutationCache();
  const isSessionOver = followSession();
  const pressedAt = Date.now();
  const getRun = (signal: AbortSignal): CommandRun => ({ signal, isSessionOver, pressedAt });
  const changed = [...reads, ...waitsFor].map(toFilters);
  const changedKeys = changed.flatMap(({ queryKey }) => (queryKey ? [hashKey(queryKey)] : []));

  const reload = (queries: readonly Reload[]) =>
    Promise.all(queries.map((each) => client.invalidateQueries(toFilters(each))));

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

  const mutation: RunningCommand<Variables, Result> = cache.build(client, {
    mutationKey,
    scope,
    meta: { shownKeys: show && changedKeys },
    onMutate: async () => {
      if (!show) return undefined;
      // A reload that began before the press would bring back the old state.
      const isReload = ({ state }: Query) => state.data !== undefined;
      await Promise.all(
        changed.map((filters) =>
          client.cancelQueries({
            ...filters,
            predicate: (query) => isReload(query) && filters.predicate?.(query) !== false,
          }),
        ),
      );
      return show(variables);
    },
    mutationFn: async () => {
      if (isSessionOver()) throw new SessionOverError();
      return sendOnce<Result>(
        () =>
          getAnswerInTime(
            (signal) => send(variables, getRun(signal)),
            isUpload ? null : ANSWER_LIMIT_MS,
            () => new OverdueError(),
          ),
        wasCarriedOut && ((signal) => wasCarriedOut(variables, getRun(signal))),
        { wish: [...mutationKey, variables], unheard },
      );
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
      if (isSessionOver() || isWatched() || error instanceof CalledOffError) return;
      showToast(getFailureText(texts, error));
    },
  );
  return mutation;
}
