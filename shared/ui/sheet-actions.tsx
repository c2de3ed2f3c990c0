import { StyleSheet, View } from 'react-native';

import { SPACE } from '@/shared/theme/tokens';
import { PillAction, type PillTone } from '@/shared/ui/pill-action';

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
    <View style={styles.row}>
      <PillAction
        tone="quiet"
        label={cancelLabel}
        isDisabled={isConfirming}
        onPress={onCancel}
        style={styles.pill}
      />
      <PillAction
        tone={confirmTone}
        label={confirmLabel}
        isLoading={isConfirming}
        isDisabled={isConfirmDisabled}
        onPress={onConfirm}
        style={styles.pill}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SPACE.sm },
  pill: { flex: 1 },
});
