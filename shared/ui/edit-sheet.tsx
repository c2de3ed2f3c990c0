import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';

import type { CommandState } from '@/shared/lib/use-command';
import { BottomSheet } from '@/shared/ui/bottom-sheet';
import { LeaveEditorDialog } from '@/shared/ui/leave-editor-dialog';
import { SheetActions } from '@/shared/ui/sheet-actions';
import { SheetForm } from '@/shared/ui/sheet-form';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

type EditSheetProps = {
  title: string;
  /** Saves what the fields hold; the sheet goes once it was carried out. */
  command: Pick<CommandState<never>, 'isRunning' | 'isDone'>;
  isChanged: boolean;
  isSaveDisabled: boolean;
  /** False when there was nothing to save: the sheet goes at once. */
  onSave: () => boolean;
  /** Called once the sheet has left the screen. */
  onClose: () => void;
  children: ReactNode;
};

/** Changes a record in place. Whoever leaves it with unsaved changes is asked. */
export function EditSheet({
  title,
  command: { isRunning, isDone },
  isChanged,
  isSaveDisabled,
  onSave,
  onClose,
  children,
}: EditSheetProps) {
  const [isLeaving, setIsLeaving] = useState(false);
  const transition = useOverlayTransition({ isVisible: true, onClose });
  const { dismiss } = transition;

  const closeSaved = useEffectEvent(dismiss);
  useEffect(() => {
    if (isDone) closeSaved();
  }, [isDone]);

  const leave = () => {
    if (isChanged) setIsLeaving(true);
    else dismiss();
  };

  return (
    <>
      <BottomSheet
        transition={{ ...transition, dismiss: leave }}
        title={title}
        footer={
          <SheetActions
            confirmLabel={isRunning ? 'Сохранение…' : 'Сохранить'}
            isConfirming={isRunning}
            isConfirmDisabled={isSaveDisabled}
            onConfirm={() => {
              if (!onSave()) dismiss();
            }}
            onCancel={leave}
          />
        }
      >
        <SheetForm>{children}</SheetForm>
      </BottomSheet>
      {isLeaving && !isDone ? (
        <LeaveEditorDialog
          onLeave={() => {
            setIsLeaving(false);
            dismiss();
          }}
          onStay={() => setIsLeaving(false)}
        />
      ) : null}
    </>
  );
}
