import { useEffect, useRef, useState } from 'react';

import {
  isLargerThan,
  type LocalAttachment,
  pickFiles,
  pickPhotos,
} from '@/modules/messenger/lib/chat-attachments';
import { returnText } from '@/modules/messenger/lib/return-text';
import {
  forgetUnheardTexts,
  type OutgoingMessage,
  type SendOutcome,
} from '@/modules/messenger/lib/send-outgoing';
import { followSession } from '@/shared/api/session-tokens';
import { discardCachedFile } from '@/shared/lib/picker-files';
import { showToast } from '@/shared/lib/show-toast';
import { dropDraft, useSharedDraft } from '@/shared/lib/use-draft';
import { useFileDraft } from '@/shared/lib/use-file-draft';

export type ComposerOptions = {
  /** Under it the text waits for whoever comes back to the chat. */
  draftName: string;
  /** What the field holds until something is typed. */
  initialText?: string;
  fileLimit: { maxBytes: number; message: string };
  /** The message being answered. */
  reply?: { author: string; isOwnMessage: boolean; snippet: string } | null;
  /** The message being edited. */
  editing?: { snippet: string; onCancel: () => void } | null;
  /** Something else is being sent to the chat. */
  isBusy?: boolean;
  onCancelReply: () => void;
  onSendStart: () => void;
  /** However it ended. */
  onSent: () => void;
  send: (message: Omit<OutgoingMessage, 'replyToMessageId'>) => Promise<SendOutcome>;
};

const PICKERS = { photos: pickPhotos, files: pickFiles };

/** What is being written: nothing of it goes before the server has it. */
export function useComposer({
  draftName,
  initialText = '',
  fileLimit,
  reply,
  editing,
  isBusy = false,
  onCancelReply,
  onSendStart,
  onSent,
  send,
}: ComposerOptions) {
  const [text, setText] = useSharedDraft(draftName, initialText);
  const [attachments, setAttachments] = useState<LocalAttachment[]>([]);
  // Shared: whoever comes back to the chat meanwhile would find the message nowhere, and write it again.
  const [isLocked, setIsLocked] = useSharedDraft(`${draftName} is leaving`, false);
  const files = useFileDraft();
  const isClosed = useRef(false);
  useEffect(() => {
    isClosed.current = false;
    return () => {
      isClosed.current = true;
    };
  }, []);
  const latestReply = useRef(reply);
  useEffect(() => {
    latestReply.current = reply;
  });

  const isDisabled = isLocked || isBusy;
  const trimmed = text.trim();
  const canSend = !isDisabled && (trimmed !== '' || attachments.length > 0);

  const submit = async () => {
    if (!canSend) return;
    setText('');
    setIsLocked(true);
    onSendStart();
    const isSessionOver = followSession();
    const { unsentText, unsentAttachments } = await files
      .hold(() => send({ draftName, text: trimmed, attachments }))
      .finally(() => setIsLocked(false));
    if (isSessionOver()) return;
    if (unsentText) returnText(draftName, unsentText);
    else if (editing) dropDraft(draftName);
    if (isClosed.current) return;

    const sent = attachments.filter((attachment) => !unsentAttachments.includes(attachment));
    sent.forEach(({ uri }) => discardCachedFile(uri));
    setAttachments((picked) => picked.filter((attachment) => !sent.includes(attachment)));

    if (!unsentText && unsentAttachments.length === 0) {
      if (editing) editing.onCancel();
      // The user may have turned to another message.
      else if (latestReply.current === reply) onCancelReply();
    }
    onSent();
  };

  const attach = async (kind: keyof typeof PICKERS) => {
    const { taken, problems } = await files.choose(PICKERS[kind], (file) =>
      isLargerThan(file, fileLimit.maxBytes) ? fileLimit.message : file,
    );
    if (problems[0]) showToast(problems[0]);
    setAttachments((picked) => [...picked, ...taken]);
  };

  const removeAttachment = (id: string) => {
    const removed = attachments.find((attachment) => attachment.id === id);
    if (removed) discardCachedFile(removed.uri);
    setAttachments((picked) => picked.filter((attachment) => attachment.id !== id));
  };

  return {
    text,
    type: (typed: string) => {
      if (!text) forgetUnheardTexts(draftName);
      setText(typed);
    },
    attachments,
    /** The message is on its way. */
    isLocked,
    isDisabled,
    canSend,
    submit: () => void submit(),
    // A chooser that fails chooses nothing.
    attach: (kind: keyof typeof PICKERS) => void attach(kind).catch(() => undefined),
    removeAttachment,
  };
}
