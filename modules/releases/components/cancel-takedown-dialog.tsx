import type { ReleaseDialogProps } from '@/modules/releases/components/release-dialog-view';
import { useRefreshRelease } from '@/modules/releases/lib/refresh-release';
import { useReleaseCancelTakedownRequest } from '@/shared/api/generated/endpoints/release/release';
import { getRequestErrorMessage } from '@/shared/api/http-client';
import { useSingleRun } from '@/shared/lib/use-single-run';
import { ConfirmDialog } from '@/shared/ui/confirm-dialog';

export function CancelTakedownDialog({ release, onClose }: ReleaseDialogProps) {
  const refreshRelease = useRefreshRelease(release.id);
  const cancel = useReleaseCancelTakedownRequest({
    mutation: {
      onSuccess: async () => {
        await refreshRelease();
        onClose();
      },
    },
  });
  const confirm = useSingleRun(() => cancel.mutateAsync({ id: release.id }));

  return (
    <ConfirmDialog
      note="Отзыв с площадок"
      title="Отменить запрос на отзыв?"
      text="Релиз останется на площадках."
      confirmLabel="Отменить запрос"
      confirmingLabel="Отменяем…"
      confirmVariant="secondary"
      isConfirming={cancel.isPending}
      errorMessage={
        cancel.error &&
        getRequestErrorMessage(cancel.error, 'Не удалось отменить запрос. Попробуйте ещё раз.')
      }
      onConfirm={confirm}
      onClose={onClose}
    />
  );
}
