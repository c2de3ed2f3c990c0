/*
 * Asks the user to confirm dropping a takedown request, leaving the running of the command to the
 * shared dialog.
 */
import { useCancelTakedown } from '@/modules/releases/lib/release-commands';
import type { ReleaseDialogProps } from '@/modules/releases/lib/release-dialog-kind';
import { CommandDialog } from '@/shared/ui/command-dialog';

/**
 * The command is bound to the id of the given release, and closing is left to the caller through
 * onClose.
 */
export function CancelTakedownDialog({ release, onClose }: ReleaseDialogProps) {
  return (
    <CommandDialog
      command={useCancelTakedown(release.id)}
      note="Отзыв с площадок"
      title="Отменить запрос на отзыв?"
      text="Релиз останется на площадках."
      confirmLabel="Отменить запрос"
      confirmingLabel="Отменяем…"
      confirmVariant="secondary"
      onClose={onClose}
    />
  );
}
