/*
 * Binds the general sending routine to one direct conversation. The `sender` supplies what differs
 * between chats: how to post text, upload a file, put a delivered message into the cached thread
 * and watch that thread for a text. `sendOutgoing` drives these steps and yields the outcome,
 * after which the conversation lists are refreshed.
 */
import { useQueryClient } from '@tanstack/react-query';

import { uploadChatAttachment } from '@/modules/messenger/lib/chat-attachments';
import {
  appendDirectMessage,
  getDirectThreadKey,
  refreshDirectConversations,
} from '@/modules/messenger/lib/direct-cache';
import { isDirectMessage } from '@/modules/messenger/lib/direct-events';
import {
  type ChatSender,
  getUploadParameters,
  type OutgoingMessage,
  sendOutgoing,
  type SendOutcome,
} from '@/modules/messenger/lib/send-outgoing';
import { isSaying, LATEST_MESSAGES, watchThread } from '@/modules/messenger/lib/watch-thread';
import {
  directGetConversationMessages,
  type DirectMessage,
  directSendMessage,
  getDirectUploadFileUrl,
} from '@/shared/api/generated/endpoints/direct/direct';
import { ENV } from '@/shared/config/env';
import { MEGABYTE } from '@/shared/lib/format-megabytes';

/**
 * The message below spells out the same 25, so the two have to change together.
 */
export const DIRECT_FILE_MAX_BYTES = 25 * MEGABYTE;
export const DIRECT_FILE_TOO_LARGE_MESSAGE = 'Размер файла не должен превышать 25MB';

export function useDirectSend(
  conversationId: string,
): (message: OutgoingMessage) => Promise<SendOutcome> {
  const cache = useQueryClient();

  const sender: ChatSender<DirectMessage> = {
    sendText: async (message, replyToId, signal) => {
      // A null reply id becomes undefined, which leaves the field without a value when nothing is
      // answered.
      const body = { message, replyToId: replyToId ?? undefined };
      return (await directSendMessage(conversationId, body, { signal })).data;
    },
    uploadAttachment: ({ attachment, ...message }) =>
      uploadChatAttachment({
        url: ENV.apiUrl + getDirectUploadFileUrl(conversationId),
        attachment,
        parameters: getUploadParameters(message),
        isUploadedMessage: isDirectMessage,
      }),
    deliver: (message) => appendDirectMessage(cache, { conversationId, message }),
    // The watch compares the cached thread's key, the latest messages from the server, the sender
    // and the text, so all four have to describe this same conversation.
    watch: (text) =>
      watchThread(cache, {
        threadKey: getDirectThreadKey(conversationId),
        loadLatest: async () =>
          (await directGetConversationMessages(conversationId, LATEST_MESSAGES)).data.messages,
        isOwn: ({ senderId }, myId) => senderId === myId,
        isSent: isSaying(text),
      }),
  };

  return async (message) => {
    const outcome = await sendOutgoing(sender, message);
    // Runs for partly or wholly unsent messages too, as long as `sendOutgoing` resolves. It isn't
    // awaited, so the composer gets its outcome without waiting for the lists.
    void refreshDirectConversations(cache);
    return outcome;
  };
}
