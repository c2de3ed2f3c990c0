import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import type { FieldValues, Path, PathValue, UseFormReturn } from 'react-hook-form';

import { isSameValue } from '@/shared/lib/is-same-value';
import { applyOwnChanges, type Versions } from '@/shared/lib/own-changes';
import type { CommandState } from '@/shared/lib/use-command';

type FormSaving<Values extends FieldValues, Sent, Result> = {
  form: UseFormReturn<Values>;
  command: CommandState<Sent, Result>;
  /** For a form that follows its record: what the server holds enters it while nothing is changed. */
  stored?: Values;
  /** Each field that the user hasn't changed follows by itself, also while others are changed. */
  isFollowedByField?: boolean;
  /** Left out: whether any value differs at all. */
  isChanged?: boolean;
  /** The form as the server holds it after the save. */
  getSaved: (sent: Sent, result: Result | null) => Values;
  /**
   * Called once the user sees that it was saved, with whether nothing was changed since the press.
   * Yields whether the form closes: then it stays as it is.
   */
  onSaved: (outcome: { sent: Sent; result: Result | null; isUpToDate: boolean }) => boolean;
};

/**
 * Saves a form that goes on meanwhile: what was changed since the press stays for the next save,
 * all else becomes what the server holds. Yields what sends it.
 */
export function useFormSaving<Values extends FieldValues, Sent, Result>({
  form,
  command,
  stored,
  isFollowedByField = false,
  isChanged = form.formState.isDirty,
  getSaved,
  onSaved,
}: FormSaving<Values, Sent, Result>): (variables: Sent) => void {
  const isInFront = useIsFocused();
  const [pressed, setPressed] = useState<Values | null>(null);
  const { isDone, result, variables: sent } = command;

  const finish = useEffectEvent(() => {
    if (!pressed || sent === undefined) return;
    const isUpToDate = isSameValue(form.getValues(), pressed);
    if (onSaved({ sent, result, isUpToDate })) return;
    settle(form, { found: pressed, stored: getSaved(sent, result) });
    command.forget();
  });
  useEffect(() => {
    if (isDone && isInFront) finish();
  }, [isDone, isInFront]);

  // What is being saved settles by its own end, unless an earlier visit has sent it.
  const isSettling = command.isRunning || (isDone && pressed !== null);
  const follow = useEffectEvent(() => {
    const found = form.formState.defaultValues as Values;
    if (!stored || isSettling || isSameValue(found, stored)) return;
    if (!isChanged) form.reset(stored);
    else if (isFollowedByField) settle(form, { found, stored });
  });
  const storedKey = stored && JSON.stringify(stored);
  useEffect(() => follow(), [storedKey, isSettling]);

  return (variables) => {
    setPressed(structuredClone(form.getValues()));
    void command.run(variables);
  };
}

function settle<Values extends FieldValues>(
  { getValues, reset, setValue }: UseFormReturn<Values>,
  { found, stored }: Omit<Versions<Values>, 'own'>,
): void {
  const own = getValues();
  const settled = applyOwnChanges({ own, found, stored });
  // Fields that hold their value already aren't drawn anew, which would take the focus from them.
  for (const [name, value] of Object.entries(settled)) {
    if (isSameValue(value, own[name])) continue;
    setValue(name as Path<Values>, value as PathValue<Values, Path<Values>>);
  }
  reset(stored, { keepValues: true });
}
