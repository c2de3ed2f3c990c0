import { View } from 'react-native';

import { PillAction, type PillTone } from '@/shared/ui/pill-action';
import { pillRow } from '@/shared/ui/pill-row';

type SheetActionsProps = {
  confirmLabel: string;
  confirmTone?: PillTone;
  cancelLabel?: string;
  isConfirming?: boolean;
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
    <View style={pillRow.row}>
      <PillAction
        tone="quiet"
        label={cancelLabel}
        isDisabled={isConfirming}
        onPress={onCancel}
        style={pillRow.share}
      />
      <PillAction
        tone={confirmTone}
        label={confirmLabel}
        isLoading={isConfirming}
        isDisabled={isConfirmDisabled}
        onPress={onConfirm}
        style={pillRow.share}
      />
    </View>
  );
}
