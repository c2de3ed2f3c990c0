/*
 * Lets the user choose a publication time in a bottom sheet and hands it over only when "Готово"
 * is pressed. The fields edit a draft held here, so closing the sheet in another way leaves the
 * caller's time as it was.
 */
import { useState } from 'react';

import { ScheduleTimeFields } from '@/modules/post-composer/components/schedule-time-fields';
import { getScheduleTimeProblem } from '@/modules/post-composer/lib/schedule-time';
import { BottomSheet } from '@/shared/ui/bottom-sheet';
import { PillAction } from '@/shared/ui/pill-action';
import { SheetForm } from '@/shared/ui/sheet-form';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

type ScheduleSheetProps = {
  scheduledAt: Date;
  onChange: (time: Date) => void;
  /** Called once the sheet has left the screen. */
  onClose: () => void;
};

export function ScheduleSheet({ scheduledAt, onChange, onClose }: ScheduleSheetProps) {
  // The prop only seeds the draft: a new scheduledAt doesn't reset it while the sheet stays
  // mounted.
  const [time, setTime] = useState(scheduledAt);
  const transition = useOverlayTransition({ isVisible: true, onClose });

  return (
    <BottomSheet
      transition={transition}
      title="Отложенная публикация"
      footer={
        <PillAction
          tone="accent"
          label="Готово"
          isDisabled={getScheduleTimeProblem(time) !== null}
          onPress={() => {
            // The time is reported before the sheet starts to leave, so the caller has it by the
            // time onClose comes.
            onChange(time);
            transition.dismiss();
          }}
        />
      }
    >
      <SheetForm>
        <ScheduleTimeFields time={time} onChange={setTime} />
      </SheetForm>
    </BottomSheet>
  );
}
