/*
 * Draws the dots button of one's own post and the sheets behind it. A single value, an
 * `OwnPostSheet` or null, says which sheet is up, so two are never asked for at once. That value
 * lives in `OwnPostMenu`, or, when `onOpen` is given, with whoever renders `OwnPostSheets`. From
 * the menu a choice leads to the edit sheet or to the delete dialog, and each way out sets the
 * value back to null.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { PostEditSheet } from '@/modules/posts/components/post-edit-sheet';
import type { Post } from '@/modules/posts/lib/post';
import { removeFromPostLists } from '@/modules/posts/lib/post-lists';
import { useDeletePost } from '@/modules/posts/lib/use-own-post';
import { CommandDialog } from '@/shared/ui/command-dialog';
import { IconButton } from '@/shared/ui/icon-button';
import { DotsSolidIcon } from '@/shared/ui/icons/dots-solid-icon';
import { OptionSheet, type SheetOption } from '@/shared/ui/option-sheet';

/**
 * The values are also names of `OwnPostSheet`, so `onChange` takes a choice as it is. Choosing
 * 'delete' only opens the confirmation.
 */
const OPTIONS: readonly SheetOption<'edit' | 'delete'>[] = [
  { value: 'edit', label: 'Редактировать' },
  { value: 'delete', label: 'Удалить' },
];

type OwnPostMenuProps = {
  post: Post;
  /** Where the post has a screen of its own: lists drop it by themselves. */
  onDeleted?: () => void;
  /** Shows the `OwnPostSheets`. Left out: they open here, which a list doesn't do: its rows come and go. */
  onOpen?: (post: Post) => void;
};

/** What a member can do with a post of their own. */
export function OwnPostMenu({ post, onDeleted, onOpen }: OwnPostMenuProps) {
  // Stays null while `onOpen` is given: the press goes to the caller and no sheets are mounted
  // here.
  const [opened, setOpened] = useState<OwnPostSheet | null>(null);

  return (
    <>
      <IconButton
        icon={DotsSolidIcon}
        size="compact"
        tone="secondary"
        accessibilityLabel="Действия с постом"
        onPress={() => (onOpen ? onOpen(post) : setOpened('menu'))}
      />
      {onOpen ? null : (
        <OwnPostSheets post={post} opened={opened} onChange={setOpened} onDeleted={onDeleted} />
      )}
    </>
  );
}

export type OwnPostSheet = 'menu' | 'edit' | 'delete';

type OwnPostSheetsProps = Pick<OwnPostMenuProps, 'post' | 'onDeleted'> & {
  opened: OwnPostSheet | null;
  onChange: (opened: OwnPostSheet | null) => void;
};

export function OwnPostSheets({ post, opened, onChange, onDeleted }: OwnPostSheetsProps) {
  const client = useQueryClient();
  // Held here and not in the dialog, so the command is still there after the dialog unmounts. That
  // is why cancelling calls `forget` before closing.
  const deletion = useDeletePost(post);
  const close = () => onChange(null);

  return (
    <>
      <OptionSheet
        title="Публикация"
        options={OPTIONS}
        isVisible={opened === 'menu'}
        onSelect={onChange}
        onClose={close}
      />
      {opened === 'edit' ? <PostEditSheet post={post} onClose={close} /> : null}
      {opened === 'delete' ? (
        <CommandDialog
          command={deletion}
          note="Удаление"
          title="Удалить пост?"
          confirmLabel="Удалить"
          confirmingLabel="Удаляем…"
          confirmVariant="softDanger"
          onDone={() => {
            // Closing comes first: dropping the post from the lists can take away the row around
            // this component, and `onDeleted` may leave the screen.
            close();
            removeFromPostLists(client, [post.id]);
            onDeleted?.();
          }}
          onClose={() => {
            deletion.forget();
            close();
          }}
        />
      ) : null}
    </>
  );
}
