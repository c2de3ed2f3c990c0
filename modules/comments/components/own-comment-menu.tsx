/*
 * Runs in two steps within one mount: a sheet of options, then, if deletion is chosen, a dialog
 * that runs the delete command on the comment. Editing leaves at once through the owner's
 * callbacks.
 */
import { useState } from 'react';

import type { PostComment } from '@/modules/comments/lib/comment-threads';
import type { CommandState } from '@/shared/lib/use-command';
import { CommandDialog } from '@/shared/ui/command-dialog';
import { OptionSheet, type SheetOption } from '@/shared/ui/option-sheet';

const OPTIONS: readonly SheetOption<'edit' | 'delete'>[] = [
  { value: 'edit', label: 'Редактировать' },
  { value: 'delete', label: 'Удалить комментарий' },
];

type OwnCommentMenuProps = {
  comment: PostComment;
  /**
   * Comes from the owner and can outlive this menu, hence the call to forget when the question
   * closes.
   */
  deletion: CommandState<PostComment>;
  onEdit: () => void;
  onDeleted: () => void;
  onClose: () => void;
};

/** What a member can do with a comment of their own; open for as long as it is mounted. */
export function OwnCommentMenu({
  comment,
  deletion,
  onEdit,
  onDeleted,
  onClose,
}: OwnCommentMenuProps) {
  // Never set back to false; the next mount starts again from the options.
  const [isDeleting, setIsDeleting] = useState(false);

  const choose = (action: 'edit' | 'delete') => {
    if (action === 'delete') {
      setIsDeleting(true);
      return;
    }
    onClose();
    onEdit();
  };

  const closeQuestion = () => {
    deletion.forget();
    onClose();
  };

  if (!isDeleting) {
    return (
      <OptionSheet
        title="Комментарий"
        options={OPTIONS}
        isVisible
        onSelect={choose}
        onClose={onClose}
      />
    );
  }
  return (
    <CommandDialog
      command={deletion}
      variables={comment}
      note="Удаление"
      title="Удалить комментарий?"
      text="Ответы на него тоже удалятся."
      confirmLabel="Удалить"
      confirmingLabel="Удаляем…"
      confirmVariant="softDanger"
      onDone={() => {
        // The owner learns of the deletion before the command is forgotten and the menu closed.
        onDeleted();
        closeQuestion();
      }}
      onClose={closeQuestion}
    />
  );
}
