/*
 * Confirms and runs the removal of one link, giving the same deletion command to the dialog and to
 * the hook that reacts once it is done.
 */
import { getSmartLinkKey, useDeleteSmartLink } from '@/modules/smart-links/lib/smart-link-queries';
import { useForgetDeleted } from '@/shared/lib/use-forget-deleted';
import { CommandDialog } from '@/shared/ui/command-dialog';

type DeleteLinkDialogProps = {
  linkId: string;
  title: string;
  onDeleted: () => void;
  onClose: () => void;
};

export function DeleteLinkDialog({ linkId, title, onDeleted, onClose }: DeleteLinkDialogProps) {
  const deletion = useDeleteSmartLink(linkId);
  // Passes the link's own key, so what is forgotten after the deletion belongs to this link alone.
  useForgetDeleted(deletion.isDone, getSmartLinkKey(linkId));

  return (
    <CommandDialog
      command={deletion}
      note="Удаление"
      title="Удалить ссылку?"
      subject={title}
      subjectTone="danger"
      text="Страница, её статистика и подписки на напоминания удалятся насовсем."
      confirmLabel="Удалить"
      confirmingLabel="Удаляем…"
      confirmVariant="softDanger"
      onDone={onDeleted}
      onClose={onClose}
    />
  );
}
