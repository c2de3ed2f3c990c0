import { useState } from 'react';

import {
  applyTextEdit,
  buildPostUpdate,
  POST_MAX_LENGTH,
  toEditablePost,
} from '@/modules/posts/lib/editable-post';
import type { Post } from '@/modules/posts/lib/post';
import { useUpdatePost } from '@/modules/posts/lib/use-own-post';
import { EditSheet } from '@/shared/ui/edit-sheet';
import { TextAreaField } from '@/shared/ui/text-area-field';

type PostEditSheetProps = {
  post: Post;
  /** Called once the sheet has left the screen. */
  onClose: () => void;
};

/** Changes the text of a post. What is neither typed over nor removed keeps its format. */
export function PostEditSheet({ post, onClose }: PostEditSheetProps) {
  const [loaded] = useState(() => toEditablePost(post.html));
  // Each change by itself: between two of them the formats stay.
  const [edited, setEdited] = useState(loaded);
  const command = useUpdatePost(post);

  const save = () => {
    const update = buildPostUpdate(loaded, edited);
    if (update) void command.run(update);
    return update !== null;
  };

  return (
    <EditSheet
      title="Редактировать"
      command={command}
      isChanged={edited.text !== loaded.text}
      isSaveDisabled={edited.text.trim() === ''}
      onSave={save}
      onClose={onClose}
    >
      <TextAreaField
        placeholder="Введите текст поста..."
        maxLength={POST_MAX_LENGTH}
        value={edited.text}
        isDisabled={command.isRunning}
        onChangeText={(text) => setEdited((latest) => applyTextEdit(latest, text))}
      />
    </EditSheet>
  );
}
