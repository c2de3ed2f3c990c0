/*
 * Lays a quiet cancel pill and a confirm pill in one row. While `isConfirming` is set, the confirm
 * pill shows that it loads and the cancel pill is disabled.
 */
import { PillAction, type PillTone } from '@/shared/ui/pill-action';
import { PillRow } from '@/shared/ui/pill-row';

type SheetActionsProps = {
  confirmLabel: string;
  confirmTone?: PillTone;
  cancelLabel?: string;
  isConfirming?: boolean;
  /**
   * Blocks the confirm pill alone; cancelling stays possible.
   */
  isConfirmDisabled?: boolean;
  onConfirm: () => void;
  onCancel: () => void;
};

/** The footer of a form sheet. */
export function SheetActions({
  confirmLabel,
  confirmTone = 'accent',
  cancelLabel = 'Отмена',
  isConfirming = false,
  isConfirmDisabled = false,
  onConfirm,
  onCancel,
}: SheetActionsProps) {
  return (
    <PillRow>
      <PillAction tone="quiet" label={cancelLabel} isDisabled={isConfirming} onPress={onCancel} />
      <PillAction
        tone={confirmTone}
        label={confirmLabel}
        isLoading={isConfirming}
        isDisabled={isConfirmDisabled}
        onPress={onConfirm}
      />
    </PillRow>
  );
}
