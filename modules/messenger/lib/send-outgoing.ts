import {
  type LocalAttachment,
  UPLOAD_FAILED_MESSAGE,
} from '@/modules/messenger/lib/chat-attachments';
import { createNetworkFailure } from '@/shared/api/http-client';
import { showFailureToast } from '@/shared/lib/show-toast';

const ANSWER_LIMIT_MS = 30000;

/** What one press of the send button hands over: a trimmed text, files, or both. */
export type OutgoingMessage = {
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
  sendText: (text: string, replyToMessageId: string | null) => Promise<Message>;
  uploadAttachment: (message: AttachmentMessage) => Promise<Message>;
  deliver: (message: Message) => void;
};

/** The form fields that go with a file. */
export const getUploadParameters = ({
  caption,
  replyToMessageId,
}: Omit<AttachmentMessage, 'attachment'>): Record<string, string> => ({
  message: caption,
  ...(replyToMessageId !== null && { replyToMessageId }),
});

/** Whoever waits for an answer that never comes could write nothing more. */
export const getAnswerInTime = <Answer>(answer: Promise<Answer>): Promise<Answer> =>
  new Promise((resolve, reject) => {
    const clock = setTimeout(() => reject(createNetworkFailure()), ANSWER_LIMIT_MS);
    answer.then(resolve, reject).finally(() => clearTimeout(clock));
  });

/** Tells of a failure at once; whoever asked keeps what wasn't sent. */
async function attempt(work: () => Promise<void>, failureText: string): Promise<boolean> {
  try {
    await work();
    return true;
  } catch (error) {
    showFailureToast(error, failureText);
    return false;
  }
}

/**
 * Sends the files one after another, then the text. The text of a first picture is its caption; a
 * quoted message goes with whatever is sent first.
 */
export async function sendOutgoing<Message>(
  { sendText, uploadAttachment, deliver }: ChatSender<Message>,
  { text, attachments, replyToMessageId }: OutgoingMessage,
): Promise<SendOutcome> {
  const [first] = attachments;
  const isCaption = text !== '' && first?.isImage === true;
  const unsentAttachments: LocalAttachment[] = [];

  for (const attachment of attachments) {
    const isFirst = attachment === first;
    const message = {
      attachment,
      caption: isFirst && isCaption ? text : '',
      replyToMessageId: isFirst ? replyToMessageId : null,
    };
    const isSent = await attempt(
      async () => deliver(await uploadAttachment(message)),
      UPLOAD_FAILED_MESSAGE,
    );
    if (!isSent) unsentAttachments.push(attachment);
  }

  if (text === '') return { isTextSent: true, unsentAttachments };
  if (isCaption) return { isTextSent: !unsentAttachments.includes(first), unsentAttachments };
  const isTextSent = await attempt(
    async () => deliver(await getAnswerInTime(sendText(text, first ? null : replyToMessageId))),
    'Ошибка отправки сообщения',
  );
  return { isTextSent, unsentAttachments };
}
