/*
 * Asks for confirmation before a release goes to moderation, with its cost and the results of its
 * checks in the body. The quote and the readiness are loaded here and not in the children, because
 * they also decide whether the confirm button works. The sending itself, with its progress and
 * success text, is left to `CommandDialog` and the command from `useSubmitRelease`.
 */
import { StyleSheet, View } from 'react-native';

import { ReadinessChecks } from '@/modules/releases/components/readiness-checks';
import { SubmitCost } from '@/modules/releases/components/submit-cost';
import { describeFreeDistribution } from '@/modules/releases/lib/free-distribution';
import { countNotes } from '@/modules/releases/lib/premoderation-notes';
import { useSubmitRelease } from '@/modules/releases/lib/release-commands';
import { getReleaseTitle } from '@/modules/releases/lib/release-format';
import { useReleaseReadiness } from '@/modules/releases/lib/release-readiness';
import { useSubmitQuote } from '@/modules/releases/lib/submit-quote';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import { SPACE } from '@/shared/theme/tokens';
import { CommandDialog } from '@/shared/ui/command-dialog';

type SubmitReleaseDialogProps = {
  /**
   * Only the id and the name are needed, so a caller doesn't have to hold the full release.
   */
  release: Pick<Release, 'id' | 'name'>;
  onClose: () => void;
  /** Called in place of `onClose` after the release has been sent. */
  onSubmitted?: () => void;
};

export function SubmitReleaseDialog({
  release,
  onClose,
  onSubmitted = onClose,
}: SubmitReleaseDialogProps) {
  const readiness = useReleaseReadiness(release.id, true);
  const quote = useSubmitQuote(release.id);

  // A quote that hasn't come counts as not free. A null reason means that something is to be paid,
  // and such a release can't be sent from this dialog.
  const isFree = quote.data !== undefined && describeFreeDistribution(quote.data) !== null;
  // Nothing may be in flight: an empty list of notes proves nothing while the checks run, and an
  // older quote may change while it is being fetched again. Warnings and hints don't block, only
  // errors do.
  const isReady =
    !readiness.isChecking &&
    countNotes(readiness.notes, 'error') === 0 &&
    isFree &&
    !quote.isFetching;

  return (
    <CommandDialog
      command={useSubmitRelease(release.id)}
      note="Отправка на модерацию"
      title="Отправить релиз на модерацию?"
      text="Ваш релиз будет отправлен на проверку. После одобрения он будет опубликован на всех выбранных платформах."
      subject={getReleaseTitle(release)}
      confirmLabel="Отправить"
      confirmingLabel="Отправка…"
      confirmVariant="softAccent"
      isConfirmDisabled={!isReady}
      success={{
        title: 'Релиз отправлен на модерацию',
        text: 'Ваш релиз успешно отправлен на рассмотрение. Мы проверим его в ближайшее время и уведомим вас о результатах.',
      }}
      onDone={onSubmitted}
      onClose={onClose}
    >
      <View style={styles.body}>
        <SubmitCost quote={quote} />
        <ReadinessChecks readiness={readiness} />
      </View>
    </CommandDialog>
  );
}

const styles = StyleSheet.create({ body: { gap: SPACE.xl } });
