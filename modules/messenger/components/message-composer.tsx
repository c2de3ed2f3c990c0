/*
 * Puts together the field for a message, the banner for an edit or a reply, the picked files and
 * the sheet for attaching more. The text, the files and the right to send live in one hook, which
 * receives the caller's options as they are; only whether the sheet is open is kept here. A choice
 * in the sheet goes back to that hook, except for a release, which is handed to the caller.
 */
import { useState } from 'react';

import { type AttachKind, AttachSheet } from '@/modules/messenger/components/attach-sheet';
import { ComposerBanner } from '@/modules/messenger/components/composer-banner';
import { PaperclipIcon } from '@/modules/messenger/components/paperclip-icon';
import { PendingAttachments } from '@/modules/messenger/components/pending-attachments';
import { type ComposerOptions, useComposer } from '@/modules/messenger/lib/use-composer';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { CommentFieldButton } from '@/shared/ui/comment-field-button';
import { PenWritingSolidIcon } from '@/shared/ui/icons/pen-writing-solid-icon';
import { UndoSolidIcon } from '@/shared/ui/icons/undo-solid-icon';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';
import { WritingBar } from '@/shared/ui/writing-bar';

/**
 * Whatever isn't named here passes through the rest props to both the hook and the banner.
 */
type MessageComposerProps = ComposerOptions & {
  placeholder: string;
  maxLength: number;
  /** Left out: no release can be attached. */
  onAttachRelease?: () => void;
};

/** Where messages are written, beneath the thread of every chat. */
export function MessageComposer({
  placeholder,
  maxLength,
  onAttachRelease,
  ...options
}: MessageComposerProps) {
  const styles = useThemedStyles();
  const composer = useComposer(options);
  const [isAttaching, setIsAttaching] = useState(false);
  // The sheet is mounted by the transition's own isShown and not by isAttaching, so the transition
  // decides when it leaves the tree.
  const attachSheet = useOverlayTransition({
    isVisible: isAttaching,
    onClose: () => setIsAttaching(false),
  });
  const { text, attachments, isDisabled, canSend } = composer;

  // A release isn't attached by the composer: the caller has to open its own way of picking one.
  // The sheet is told whether that handler exists, and without it the choice does nothing.
  const choose = (kind: AttachKind) => {
    if (kind === 'release') onAttachRelease?.();
    else composer.attach(kind);
  };

  // While a message is edited there is no attach button, so nothing can be added to it from here.
  // The button follows isDisabled, whereas removing a picked file follows isLocked.
  return (
    <>
      <WritingBar
        look="message"
        accessibilityLabel="Сообщение"
        value={text}
        placeholder={placeholder}
        maxLength={maxLength}
        canSend={canSend}
        isSending={isDisabled}
        banner={
          <>
            <Banner {...options} />
            {attachments.length > 0 ? (
              <PendingAttachments
                attachments={attachments}
                isLocked={composer.isLocked}
                onRemove={composer.removeAttachment}
              />
            ) : null}
          </>
        }
        attachButton={
          options.editing ? null : (
            <CommentFieldButton
              icon={PaperclipIcon}
              accessibilityLabel="Прикрепить"
              isDisabled={isDisabled}
              onPress={() => setIsAttaching(true)}
            />
          )
        }
        onChangeText={composer.type}
        onSend={composer.submit}
        style={styles.bar}
      />
      {attachSheet.isShown ? (
        <AttachSheet
          transition={attachSheet}
          hasReleaseChoice={onAttachRelease !== undefined}
          onChoose={choose}
        />
      ) : null}
    </>
  );
}

/** The message being edited, or else the one being answered. */
function Banner({ editing, reply, onCancelReply }: ComposerOptions) {
  // Editing goes first: with both set, the reply's banner is hidden but the reply itself isn't
  // cancelled, and it shows again if it is still there when editing ends.
  if (editing) {
    return (
      <ComposerBanner
        icon={PenWritingSolidIcon}
        title="Редактирование"
        snippet={editing.snippet}
        cancelLabel="Отменить редактирование"
        onCancel={editing.onCancel}
      />
    );
  }
  if (!reply) return null;
  return (
    <ComposerBanner
      icon={UndoSolidIcon}
      title={reply.isOwnMessage ? 'Ответ на своё сообщение' : `Ответ для ${reply.author}`}
      snippet={reply.snippet}
      cancelLabel="Отменить ответ"
      onCancel={onCancelReply}
    />
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  bar: { paddingHorizontal: SPACE.md, backgroundColor: palette.canvas },
}));
