import { useEffect, useEffectEvent, useState } from 'react';

import { ScheduleTimeFields } from '@/modules/post-composer/components/schedule-time-fields';
import { getScheduleTimeProblem } from '@/modules/post-composer/lib/schedule-time';
import { POST_MAX_LENGTH, toEditablePost } from '@/modules/posts/lib/editable-post';
import {
  buildScheduledPostChange,
  describeScheduledAttachment,
} from '@/modules/scheduled-posts/lib/scheduled-post-change';
import { useUpdateScheduledPost } from '@/modules/scheduled-posts/lib/scheduled-post-commands';
import type { ScheduledPost } from '@/shared/api/generated/endpoints/scheduled-posts/scheduled-posts';
import { showToast } from '@/shared/lib/show-toast';
import { BottomSheet } from '@/shared/ui/bottom-sheet';
import { LeaveEditorDialog } from '@/shared/ui/leave-editor-dialog';
import { SheetActions } from '@/shared/ui/sheet-actions';
import { SheetForm } from '@/shared/ui/sheet-form';
import { TextAreaField } from '@/shared/ui/text-area-field';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

type ScheduledPostEditSheetProps = {
  post: ScheduledPost;
  /** Called once the sheet has left the screen. */
  onClose: () => void;
};

/** Changes the text of a post that waits for its time, and that time. Its formats stay. */
export function ScheduledPostEditSheet({ post, onClose }: ScheduledPostEditSheetProps) {
  const [loaded] = useState(() => ({
    post: toEditablePost(post.content),
    time: new Date(post.scheduledAt),
  }));
  const [text, setText] = useState(loaded.post.text);
  const [time, setTime] = useState(loaded.time);
  const [isLeaving, setIsLeaving] = useState(false);
  const transition = useOverlayTransition({ isVisible: true, onClose });
  const { dismiss } = transition;
  const { run, isRunning, isDone } = useUpdateScheduledPost(post);
  const isEmpty = text.trim() === '' && describeScheduledAttachment(post) === null;

  const closeSaved = useEffectEvent(dismiss);
  useEffect(() => {
    if (isDone) closeSaved();
  }, [isDone]);

  const save = () => {
    const problem = getScheduleTimeProblem(time);
    if (problem) showToast(problem);
    else void run(buildScheduledPostChange(loaded.post, text, time));
  };

  const leave = () => {
    const isChanged = text !== loaded.post.text || time.getTime() !== loaded.time.getTime();
    if (isChanged) setIsLeaving(true);
    else dismiss();
  };

  return (
    <>
      <BottomSheet
        transition={{ ...transition, dismiss: leave }}
        title="Запланированный пост"
        footer={
          <SheetActions
            confirmLabel={isRunning ? 'Сохранение…' : 'Сохранить'}
            isConfirming={isRunning}
            isConfirmDisabled={isEmpty || getScheduleTimeProblem(time) !== null}
            onConfirm={save}
            onCancel={leave}
          />
        }
      >
        <SheetForm>
          <ScheduleTimeFields time={time} onChange={setTime} />
          <TextAreaField
            placeholder="Введите текст поста..."
            maxLength={POST_MAX_LENGTH}
            value={text}
            isDisabled={isRunning}
            onChangeText={setText}
          />
        </SheetForm>
      </BottomSheet>
      {isLeaving ? (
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
