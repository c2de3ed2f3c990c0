import { hashKey } from '@tanstack/react-query';
import type { ComponentProps } from 'react';

import { type CommandState, useShownCommand } from '@/shared/lib/use-command';
import { ConfirmDialog } from '@/shared/ui/confirm-dialog';

type CommandDialogProps<Variables> = Omit<
  ComponentProps<typeof ConfirmDialog>,
  'isConfirming' | 'isFinished' | 'errorMessage' | 'isOpen' | 'onConfirm'
> & {
  command: CommandState<Variables>;
  /** Called in place of `onClose` once the command was carried out; without `success` nobody has to press for it. */
  onDone?: () => void;
  /** For a form that has more to do than to send the command. */
  onConfirm?: () => void;
} & ([Variables] extends [void]
    ? { variables?: undefined }
    : {
        /** What the command is sent with. A refusal is gone as soon as they differ from what was refused. */
        variables: Variables;
      });

/** Asks before a command is sent, and shows how it ends. */
export function CommandDialog<Variables = void>({
  command,
  variables,
  success,
  onClose,
  onDone = onClose,
  onConfirm = () => command.run(variables as Variables),
  ...question
}: CommandDialogProps<Variables>) {
  useShownCommand(command);
  const { isDone, isRunning, errorMessage } = command;
  const isEdited = hashKey([command.variables]) !== hashKey([variables]);
  const hasNothingToTell = isDone && !success;

  return (
    <ConfirmDialog
      {...question}
      isConfirming={isRunning || hasNothingToTell}
      isFinished={hasNothingToTell}
      errorMessage={isEdited ? null : errorMessage}
      success={isDone ? success : null}
      onConfirm={onConfirm}
      onClose={isDone ? onDone : onClose}
    />
  );
}
