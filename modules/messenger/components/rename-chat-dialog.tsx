/*
 * Lets the user rename a support chat in a dialog with one field. The typed text is tidied and
 * checked on each render, and the result drives the error, the confirm button and the value that
 * is saved.
 */
import { useRef, useState } from 'react';
import type { TextInputInstance } from 'react-native';

import { useRenameSupportChat } from '@/modules/messenger/lib/support-chat-mutations';
import {
  collapseSpaces,
  describeTitleProblem,
  getDefaultSupportChatTitle,
  SUPPORT_CHAT_TITLE_MAX_LENGTH,
} from '@/modules/messenger/lib/support-chat-title';
import type { SupportChat } from '@/shared/api/generated/endpoints/support/support';
import { CommandDialog } from '@/shared/ui/command-dialog';
import { TextField } from '@/shared/ui/text-field';
import { useLateFocus } from '@/shared/ui/use-late-focus';

type RenameChatDialogProps = { chat: SupportChat; onClose: () => void };

export function RenameChatDialog({ chat, onClose }: RenameChatDialogProps) {
  const renaming = useRenameSupportChat(chat.id);
  // Kept from the first render: if the chat is refreshed meanwhile, the comparison in save still
  // uses the title that the user began with. A missing title counts as an empty one.
  const [oldTitle] = useState(chat.title ?? '');
  const [text, setText] = useState(oldTitle);
  const input = useRef<TextInputInstance>(null);
  useLateFocus(input);
  // Compared and saved in this form, while the field keeps the text as typed.
  const title = collapseSpaces(text);
  const problem = describeTitleProblem(title);

  // The keyboard's done key calls this too and passes by the disabled button, so the problem is
  // checked again. An unchanged title closes the dialog without a request.
  const save = () => {
    if (problem) return;
    if (title === oldTitle) onClose();
    else renaming.run(title);
  };

  return (
    <CommandDialog
      command={renaming}
      variables={title}
      note="Переименовать обращение"
      title="Название обращения"
      text="Оставьте поле пустым, чтобы вернуть стандартное название"
      confirmLabel="Сохранить"
      confirmingLabel="Сохраняем…"
      isConfirmDisabled={problem !== null}
      onConfirm={save}
      onClose={onClose}
    >
      <TextField
        inputRef={input}
        label="Название обращения"
        isLabelHidden
        value={text}
        placeholder={getDefaultSupportChatTitle(chat)}
        maxLength={SUPPORT_CHAT_TITLE_MAX_LENGTH}
        error={problem ?? undefined}
        isDisabled={renaming.isRunning}
        returnKeyType="done"
        onChangeText={setText}
        onSubmitEditing={save}
      />
    </CommandDialog>
  );
}
