import { useQueryClient } from '@tanstack/react-query';

import { useGoBack } from '@/modules/navigation/lib/use-go-back';
import type { ReleaseDialogProps } from '@/modules/releases/components/release-dialog-view';
import { getReleaseTitle } from '@/modules/releases/lib/release-format';
import {
  getReleaseGetReleaseQueryKey,
  getReleaseGetUserReleasesQueryKey,
  useReleaseDeleteRelease,
} from '@/shared/api/generated/endpoints/release/release';
import { getRequestErrorMessage } from '@/shared/api/http-client';
import { ConfirmDialog } from '@/shared/ui/confirm-dialog';

export function DeleteReleaseDialog({ release, onClose }: ReleaseDialogProps) {
  const queryClient = useQueryClient();
  const goBack = useGoBack();
  const deletion = useReleaseDeleteRelease({
    mutation: {
      onSuccess: () =>
        queryClient.invalidateQueries({ queryKey: getReleaseGetUserReleasesQueryKey() }),
    },
  });

  const leaveDeletedRelease = () => {
    goBack();
    queryClient.removeQueries({ queryKey: getReleaseGetReleaseQueryKey(release.id) });
  };

  return (
    <ConfirmDialog
      note="Действие необратимо"
      title="Удалить релиз?"
      text="Это действие нельзя отменить. Релиз и все связанные файлы (обложка и аудиофайлы) будут безвозвратно удалены из базы данных и хранилища."
      subject={getReleaseTitle(release)}
      subjectTone="danger"
      confirmLabel="Удалить"
      confirmingLabel="Удаление…"
      confirmVariant="softDanger"
      isConfirming={deletion.isPending}
      errorMessage={
        deletion.error &&
        getRequestErrorMessage(deletion.error, 'Не удалось удалить релиз. Попробуйте ещё раз.')
      }
      success={
        deletion.isSuccess
          ? {
              title: 'Релиз успешно удален',
              text: 'Релиз и все связанные файлы были безвозвратно удалены.',
            }
          : null
      }
      onConfirm={() => deletion.mutate({ id: release.id })}
      onClose={deletion.isSuccess ? leaveDeletedRelease : onClose}
    />
  );
}
