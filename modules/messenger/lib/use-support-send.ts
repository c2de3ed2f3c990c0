/*
 * Sends texts, attachments and releases to one support chat. Texts and releases go out through the
 * same post call, and a delivered message is appended to the cached thread. Each way of sending
 * also gets a watch on the thread, which can list what may already have arrived when the answer is
 * lost.
 */
import { useQueryClient } from '@tanstack/react-query';

import { sendMessage } from '@/modules/messenger/lib/send-message';
import {
  type ChatSender,
  type OutgoingMessage,
  sendOutgoing,
  type SendOutcome,
} from '@/modules/messenger/lib/send-outgoing';
import { uploadSupportAttachment } from '@/modules/messenger/lib/support-attachments';
import {
  appendThreadMessage,
  getSupportThreadKey,
  refreshSupportChats,
} from '@/modules/messenger/lib/support-cache';
import { isSaying, LATEST_MESSAGES, watchThread } from '@/modules/messenger/lib/watch-thread';
import { getAnswerInTime } from '@/shared/api/answer-in-time';
import {
  supportGetChatMessages,
  type SupportMessage,
  type SupportMessageBody,
  supportSendMessage,
} from '@/shared/api/generated/endpoints/support/support';
import { followSession } from '@/shared/api/session-tokens';
import { showToast } from '@/shared/lib/show-toast';

type SupportSend = {
  send: (message: OutgoingMessage) => Promise<SendOutcome>;
  /** Yields whether it was sent; a failure has been told. */
  sendRelease: (releaseId: string, replyToMessageId: string | null) => Promise<boolean>;
};

export function useSupportSend(chatId: string): SupportSend {
  const cache = useQueryClient();
  const deliver = (message: SupportMessage) => appendThreadMessage(cache, { chatId, message });

  // Call it before sending: it notes at once which message ids are known, and only the function it
  // returns loads the latest page and compares.
  const watch = (isSent: (message: SupportMessage) => boolean) =>
    watchThread(cache, {
      threadKey: getSupportThreadKey(chatId),
      loadLatest: async () =>
        (await supportGetChatMessages({ chatId, ...LATEST_MESSAGES })).data.messages,
      // The user id is not needed here: whatever a moderator did not write counts as the user's.
      isOwn: ({ isFromModerator }) => !isFromModerator,
      isSent,
    });

  const post = async (
    body: Omit<SupportMessageBody, 'chatId'>,
    replyToMessageId: string | null,
    signal: AbortSignal,
  ) => {
    // Without a reply the key is left out of the body altogether, rather than sent as null.
    const reply = replyToMessageId === null ? {} : { replyToMessageId };
    return (await supportSendMessage({ chatId, ...body, ...reply }, { signal })).data;
  };

  const sender: ChatSender<SupportMessage> = {
    // The rest arguments are the id of the message replied to and the abort signal, in the order
    // post takes them.
    sendText: (message, ...reply) => post({ message }, ...reply),
    uploadAttachment: (message) => uploadSupportAttachment(chatId, message),
    deliver,
    watch: (text) => watch(isSaying(text)),
  };

  return {
    send: async (message) => {
      const outcome = await sendOutgoing(sender, message);
      // Not awaited, so the outcome does not wait for the list.
      void refreshSupportChats(cache);
      return outcome;
    },
    sendRelease: async (releaseId, replyToMessageId) => {
      // Taken before the request, so that the catch below can tell whether the session ended
      // meanwhile.
      const isSessionOver = followSession();
      try {
        deliver(
          await sendMessage({
            wish: getSupportThreadKey(chatId).concat(releaseId),
            send: () =>
              getAnswerInTime((signal) =>
                post({ message: '', releaseId }, replyToMessageId, signal),
              ),
            listLikely: watch(({ release }) => release?.id === releaseId),
          }),
        );
      } catch {
        // No toast once the session is over, but the caller still gets false.
        if (!isSessionOver()) showToast('Не удалось отправить релиз');
        return false;
      }
      void refreshSupportChats(cache);
      return true;
    },
  };
}
