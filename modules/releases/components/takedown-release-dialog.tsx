import { useState } from 'react';

import type { ReleaseDialogProps } from '@/modules/releases/components/release-dialog-view';
import { useRefreshRelease } from '@/modules/releases/lib/refresh-release';
import { getReleaseTitle } from '@/modules/releases/lib/release-format';
import { useReleaseRequestTakedown } from '@/shared/api/generated/endpoints/release/release';
import { getRequestErrorMessage } from '@/shared/api/http-client';
import { useSingleRun } from '@/shared/lib/use-single-run';
import { ConfirmDialog } from '@/shared/ui/confirm-dialog';
import { TextAreaField } from '@/shared/ui/text-area-field';

const REASON_MAX_LENGTH = 1000;

export function TakedownReleaseDialog({ release, onClose }: ReleaseDialogProps) {
  const [reason, setReason] = useState('');
  const refreshRelease = useRefreshRelease(release.id);
  const takedown = useReleaseRequestTakedown({ mutation: { onSuccess: refreshRelease } });
  const confirm = useSingleRun(() =>
    takedown.mutateAsync({ id: release.id, data: { reason: reason.trim() } }),
  );

  return (
    <ConfirmDialog
      note="Отзыв с площадок"
      title={getReleaseTitle(release)}
      text="Запрос уйдёт модератору. После одобрения релиз снимут со всех площадок — это необратимо, и статистика по нему перестанет обновляться."
      confirmLabel="Отправить запрос"
      confirmingLabel="Отправляем…"
      confirmVariant="softAccent"
      cancelLabel="Закрыть"
      isConfirming={takedown.isPending}
      isConfirmDisabled={reason.trim() === ''}
      errorMessage={
        takedown.error &&
        getRequestErrorMessage(takedown.error, 'Не удалось отправить запрос. Попробуйте ещё раз.')
      }
      success={takedown.isSuccess ? { title: 'Запрос на отзыв отправлен модератору' } : null}
      onConfirm={confirm}
      onClose={onClose}
    >
      <TextAreaField
        value={reason}
        placeholder="Причина отзыва"
        maxLength={REASON_MAX_LENGTH}
        isDisabled={takedown.isPending}
        onChangeText={setReason}
      />
    </ConfirmDialog>
  );
}
