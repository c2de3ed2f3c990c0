/*
 * Offers the author two actions on a story: to add another or to delete this one. It begins as a
 * sheet of options, and choosing deletion swaps the sheet for a confirmation dialog within the
 * same mounted component.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useDeleteUserStory } from '@/modules/user-stories/lib/user-story-queries';
import { CommandDialog } from '@/shared/ui/command-dialog';
import { OptionSheet, type SheetOption } from '@/shared/ui/option-sheet';

const OPTIONS: readonly SheetOption<'add' | 'delete'>[] = [
  { value: 'add', label: 'Добавить историю' },
  { value: 'delete', label: 'Удалить' },
];

type OwnStoryMenuProps = { storyId: string; onDeleted: () => void; onClose: () => void };

/** What the author can do with a story; open for as long as it is mounted. */
export function OwnStoryMenu({ storyId, onDeleted, onClose }: OwnStoryMenuProps) {
  const router = useRouter();
  const deletion = useDeleteUserStory();
  // Nothing sets it back to false: closing the dialog ends the whole menu, and the next opening
  // mounts it afresh.
  const [isDeleting, setIsDeleting] = useState(false);

  // Deletion only changes the step, without `onClose`, which would take the dialog away with the
  // menu. Adding closes the menu first and then replaces the current screen, so going back from
  // the composer doesn't return to the story.
  const choose = (action: 'add' | 'delete') => {
    if (action === 'delete') {
      setIsDeleting(true);
      return;
    }
    onClose();
    router.replace('/user-stories/new');
  };

  if (!isDeleting) {
    return (
      <OptionSheet
        title="История"
        options={OPTIONS}
        isVisible
        onSelect={choose}
        onClose={onClose}
      />
    );
  }
  // The command is run with the story's id. On closing, the command is told to forget before the
  // owner is, while this component is still there.
  return (
    <CommandDialog
      command={deletion}
      variables={storyId}
      note="Удаление"
      title="Удалить историю?"
      confirmLabel="Удалить"
      confirmingLabel="Удаляем…"
      confirmVariant="softDanger"
      onDone={onDeleted}
      onClose={() => {
        deletion.forget();
        onClose();
      }}
    />
  );
}
