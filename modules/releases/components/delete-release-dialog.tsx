/*
 * Confirms the irreversible deletion of a release and leads back once it is done. A single
 * deletion command serves both the dialog and the hook that deals with the deleted release's
 * query.
 */
import { useDeleteRelease } from '@/modules/releases/lib/release-commands';
import type { ReleaseDialogProps } from '@/modules/releases/lib/release-dialog-kind';
import { getReleaseTitle } from '@/modules/releases/lib/release-format';
import { getReleaseGetReleaseQueryKey } from '@/shared/api/generated/endpoints/release/release';
import { useForgetDeleted } from '@/shared/lib/use-forget-deleted';
import { useGoBack } from '@/shared/navigation/use-go-back';
import { CommandDialog } from '@/shared/ui/command-dialog';

export function DeleteReleaseDialog({ release, onClose }: ReleaseDialogProps) {
  // Goes to onDone, apart from onClose: closing the question leaves the user where they were,
  // while a finished deletion leaves no release to return to.
  const goBack = useGoBack();
  const deletion = useDeleteRelease(release.id);
  // The flag must come from the same command that the dialog runs, or the hook would not learn of
  // its outcome.
  useForgetDeleted(deletion.isDone, getReleaseGetReleaseQueryKey(release.id));

  return (
    <CommandDialog
      command={deletion}
      note="Действие необратимо"
      title="Удалить релиз?"
      text="Это действие нельзя отменить. Релиз и все связанные файлы (обложка и аудиофайлы) будут безвозвратно удалены из базы данных и хранилища."
      subject={getReleaseTitle(release)}
      subjectTone="danger"
      confirmLabel="Удалить"
      confirmingLabel="Удаление…"
      confirmVariant="softDanger"
      success={{
        title: 'Релиз успешно удален',
        text: 'Релиз и все связанные файлы были безвозвратно удалены.',
      }}
      onDone={goBack}
      onClose={onClose}
    />
  );
}
