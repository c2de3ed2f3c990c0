import { hashKey, useQueryClient } from '@tanstack/react-query';
import { useFocusEffect } from 'expo-router';
import { useCallback, useState, useSyncExternalStore } from 'react';

import {
  type Command,
  findRunningCommand,
  getCommandKey,
  getFailureText,
  isCarriedOut,
  isCommand,
  type RunningCommand,
  startCommand,
  watchCommand,
} from '@/shared/lib/command';
import { forgetUnheard, type Unheard } from '@/shared/lib/lost-answer';

export type CommandState<Variables, Result = unknown> = {
  /** Names the command in the whole app. */
  id: string;
  /** Yields, in the end, whether it was carried out: for a form that then lets go of what it sent. */
  run: (variables: Variables) => Promise<boolean>;
  /** For a form that is begun anew: what it sends is meant anew, whatever became of the same before. */
  forgetUnheard: () => void;
  /** Forgets how the last run ended. */
  forget: () => void;
  isRunning: boolean;
  isDone: boolean;
  error: Error | null;
  /** Fit to show, also when nobody knows the outcome. */
  errorMessage: string | null;
  /** Null as long as nothing was sent, and where the answer was lost. */
  result: Result | null;
  /** What the last run was sent with. */
  variables: Variables | undefined;
};

/**
 * The one way to change something on the server. A second press is dropped, every wait has an end,
 * what was changed is read again, and whoever looks is told: by a view that shows the command
 * (`CommandDialog`, `useShownCommand`), else by a toast.
 */
export function useCommand<Result, Variables = void>(
  command: Command<Variables, Result>,
): CommandState<Variables, Result> {
  const client = useQueryClient();
  const cache = client.getMutationCache();
  const id = hashKey(getCommandKey(command));
  const [shown, setShown] = useState(
    () =>
      findRunningCommand(client, id) as unknown as RunningCommand<Variables, Result> | undefined,
  );
  const [ownUnheard] = useState<Unheard>(() => new Map());
  const mutation = shown && isCommand(shown, id) ? shown : undefined;
  const state = useSyncExternalStore(cache.subscribe, () => mutation?.state);
  const error = state?.error ?? null;

  return {
    id,
    run: async (variables) => {
      const unheard = command.isSecret ? ownUnheard : undefined;
      const started = startCommand(client, command, variables, unheard);
      if (!started) return false;
      setShown(started);
      return isCarriedOut(client, started);
    },
    forgetUnheard: () => forgetUnheard(getCommandKey(command)),
    forget: () => setShown(undefined),
    isRunning: state?.status === 'pending',
    isDone: state?.status === 'success',
    error,
    errorMessage: error && getFailureText(command.texts, error),
    result: state?.data ?? null,
    variables: state?.variables,
  };
}

/** For a view that shows how its command ends: no toast tells it as long as the view is in front. */
export function useShownCommand({ id }: Pick<CommandState<never>, 'id'>): void {
  useFocusEffect(useCallback(() => watchCommand(id), [id]));
}
