import type { RefObject } from 'react';
import { useFormState } from 'react-hook-form';
import type { ViewInstance } from 'react-native';

import { ProgressiveBlur } from '@/modules/release-editor/components/progressive-blur';
import { describeFormErrors } from '@/modules/release-editor/lib/form-errors';
import { useReleaseLocks } from '@/modules/release-editor/lib/release-locks-context';
import { describeSaveError } from '@/modules/release-editor/lib/save-errors';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import { usePalette } from '@/shared/theme/appearance';
import { EditorDock } from '@/shared/ui/editor-dock';
import { Notice } from '@/shared/ui/notice';
import { PillAction } from '@/shared/ui/pill-action';

type EditorFooterProps = {
  saveLabel: string;
  isBusy: boolean;
  saveError: Error | null;
  blurTarget: RefObject<ViewInstance | null>;
  /** Its height while the keyboard is hidden. */
  onMeasure: (height: number) => void;
  onSave: () => void;
};

export function EditorFooter({
  saveLabel,
  isBusy,
  saveError,
  blurTarget,
  onMeasure,
  onSave,
}: EditorFooterProps) {
  const { mode } = usePalette();
  const { editBlockedReason } = useReleaseLocks();
  const { control } = useEditorForm();
  const { errors } = useFormState({ control });

  const problems = [
    describeFormErrors(errors),
    saveError && describeSaveError(saveError),
    editBlockedReason,
  ].filter((problem) => problem !== null);

  return (
    <EditorDock
      onMeasure={onMeasure}
      backdrop={mode === 'dark' ? <ProgressiveBlur blurTarget={blurTarget} /> : null}
    >
      {problems.map((problem) => (
        <Notice key={problem} tone="danger" message={problem} />
      ))}
      <PillAction
        tone="accent"
        label={saveLabel}
        isLoading={isBusy}
        isDisabled={editBlockedReason !== null}
        onPress={onSave}
      />
    </EditorDock>
  );
}
