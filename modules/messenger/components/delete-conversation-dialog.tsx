/*
 * Asks before a conversation is deleted, and lets the user choose whether the other member loses
 * it too. The deletion command is made by the caller and passed in, so its state can outlive the
 * dialog. CommandDialog gets the choice as the command's variables, and the text changes with it.
 */
import { useState } from 'react';

import type { useDeleteConversation } from '@/modules/messenger/lib/direct-actions';
import { AppText } from '@/shared/ui/app-text';
import { Checkbox } from '@/shared/ui/checkbox';
import { CommandDialog } from '@/shared/ui/command-dialog';

type DeleteConversationDialogProps = {
  deletion: ReturnType<typeof useDeleteConversation>;
  peerName: string;
  onDeleted: () => void;
  onClose: () => void;
};

export function DeleteConversationDialog({
  deletion,
  peerName,
  onDeleted,
  onClose,
}: DeleteConversationDialogProps) {
  // Starts unticked, so the wider deletion needs a deliberate tick. One flag feeds both the
  // warning and the command: false says "только у вас" and passes false. The box is locked while
  // the deletion runs, so the dialog goes on showing the choice that was passed.
  const [isForBoth, setIsForBoth] = useState(false);
  const label = `Также удалить у ${peerName}`;
  const losers = isForBoth ? 'у вас и собеседника' : 'только у вас';

  return (
    <CommandDialog
      command={deletion}
      variables={isForBoth}
      note="Удаление"
      title="Удалить диалог?"
      text={`Переписка удалится ${losers}. Вернуть её не получится.`}
      confirmLabel="Удалить"
      confirmingLabel="Удаляем…"
      confirmVariant="softDanger"
      onDone={onDeleted}
      onClose={onClose}
    >
      <Checkbox
        isChecked={isForBoth}
        accessibilityLabel={label}
        isDisabled={deletion.isRunning}
        onChange={setIsForBoth}
      >
        <AppText variant="callout">{label}</AppText>
      </Checkbox>
    </CommandDialog>
  );
}
