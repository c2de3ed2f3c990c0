/*
 * Collects a reason and sends the request to take a release off the platforms. The text lives in a
 * draft named after the release, and the command is given the same name. The reason is trimmed
 * both for sending and for the test that enables the button, so spaces alone can't be sent.
 */
import { getTakedownDraftName, useRequestTakedown } from '@/modules/releases/lib/release-commands';
import type { ReleaseDialogProps } from '@/modules/releases/lib/release-dialog-kind';
import { getReleaseTitle } from '@/modules/releases/lib/release-format';
import { useDraft } from '@/shared/lib/use-draft';
import { CommandDialog } from '@/shared/ui/command-dialog';
import { TextAreaField } from '@/shared/ui/text-area-field';

const REASON_MAX_LENGTH = 1000;

export function TakedownReleaseDialog({ release, onClose }: ReleaseDialogProps) {
  // The name must come from `getTakedownDraftName`, as `useRequestTakedown` does too; with another
  // name the command would refer to a different draft.
  const [reason, setReason] = useDraft(getTakedownDraftName(release.id), '');
  // Held in a variable because the dialog runs it and the field is locked by its `isRunning`.
  const takedown = useRequestTakedown(release.id);

  return (
    <CommandDialog
      command={takedown}
      variables={reason.trim()}
      note="Отзыв с площадок"
      title={getReleaseTitle(release)}
      text="Запрос уйдёт модератору. После одобрения релиз снимут со всех площадок — это необратимо, и статистика по нему перестанет обновляться."
      confirmLabel="Отправить запрос"
      confirmingLabel="Отправляем…"
      confirmVariant="softAccent"
      cancelLabel="Закрыть"
      isConfirmDisabled={reason.trim() === ''}
      success={{ title: 'Запрос на отзыв отправлен модератору' }}
      onClose={onClose}
    >
      <TextAreaField
        value={reason}
        placeholder="Причина отзыва"
        maxLength={REASON_MAX_LENGTH}
        isDisabled={takedown.isRunning}
        onChangeText={setReason}
      />
    </CommandDialog>
  );
}
