import type { QueryKey } from '@tanstack/react-query';

import {
  type LocalAttachment,
  UPLOAD_FAILED_MESSAGE,
} from '@/modules/messenger/lib/chat-attachments';
import { sendMessage } from '@/modules/messenger/lib/send-message';
import { getAnswerInTime } from '@/shared/api/answer-in-time';
import { SessionOverError } from '@/shared/api/http-client';
import { followSession } from '@/shared/api/session-tokens';
import { forgetUnheard, hasArrived, isAnswerLost } from '@/shared/lib/lost-answer';
import { showFailureToast } from '@/shared/lib/show-toast';

/** What one press of the send button hands over: a trimmed text, files, or both. */
export type OutgoingMessage = {
  /** Names the field that it was written in. */
  draftName: string;
  text: string;
  attachments: readonly LocalAttachment[];
  replyToMessageId: string | null;
};

export type SendOutcome = {
  /** Nothing of the text is left to send. */
  isTextSent: boolean;
  unsentAttachments: LocalAttachment[];
};

export type AttachmentMessage = {
  attachment: LocalAttachment;
  caption: string;
  replyToMessageId: string | null;
};

/** How a kind of chat sends. Each message that the server returns is delivered to the open thread. */
export type ChatSender<Message> = {
  sendText: (
    text: string,
    replyToMessageId: string | null,
    signal: AbortSignal,
  ) => Promise<Message>;
  uploadAttachment: (message: AttachmentMessage) => Promise<Message>;
  deliver: (message: Message) => void;
  /** Called before each message. Yields the way to look for it in the thread (`watchThread`). */
  watch?: (text: string) => () => Promise<Message[]>;
};

const TEXT_FAILED_MESSAGE = 'Ошибка отправки сообщения';

const getTextWish = (draftName: string, text: string): QueryKey => [draftName, text.trim()];

/** What is typed is meant anew, also where it is the same as what seemed lost. */
export const forgetUnheardText = (draftName: string, text: string): void =>
  forgetUnheard(getTextWish(draftName, text));

/**
 * A text that came back may have arrived all the same, before more was typed below it (`returnText`) or
 * files were added. Yields what has, if it isn't all: `sendMessage` looks for a whole text.
 */
async function findArrived({
  draftName,
  text,
  attachments,
}: Pick<OutgoingMessage, 'draftName' | 'text' | 'attachments'>): Promise<string> {
  const ends = text.matchAll(attachments.length > 0 ? /\n|$/g : /\n/g);
  for (const { index } of ends) {
    const start = text.slice(0, index);
    if (await hasArrived(getTextWish(draftName, start))) return start;
  }
  return '';
}

/** The form fields that go with a file. */
export const getUploadParameters = ({
  caption,
  replyToMessageId,
}: Omit<AttachmentMessage, 'attachment'>): Record<string, string> => ({
  message: caption,
  ...(replyToMessageId !== null && { replyToMessageId }),
});

/**
 * Sends the files one after another, then the text. The text of a first picture is its caption; a
 * quoted message goes with whatever is sent first.
 */
export async function sendOutgoing<Message extends { id: string }>(
  sender: ChatSender<Message>,
  message: OutgoingMessage,
): Promise<SendOutcome> {
  const { draftName, text, attachments } = message;
  let arrived: string;
  try {
    arrived = await findArrived(message);
  } catch (error) {
    showFailureToast(error, TEXT_FAILED_MESSAGE);
    return { isTextSent: false, unsentAttachments: [...attachments] };
  }
  const outcome = await sendAll(sender, { ...message, text: text.slice(arrived.length).trim() });
  // Until then the whole text comes back.
  if (outcome.isTextSent) forgetUnheardText(draftName, arrived);
  return outcome;
}

async function sendAll<Message extends { id: string }>(
  sender: ChatSender<Message>,
  { draftName, text, attachments, replyToMessageId }: OutgoingMessage,
): Promise<SendOutcome> {
  const { sendText, uploadAttachment, deliver, watch } = sender;
  const [first] = attachments;
  const isCaption = text !== '' && first?.isImage === true;
  const unsentAttachments: LocalAttachment[] = [];
  const isSessionOver = followSession();

  /** Yields why the work failed. It has been told then; whoever asked keeps what wasn't sent. */
  const attempt = async (work: () => Promise<void>, failureText: string): Promise<unknown> => {
    // What is left would go out in the name of whoever signs in next.
    if (isSessionOver()) return new SessionOverError();
    try {
      await work();
      return null;
    } catch (error) {
      showFailureToast(error, failureText);
      return error;
    }
  };

  /** The file of which nobody knows whether it arrived. Another one that turns up may be that one. */
  let unheardFile: QueryKey | null = null;

  for (const attachment of attachments) {
    const isFirst = attachment === first;
    const message = {
      attachment,
      caption: isFirst && isCaption ? text : '',
      replyToMessageId: isFirst ? replyToMessageId : null,
    };
    const wish = [attachment.id, message.caption];
    if (unheardFile) forgetUnheard(wish);
    const listLikely = unheardFile ? undefined : watch?.(message.caption);
    const failure = await attempt(
      async () =>
        deliver(await sendMessage({ wish, send: () => uploadAttachment(message), listLikely })),
      UPLOAD_FAILED_MESSAGE,
    );
    if (!failure) continue;
    unsentAttachments.push(attachment);
    if (!isAnswerLost(failure)) continue;
    if (unheardFile) forgetUnheard(unheardFile);
    unheardFile = wish;
  }

  if (text === '') return { isTextSent: true, unsentAttachments };
  if (isCaption) return { isTextSent: !unsentAttachments.includes(first), unsentAttachments };
  const failure = await attempt(
    async () =>
      deliver(
        await sendMessage({
          wish: getTextWish(draftName, text),
          send: () =>
            getAnswerInTime((signal) => sendText(text, first ? null : replyToMessageId, signal)),
          listLikely: watch?.(text),
        }),
      ),
    TEXT_FAILED_MESSAGE,
  );
  return { isTextSent: !failure, unsentAttachments };
}
