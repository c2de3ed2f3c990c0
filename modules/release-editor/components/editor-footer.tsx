/*
 * Docks the editor's save and submit actions at the bottom of the screen, with the notices about
 * them on top. Both buttons end in the same saving.request call, told apart by 'submit' or 'save',
 * and both read saving.isBusy, so a running request shows on either one. The lock context can
 * disable saving, and the keyboard decides how much room the buttons may take.
 */
import type { RefObject } from 'react';
import type { ViewInstance } from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';

import { EditorNotices } from '@/modules/release-editor/components/editor-notices';
import { ProgressiveBlur } from '@/modules/release-editor/components/progressive-blur';
import { ReviewSubmitButton } from '@/modules/release-editor/components/review-submit-button';
import type { EditorCatalogs } from '@/modules/release-editor/lib/editor-catalogs';
import { useReleaseLocks } from '@/modules/release-editor/lib/release-locks-context';
import type { useSaveRequest } from '@/modules/release-editor/lib/use-save-request';
import type { useVideoSaving } from '@/modules/release-editor/lib/video-saving';
import { usePalette } from '@/shared/theme/appearance';
import { EditorDock } from '@/shared/ui/editor-dock';
import { PillAction } from '@/shared/ui/pill-action';

type EditorFooterProps = {
  catalogs: EditorCatalogs;
  /** Offers to send the release beside saving it. */
  isSubmitShown: boolean;
  saveLabel: string;
  /**
   * The whole result of the save hook: the buttons use request and isBusy, while EditorNotices
   * reads the waiting flag and the failures from the same object.
   */
  saving: ReturnType<typeof useSaveRequest>;
  videoSaving: ReturnType<typeof useVideoSaving>;
  blurTarget: RefObject<ViewInstance | null>;
  /** Its height while the keyboard is hidden. */
  onMeasure: (height: number) => void;
};

export function EditorFooter({
  catalogs,
  isSubmitShown,
  saveLabel,
  saving,
  videoSaving,
  blurTarget,
  onMeasure,
}: EditorFooterProps) {
  const { mode } = usePalette();
  const { editBlockedReason } = useReleaseLocks();
  // Picks one flag out of the keyboard state, so other keyboard changes don't render the footer
  // again.
  const isKeyboardVisible = useKeyboardState(({ isVisible }) => isVisible);

  // Three layouts come out of the two flags. Without submitting, the save button stands alone in
  // the accent tone. With submitting and no keyboard, both show and saving turns quiet. With
  // submitting and the keyboard up, only the compact submit button stays.
  return (
    <EditorDock
      onMeasure={onMeasure}
      backdrop={mode === 'dark' ? <ProgressiveBlur blurTarget={blurTarget} /> : null}
    >
      <EditorNotices saving={saving} videoSaving={videoSaving} />
      {isSubmitShown ? (
        <ReviewSubmitButton
          catalogs={catalogs}
          isBusy={saving.isBusy}
          isCompact={isKeyboardVisible}
          onSubmit={() => saving.request('submit')}
        />
      ) : null}
      {isSubmitShown && isKeyboardVisible ? null : (
        <PillAction
          tone={isSubmitShown ? 'quiet' : 'accent'}
          label={saveLabel}
          isLoading={saving.isBusy}
          isDisabled={editBlockedReason !== null}
          onPress={() => saving.request('save')}
        />
      )}
    </EditorDock>
  );
}
