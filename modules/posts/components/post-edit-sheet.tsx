import { useState } from 'react';

import {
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
  const [text, setText] = useState(loaded.text);
  const command = useUpdatePost(post);

  const save = () => {
    const update = buildPostUpdate(loaded, text);
    if (update) void command.run(update);
    return update !== null;
  };

  return (
    <EditSheet
      title="Редактировать"
      command={command}
      isChanged={text !== loaded.text}
      isSaveDisabled={text.trim() === ''}
      onSave={save}
      onClose={onClose}
    >
      <TextAreaField
        placeholder="Введите текст поста..."
        maxLength={POST_MAX_LENGTH}
        value={text}
        isDisabled={command.isRunning}
        onChangeText={setText}
      />
    </EditSheet>
  );
}
