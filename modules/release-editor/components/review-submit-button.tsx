/*
 * Draws the button that sends a release to moderation and, below it, what still blocks the
 * sending. The blocker is derived from the same review hook that feeds the review step, so both
 * judge the form by the same rules.
 */
import { StyleSheet, View } from 'react-native';

import type { EditorCatalogs } from '@/modules/release-editor/lib/editor-catalogs';
import { useReleaseLocks } from '@/modules/release-editor/lib/release-locks-context';
import { useReleaseReview } from '@/modules/release-editor/lib/release-review';
import { describeSubmitBlocker } from '@/modules/release-editor/lib/review-model';
import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { PillAction } from '@/shared/ui/pill-action';

type ReviewSubmitButtonProps = {
  catalogs: EditorCatalogs;
  /** The form is being saved or sent. */
  isBusy: boolean;
  /** Leaves out what blocks the sending: the keyboard is open. */
  isCompact: boolean;
  /**
   * Called on a press with no checks here; the disabled state of the button is what holds it back.
   */
  onSubmit: () => void;
};

export function ReviewSubmitButton({
  catalogs,
  isBusy,
  isCompact,
  onSubmit,
}: ReviewSubmitButtonProps) {
  const palette = usePalette();
  // A second ground for disabling the button, apart from the review. Its text is not shown here,
  // so with no blocker the button is disabled without a note below.
  const { editBlockedReason } = useReleaseLocks();
  // null means that the review has nothing against sending. The text also hides while busy or
  // compact, but the button stays disabled as long as there is a blocker.
  const blocker = describeSubmitBlocker(useReleaseReview(catalogs).review);

  return (
    <View style={styles.submit}>
      <PillAction
        tone="accent"
        label="Отправить на модерацию"
        isLoading={isBusy}
        isDisabled={blocker !== null || editBlockedReason !== null}
        onPress={onSubmit}
      />
      {blocker && !isBusy && !isCompact ? (
        <AppText
          variant="contentCardText"
          style={[styles.blocker, { color: palette.contentMuted }]}
        >
          {blocker}
        </AppText>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  submit: { gap: SPACE.sm },
  blocker: { textAlign: 'center' },
});
