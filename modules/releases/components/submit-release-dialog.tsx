import { useQueryClient } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import { ReadinessChecks } from '@/modules/releases/components/readiness-checks';
import { SubmitCost } from '@/modules/releases/components/submit-cost';
import { describeFreeDistribution } from '@/modules/releases/lib/free-distribution';
import { countNotes } from '@/modules/releases/lib/premoderation-notes';
import { useRefreshRelease } from '@/modules/releases/lib/refresh-release';
import { getReleaseTitle } from '@/modules/releases/lib/release-format';
import { useReleaseReadiness } from '@/modules/releases/lib/release-readiness';
import {
  useReleaseSubmitForReview,
  useReleaseSubmitQuote,
} from '@/shared/api/generated/endpoints/release/release';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import { getRequestErrorMessage } from '@/shared/api/http-client';
import { SPACE } from '@/shared/theme/tokens';
import { ConfirmDialog } from '@/shared/ui/confirm-dialog';

type SubmitReleaseDialogProps = {
  release: Pick<Release, 'id' | 'name'>;
  onClose: () => void;
  /** Called in place of `onClose` after the release has been sent. */
  onSubmitted?: () => void;
};

export function SubmitReleaseDialog({ release, onClose, onSubmitted }: SubmitReleaseDialogProps) {
  const queryClient = useQueryClient();
  const mutationKey = ['release', release.id, 'submit-for-review'];
  const readiness = useReleaseReadiness(release.id, true);
  const quote = useReleaseSubmitQuote(release.id, { query: { staleTime: 0, retry: false } });
  const refreshRelease = useRefreshRelease(release.id);
  const submit = useReleaseSubmitForReview({
    mutation: { mutationKey, onSuccess: refreshRelease },
  });

  const isFree = quote.data !== undefined && describeFreeDistribution(quote.data) !== null;
  const isReady =
    !readiness.isChecking &&
    countNotes(readiness.notes, 'error') === 0 &&
    isFree &&
    !quote.isFetching;

  const confirm = () => {
    // Asked at the press: the release editor may be sending the same release from its own dialog.
    const isSubmitting = queryClient.isMutating({ mutationKey }) > 0;
    if (!isSubmitting && !submit.isSuccess) submit.mutate({ id: release.id, data: {} });
  };

  return (
    <ConfirmDialog
      note="Отправка на модерацию"
      title="Отправить релиз на модерацию?"
      text="Ваш релиз будет отправлен на проверку. После одобрения он будет опубликован на всех выбранных платформах."
      subject={getReleaseTitle(release)}
      confirmLabel="Отправить"
      confirmingLabel="Отправка…"
      confirmVariant="softAccent"
      isConfirming={submit.isPending}
      isConfirmDisabled={!isReady}
      errorMessage={
        submit.error &&
        getRequestErrorMessage(
          submit.error,
          'Не удалось отправить релиз на модерацию. Попробуйте ещё раз.',
        )
      }
      success={
        submit.isSuccess
          ? {
              title: 'Релиз отправлен на модерацию',
              text: 'Ваш релиз успешно отправлен на рассмотрение. Мы проверим его в ближайшее время и уведомим вас о результатах.',
            }
          : null
      }
      onConfirm={confirm}
      onClose={() => (submit.isSuccess && onSubmitted ? onSubmitted() : onClose())}
    >
      <View style={styles.body}>
        <SubmitCost quote={quote} />
        <ReadinessChecks readiness={readiness} />
      </View>
    </ConfirmDialog>
  );
}

const styles = StyleSheet.create({ body: { gap: SPACE.xl } });
