import type { ReleaseDialogProps } from '@/modules/releases/components/release-dialog-view';
import { useCancelTakedown } from '@/modules/releases/lib/release-commands';
import { CommandDialog } from '@/shared/ui/command-dialog';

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
