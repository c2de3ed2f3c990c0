import type { ReleaseDialogProps } from '@/modules/releases/components/release-dialog-view';
import { useRefreshRelease } from '@/modules/releases/lib/refresh-release';
import { getReleaseTitle } from '@/modules/releases/lib/release-format';
import { useReleasesWithdrawRelease } from '@/shared/api/generated/endpoints/releases/releases';
import { getRequestErrorMessage } from '@/shared/api/http-client';
import { useSingleRun } from '@/shared/lib/use-single-run';
import { ConfirmDialog } from '@/shared/ui/confirm-dialog';

export function WithdrawReleaseDialog({ release, onClose }: ReleaseDialogProps) {
  const refreshRelease = useRefreshRelease(release.id);
  const withdraw = useReleasesWithdrawRelease({ mutation: { onSuccess: refreshRelease } });
  const confirm = useSingleRun(() => withdraw.mutateAsync({ id: release.id }));

  return (
    <ConfirmDialog
      note="Отзыв релиза"
      title="Отозвать релиз с модерации?"
      text="Релиз будет переведен в статус черновика. Вы сможете отредактировать его и отправить на модерацию снова."
      subject={getReleaseTitle(release)}
      confirmLabel="Отозвать"
      confirmingLabel="Отзыв…"
      confirmVariant="softWarning"
      isConfirming={withdraw.isPending}
      errorMessage={
        withdraw.error &&
        getRequestErrorMessage(withdraw.error, 'Не удалось отозвать релиз. Попробуйте ещё раз.')
      }
      success={
        withdraw.isSuccess
          ? { title: 'Релиз успешно отозван', text: 'Релиз переведен в статус черновика.' }
          : null
      }
      onConfirm={confirm}
      onClose={onClose}
    />
  );
}
