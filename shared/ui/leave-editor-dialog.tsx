import { ConfirmDialog } from '@/shared/ui/confirm-dialog';

type LeaveEditorDialogProps = {
  onLeave: () => void;
  onStay: () => void;
};

/** Mounted while the user is about to leave an editor with unsaved changes. */
export function LeaveEditorDialog({ onLeave, onStay }: LeaveEditorDialogProps) {
  return (
    <ConfirmDialog
      note="Несохранённые изменения"
      title="Выйти без сохранения?"
      text="Изменения, которые вы не сохранили, пропадут."
      confirmLabel="Выйти"
      confirmVariant="quietDanger"
      cancelLabel="Остаться"
      recommended="cancel"
      onConfirm={onLeave}
      onClose={onStay}
    />
  );
}
