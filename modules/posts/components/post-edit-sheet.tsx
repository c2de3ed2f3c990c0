import { useEffect, useEffectEvent, useState } from 'react';

import {
  buildPostUpdate,
  POST_MAX_LENGTH,
  toEditablePost,
} from '@/modules/posts/lib/editable-post';
import type { Post } from '@/modules/posts/lib/post';
import { useUpdatePost } from '@/modules/posts/lib/use-own-post';
import { BottomSheet } from '@/shared/ui/bottom-sheet';
import { LeaveEditorDialog } from '@/shared/ui/leave-editor-dialog';
import { SheetActions } from '@/shared/ui/sheet-actions';
import { SheetForm } from '@/shared/ui/sheet-form';
import { TextAreaField } from '@/shared/ui/text-area-field';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

type PostEditSheetProps = {
  post: Post;
  /** Called once the sheet has left the screen. */
  onClose: () => void;
};

/** Changes the text of a post. What is neither typed over nor removed keeps its format. */
export function PostEditSheet({ post, onClose }: PostEditSheetProps) {
  const [loaded] = useState(() => toEditablePost(post.html));
  const [text, setText] = useState(loaded.text);
  const [isLeaving, setIsLeaving] = useState(false);
  const transition = useOverlayTransition({ isVisible: true, onClose });
  const { dismiss } = transition;
  const { run, isRunning, isDone } = useUpdatePost(post);

  const closeSaved = useEffectEvent(dismiss);
  useEffect(() => {
    if (isDone) closeSaved();
  }, [isDone]);

  const save = () => {
    const update = buildPostUpdate(loaded, text);
    if (update) run(update);
    else dismiss();
  };

  const leave = () => {
    if (isRunning) return;
    if (text === loaded.text) dismiss();
    else setIsLeaving(true);
  };

  return (
    <>
      <BottomSheet
        transition={{ ...transition, dismiss: leave }}
        title="Редактировать"
        footer={
          <SheetActions
            confirmLabel={isRunning ? 'Сохранение…' : 'Сохранить'}
            isConfirming={isRunning}
            isConfirmDisabled={text.trim() === ''}
            onConfirm={save}
            onCancel={leave}
          />
        }
      >
        <SheetForm>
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
