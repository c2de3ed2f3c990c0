import {
  type LocalAttachment,
  UPLOAD_FAILED_MESSAGE,
} from '@/modules/messenger/lib/chat-attachments';
import { getAnswerInTime } from '@/shared/api/answer-in-time';
import { followSession, getSessionNumber } from '@/shared/api/session-tokens';
import { isAnswerLost, sendOnce } from '@/shared/lib/lost-answer';
import { showFailureToast } from '@/shared/lib/show-toast';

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
  /** Names the chat in the whole app. */
  chat: string;
  sendText: (
    text: string,
    replyToMessageId: string | null,
    signal: AbortSignal,
  ) => Promise<Message>;
  uploadAttachment: (message: AttachmentMessage) => Promise<Message>;
  deliver: (message: Message) => void;
  /** Called before each message. Yields the way to find it in the thread after a lost answer. */
  watch?: (text: string) => () => Promise<Message | undefined>;
};

type Unheard = { key: string; find: () => Promise<unknown> };

/** The text that came back last as nobody knew of its arrival; its search knows what stood there before. */
let unheard: Unheard | null = null;

/** Whatever is typed from now on is meant anew. */
export function forgetUnheard(): void {
  unheard = null;
}

/** Who sends again what seemed lost is asked for it first: it may have arrived. */
async function sendHeard<Message>(
  { chat, watch }: Pick<ChatSender<Message>, 'chat' | 'watch'>,
  text: string,
  send: () => Promise<Message>,
): Promise<Message> {
  const key = `${getSessionNumber()} ${chat} ${text}`;
  const last = unheard?.key === key ? unheard : null;
  const find = last ? (last.find as () => Promise<Message | undefined>) : watch?.(text);
  unheard = null;
  try {
    return await sendOnce(send, find, last !== null);
  } catch (error) {
    if (find && isAnswerLost(error)) unheard = { key, find };
    throw error;
  }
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
        deliver(await sendOnce(() => uploadAttachment(message), watchFile?.(message.caption))),
      UPLOAD_FAILED_MESSAGE,
    );
    if (!isSent) unsentAttachments.push(attachment);
  }

  if (text === '') return { isTextSent: true, unsentAttachments };
  if (isCaption) return { isTextSent: !unsentAttachments.includes(first), unsentAttachments };
  const isTextSent = await attempt(
    async () =>
      deliver(
        await sendHeard(sender, text, () =>
          getAnswerInTime((signal) => sendText(text, first ? null : replyToMessageId, signal)),
        ),
      ),
    'Ошибка отправки сообщения',
  );
  return { isTextSent, unsentAttachments };
}
