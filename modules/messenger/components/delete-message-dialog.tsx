/*
 * Asks before a forum message is deleted: it binds the deletion command to messageId and hands it
 * to CommandDialog with the fixed texts, without variables or a handler for success.
 */
import { useDeleteForumMessage } from '@/modules/messenger/lib/forum-message-actions';
import { CommandDialog } from '@/shared/ui/command-dialog';

type DeleteMessageDialogProps = { messageId: string; onClose: () => void };

export function DeleteMessageDialog({ messageId, onClose }: DeleteMessageDialogProps) {
  return (
    <CommandDialog
      command={useDeleteForumMessage(messageId)}
      note="Удаление"
      title="Удалить сообщение?"
      text="Это действие необратимо."
      confirmLabel="Удалить"
      confirmingLabel="Удаляем…"
      confirmVariant="softDanger"
      onClose={onClose}
    />
  );
}
