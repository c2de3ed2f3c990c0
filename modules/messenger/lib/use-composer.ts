import { useEffect, useRef, useState } from 'react';

import {
  isLargerThan,
  type LocalAttachment,
  pickFiles,
  pickPhotos,
} from '@/modules/messenger/lib/chat-attachments';
import { returnText } from '@/modules/messenger/lib/return-text';
import {
  forgetUnheardText,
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
  const [isLocked, setIsLocked] = useState(false);
  // Whoever comes back to the chat meanwhile would find it nowhere, and write it again.
  const [isTextLeaving, setIsTextLeaving] = useSharedDraft(`${draftName} is leaving`, false);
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

  const isDisabled = isLocked || isTextLeaving || isBusy;
  const trimmed = text.trim();
  const canSend = !isDisabled && (trimmed !== '' || attachments.length > 0);

  const submit = async () => {
    if (!canSend) return;
    setText('');
    setIsLocked(true);
    setIsTextLeaving(attachments.length === 0);
    onSendStart();
    const isSessionOver = followSession();
    const { isTextSent, unsentAttachments } = await files
      .hold(() => send({ draftName, text: trimmed, attachments }))
      .finally(() => setIsTextLeaving(false));
    if (isSessionOver()) return;
    if (!isTextSent) returnText(draftName, text);
    else if (editing) dropDraft(draftName);
    if (isClosed.current) return;
    setIsLocked(false);

    const sent = attachments.filter((attachment) => !unsentAttachments.includes(attachment));
    sent.forEach(({ uri }) => discardCachedFile(uri));
    setAttachments((picked) => picked.filter((attachment) => !sent.includes(attachment)));

    if (isTextSent && unsentAttachments.length === 0) {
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
      if (typed.trim() !== trimmed) forgetUnheardText(draftName, typed);
      setText(typed);
    },
    attachments,
    /** The files are on their way. */
    isLocked,
    isDisabled,
    canSend,
    submit: () => void submit(),
    // A chooser that fails chooses nothing.
    attach: (kind: keyof typeof PICKERS) => void attach(kind).catch(() => undefined),
    removeAttachment,
  };
}
