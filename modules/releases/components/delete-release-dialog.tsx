import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';

import { useGoBack } from '@/modules/navigation/lib/use-go-back';
import type { ReleaseDialogProps } from '@/modules/releases/components/release-dialog-view';
import { getReleaseTitle } from '@/modules/releases/lib/release-format';
import {
  getReleaseGetReleaseQueryKey,
  getReleaseGetUserReleasesQueryKey,
  useReleaseDeleteRelease,
} from '@/shared/api/generated/endpoints/release/release';
import { getRequestErrorMessage } from '@/shared/api/http-client';
import { useSingleRun } from '@/shared/lib/use-single-run';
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
  const confirm = useSingleRun(() => deletion.mutateAsync({ id: release.id }));

  const { isSuccess: isDeleted } = deletion;
  useEffect(() => {
    if (!isDeleted) return;
    // Only once the screen has gone: as long as it shows the release, it would ask for it again.
    return () => queryClient.removeQueries({ queryKey: getReleaseGetReleaseQueryKey(release.id) });
  }, [isDeleted, queryClient, release.id]);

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
        isDeleted
          ? {
              title: 'Релиз успешно удален',
              text: 'Релиз и все связанные файлы были безвозвратно удалены.',
            }
          : null
      }
      onConfirm={confirm}
      onClose={isDeleted ? goBack : onClose}
    />
  );
}
