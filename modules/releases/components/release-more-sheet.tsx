/*
 * Presents the extra actions of a release as a menu in a bottom sheet. The parent decides which
 * actions are offered and in what order; the sheet looks up the wording, icon and danger colouring
 * of each and reports the pressed one back. It carries out none of them itself.
 */
import type { MoreAction } from '@/modules/releases/lib/release-actions';
import { usePalette } from '@/shared/theme/appearance';
import { BottomSheet } from '@/shared/ui/bottom-sheet';
import { DoorOutSolidIcon } from '@/shared/ui/icons/door-out-solid-icon';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { TrashSolidIcon } from '@/shared/ui/icons/trash-solid-icon';
import { UndoSolidIcon } from '@/shared/ui/icons/undo-solid-icon';
import { SheetMenuItem } from '@/shared/ui/sheet-menu-item';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

/**
 * The Record type needs an entry for every MoreAction, so a new action won't compile until it has
 * a label and an icon here. Leaving isDanger out means the ordinary colours.
 */
const ITEMS: Record<MoreAction, { label: string; icon: IconView; isDanger?: boolean }> = {
  withdraw: { label: 'Отозвать с модерации', icon: UndoSolidIcon },
  cancelTakedown: { label: 'Отменить запрос на отзыв', icon: UndoSolidIcon },
  takedown: { label: 'Снять с площадок', icon: DoorOutSolidIcon, isDanger: true },
  delete: { label: 'Удалить', icon: TrashSolidIcon, isDanger: true },
};

type ReleaseMoreSheetProps = {
  actions: readonly MoreAction[];
  onSelect: (action: MoreAction) => void;
  onClose: () => void;
};

export function ReleaseMoreSheet({ actions, onSelect, onClose }: ReleaseMoreSheetProps) {
  const palette = usePalette();
  // Visibility is constant here: the sheet is open for as long as the parent keeps it mounted, and
  // onClose goes to the transition.
  const transition = useOverlayTransition({ isVisible: true, onClose });

  return (
    <BottomSheet isMenu transition={transition}>
      {actions.map((action) => {
        const { label, icon, isDanger } = ITEMS[action];
        return (
          <SheetMenuItem
            key={action}
            icon={icon}
            label={label}
            color={isDanger ? palette.danger : palette.contentText}
            fill={isDanger ? palette.dangerTint : palette.neutralFill}
            onPress={() => {
              // Dismissal is requested first and the choice is reported in the same press, without
              // waiting for the sheet to finish leaving.
              transition.dismiss();
              onSelect(action);
            }}
          />
        );
      })}
    </BottomSheet>
  );
}
