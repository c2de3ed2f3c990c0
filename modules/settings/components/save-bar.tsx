import { View } from 'react-native';
import { KeyboardStickyView } from 'react-native-keyboard-controller';

import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { SheetActions } from '@/shared/ui/sheet-actions';
import { useDockSpace } from '@/shared/ui/tab-dock';

/** The room that a form leaves for it at its end, and over the keyboard. */
export const SAVE_BAR_HEIGHT = 96;

type SaveBarProps = { isSaving: boolean; onDiscard: () => void; onSave: () => void };

/** Stands at the foot of a settings form, or on the keyboard, while there is something to save. */
export function SaveBar({ isSaving, onDiscard, onSave }: SaveBarProps) {
  const styles = useThemedStyles();
  const dockSpace = useDockSpace();

  return (
    <KeyboardStickyView offset={{ closed: 0, opened: dockSpace }} style={styles.dock}>
      <View style={[styles.bar, { paddingBottom: dockSpace + SPACE.md }]}>
        <AppText variant="composerChip" style={styles.hint}>
          Несохранённые изменения
        </AppText>
        <SheetActions
          cancelLabel="Отменить"
          confirmLabel={isSaving ? 'Сохранение…' : 'Сохранить'}
          isConfirming={isSaving}
          onCancel={onDiscard}
          onConfirm={onSave}
        />
      </View>
    </KeyboardStickyView>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  dock: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  bar: {
    gap: SPACE.sm,
    paddingTop: SPACE.sm,
    paddingHorizontal: PAGE_GUTTER,
    backgroundColor: palette.canvas,
  },
  hint: { textAlign: 'center', color: palette.composerQuiet },
}));
