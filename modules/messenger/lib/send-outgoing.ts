import {
  type LocalAttachment,
  UPLOAD_FAILED_MESSAGE,
} from '@/modules/messenger/lib/chat-attachments';
import { getAnswerInTime } from '@/shared/api/answer-in-time';
import { followSession } from '@/shared/api/session-tokens';
import { isAnswerLost } from '@/shared/lib/command';
import { showFailureToast } from '@/shared/lib/show-toast';

const SEARCH_LIMIT_MS = 5000;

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
  /** Called before each message. Yields the way to find it in the thread after a lost answer. */
  watch?: () => (text: string) => Promise<Message | undefined>;
};

/** The form fields that go with a file. */
export const getUploadParameters = ({
  caption,
  replyToMessageId,
}: Omit<AttachmentMessage, 'attachment'>): Record<string, string> => ({
  message: caption,
  ...(replyToMessageId !== null && { replyToMessageId }),
});

/** A message whose answer was lost may have arrived: sent again, it would stand there twice. */
async function sendOnce<Message>(
  watch: ChatSender<Message>['watch'],
  text: string,
  send: () => Promise<Message>,
): Promise<Message> {
  const find = watch?.();
  try {
    return await send();
  } catch (error) {
    const search = isAnswerLost(error) ? find?.(text) : undefined;
    const sent = search && (await getAnswerInTime(search, SEARCH_LIMIT_MS).catch(() => undefined));
    if (!sent) throw error;
    return sent;
  }
}

/**
 * Sends the files one after another, then the text. The text of a first picture is its caption; a
 * quoted message goes with whatever is sent first.
 */
export async function sendOutgoing<Message>(
  sender: ChatSender<Message>,
  { text, attachments, replyToMessageId }: OutgoingMessage,
): Promise<SendOutcome> {
  const { sendText, uploadAttachment, deliver, watch } = sender;
  const [first] = attachments;
  const isCaption = text !== '' && first?.isImage === true;
  const unsentAttachments: LocalAttachment[] = [];
  const isSessionOver = followSession();

  /** Tells of a failure at once; whoever asked keeps what wasn't sent. */
  const attempt = async (work: () => Promise<void>, failureText: string): Promise<boolean> => {
    // What is left would go out in the name of whoever signs in next.
    if (isSessionOver()) return false;
    try {
      await work();
      return true;
    } catch (error) {
      showFailureToast(error, failureText);
      return false;
    }
  };

  for (const attachment of attachments) {
    const isFirst = attachment === first;
    const message = {
      attachment,
      caption: isFirst && isCaption ? text : '',
      replyToMessageId: isFirst ? replyToMessageId : null,
    };
    // Once a file is left over, another one that turns up in the thread may be that one.
    const watchFile = unsentAttachments.length === 0 ? watch : undefined;
    const isSent = await attempt(
      async () =>
        deliver(await sendOnce(watchFile, message.caption, () => uploadAttachment(message))),
      UPLOAD_FAILED_MESSAGE,
    );
    if (!isSent) unsentAttachments.push(attachment);
  }

  if (text === '') return { isTextSent: true, unsentAttachments };
  if (isCaption) return { isTextSent: !unsentAttachments.includes(first), unsentAttachments };
  const isTextSent = await attempt(
    async () =>
      deliver(
        await sendOnce(watch, text, () =>
          getAnswerInTime(sendText(text, first ? null : replyToMessageId)),
        ),
      ),
    'Ошибка отправки сообщения',
  );
  return { isTextSent, unsentAttachments };
}
