/*
 * Offers two choices for one support ticket in a bottom sheet: rename it, or move it into or out
 * of the archive. Both rows hand their callback to `choose`, which is tied to the same transition
 * that drives the sheet. The sheet changes nothing itself, and the archive label depends on
 * `isArchived` alone.
 */
import { StyleSheet, View } from 'react-native';

import { usePalette } from '@/shared/theme/appearance';
import { SPACE } from '@/shared/theme/tokens';
import { BottomSheet } from '@/shared/ui/bottom-sheet';
import { ArchiveSolidIcon } from '@/shared/ui/icons/archive-solid-icon';
import { PenWritingSolidIcon } from '@/shared/ui/icons/pen-writing-solid-icon';
import { SheetMenuItem } from '@/shared/ui/sheet-menu-item';
import { useMenuChoice } from '@/shared/ui/use-menu-choice';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

type SupportChatMenuSheetProps = {
  title: string;
  isArchived: boolean;
  onRename: () => void;
  onToggleArchive: () => void;
  onClose: () => void;
};

export function SupportChatMenuSheet({
  title,
  isArchived,
  onRename,
  onToggleArchive,
  onClose,
}: SupportChatMenuSheetProps) {
  const { textPrimary, neutralFill } = usePalette();
  // The sheet is mounted only while it is open, so it counts as visible from the first render, and
  // the parent removes it in `onClose`.
  const transition = useOverlayTransition({ isVisible: true, onClose });
  const choose = useMenuChoice(transition);
  const look = { color: textPrimary, fill: neutralFill };

  return (
    <BottomSheet isMenu transition={transition} title={title}>
      <View style={styles.items}>
        <SheetMenuItem
          {...look}
          icon={PenWritingSolidIcon}
          label="Переименовать обращение"
          onPress={() => choose(onRename)}
        />
        <SheetMenuItem
          {...look}
          icon={ArchiveSolidIcon}
          label={isArchived ? 'Вернуть из архива' : 'В архив'}
          onPress={() => choose(onToggleArchive)}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ items: { gap: SPACE.xs } });
