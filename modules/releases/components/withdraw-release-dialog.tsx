/*
 * Confirms taking a release back from moderation, after which it is a draft again. All the work is
 * done by the command from `useWithdrawRelease`; unlike sending, it needs no checks beforehand, so
 * the confirm button isn't held back by any condition here.
 */
import { useWithdrawRelease } from '@/modules/releases/lib/release-commands';
import type { ReleaseDialogProps } from '@/modules/releases/lib/release-dialog-kind';
import { getReleaseTitle } from '@/modules/releases/lib/release-format';
import { CommandDialog } from '@/shared/ui/command-dialog';

export function WithdrawReleaseDialog({ release, onClose }: ReleaseDialogProps) {
  return (
    <CommandDialog
      command={useWithdrawRelease(release.id)}
      note="Отзыв релиза"
      title="Отозвать релиз с модерации?"
      text="Релиз будет переведен в статус черновика. Вы сможете отредактировать его и отправить на модерацию снова."
      subject={getReleaseTitle(release)}
      confirmLabel="Отозвать"
      confirmingLabel="Отзыв…"
      confirmVariant="softWarning"
      success={{ title: 'Релиз успешно отозван', text: 'Релиз переведен в статус черновика.' }}
      onClose={onClose}
    />
  );
}
