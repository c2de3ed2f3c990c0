/*
 * Fits the general message composer to a support chat, adding a file limit, the quoted reply and a
 * sheet for picking a release. What is written in the composer goes out through `send`, a picked
 * release through `sendRelease`, and both carry the id of the message replied to. The draft and
 * the mark of a release being sent are stored under names that contain the chat id, which keeps
 * the chats apart.
 */
import { useLayoutEffect, useState } from 'react';

import { MessageComposer } from '@/modules/messenger/components/message-composer';
import { ReleasePickerSheet } from '@/modules/messenger/components/release-picker-sheet';
import { describeReplySnippet, describeSupportAuthor } from '@/modules/messenger/lib/message-text';
import {
  SUPPORT_FILE_MAX_BYTES,
  SUPPORT_FILE_TOO_LARGE_MESSAGE,
} from '@/modules/messenger/lib/support-attachments';
import type { ComposerOptions } from '@/modules/messenger/lib/use-composer';
import { useSupportSend } from '@/modules/messenger/lib/use-support-send';
import type { SupportMessage } from '@/shared/api/generated/endpoints/support/support';
import { leaveDraft, useSharedDraft } from '@/shared/lib/use-draft';

const FILE_LIMIT = { maxBytes: SUPPORT_FILE_MAX_BYTES, message: SUPPORT_FILE_TOO_LARGE_MESSAGE };

type SupportComposerProps = Pick<ComposerOptions, 'onCancelReply' | 'onSendStart' | 'onSent'> & {
  chatId: string;
  /** The text that a link brings along. It takes the place of what was typed before. */
  linkedText: string | undefined;
  replyTo: SupportMessage | null;
};

export function SupportComposer({ chatId, linkedText, replyTo, ...options }: SupportComposerProps) {
  const draftName = `support-message:${chatId}`;
  const { send, sendRelease } = useSupportSend(chatId);
  const [isPicking, setIsPicking] = useState(false);
  // Kept by name and not in `useState`, so the busy mark belongs to the chat and not to this one
  // mounted composer.
  const [isSendingRelease, setIsSendingRelease] = useSharedDraft(
    `sending-release:${chatId}`,
    false,
  );
  const replyToMessageId = replyTo?.id ?? null;

  // A layout effect runs before the screen is painted, so the field does not flash the old draft
  // first. It runs again only when the name or the linked text changes, so later typing is kept.
  // An empty or absent link text leaves the draft alone.
  useLayoutEffect(() => {
    if (linkedText) leaveDraft(draftName, linkedText);
  }, [draftName, linkedText]);

  // The reply is dropped only after a success, so a failed send keeps it for the next try. The
  // busy mark is cleared before that check, for both outcomes. `sendRelease` has to report a
  // failure as false, because a rejection would skip the lines after it.
  const attachRelease = async (releaseId: string) => {
    setIsSendingRelease(true);
    options.onSendStart();
    const isSent = await sendRelease(releaseId, replyToMessageId);
    setIsSendingRelease(false);
    if (!isSent) return;
    options.onCancelReply();
    options.onSent();
  };

  return (
    <>
      <MessageComposer
        draftName={draftName}
        placeholder="Опишите вопрос"
        maxLength={2000}
        fileLimit={FILE_LIMIT}
        reply={
          replyTo && {
            author: describeSupportAuthor(replyTo.isFromModerator),
            isOwnMessage: !replyTo.isFromModerator,
            snippet: describeReplySnippet(replyTo),
          }
        }
        isBusy={isSendingRelease}
        onAttachRelease={() => setIsPicking(true)}
        send={(message) => send({ ...message, replyToMessageId })}
        {...options}
      />
      {isPicking ? (
        <ReleasePickerSheet
          onSelect={(releaseId) => void attachRelease(releaseId)}
          onClose={() => setIsPicking(false)}
        />
      ) : null}
    </>
  );
}
