/*
 * Binds the general sending routine to one forum. The `sender` posts text, uploads files, puts
 * delivered messages into the cached thread and watches that thread for a given text.
 * `sendOutgoing` decides when each of these runs, and its outcome goes back to the caller
 * unchanged.
 */
import { useQueryClient } from '@tanstack/react-query';

import { uploadChatAttachment } from '@/modules/messenger/lib/chat-attachments';
import { appendForumMessage, getForumThreadKey } from '@/modules/messenger/lib/forum-cache';
import { isForumMessage } from '@/modules/messenger/lib/forum-events';
import { isOwnForumMessage } from '@/modules/messenger/lib/forum-messages';
import {
  type ChatSender,
  getUploadParameters,
  type OutgoingMessage,
  sendOutgoing,
  type SendOutcome,
} from '@/modules/messenger/lib/send-outgoing';
import { isSaying, LATEST_MESSAGES, watchThread } from '@/modules/messenger/lib/watch-thread';
import {
  chatCreateMessage,
  chatGetForumMessages,
  type ForumMessage,
  getChatUploadForumFileUrl,
} from '@/shared/api/generated/endpoints/chat/chat';
import { ENV } from '@/shared/config/env';
import { MEGABYTE } from '@/shared/lib/format-megabytes';

/**
 * The limit is in bytes, while the text below names it in megabytes; a new limit needs both
 * changed.
 */
export const FORUM_FILE_MAX_BYTES = 25 * MEGABYTE;
export const FORUM_FILE_TOO_LARGE_MESSAGE = 'Размер файла не должен превышать 25MB';

export function useForumSend(forumId: string): (message: OutgoingMessage) => Promise<SendOutcome> {
  const cache = useQueryClient();

  const sender: ChatSender<ForumMessage> = {
    sendText: (message, replyToMessageId, signal) => {
      // The forum travels in the body here, not as a separate argument, and a null reply id
      // becomes undefined.
      const body = { message, forumId, replyToMessageId: replyToMessageId ?? undefined };
      // This endpoint resolves to the message itself, with no `data` around it to unwrap.
      return chatCreateMessage(body, { signal });
    },
    uploadAttachment: ({ attachment, ...message }) =>
      uploadChatAttachment({
        url: ENV.apiUrl + getChatUploadForumFileUrl(forumId),
        attachment,
        parameters: getUploadParameters(message),
        isUploadedMessage: isForumMessage,
      }),
    // The cache helper takes the same shape as a realtime message event, so the forum's id is
    // added to the bare message.
    deliver: (message) => appendForumMessage(cache, { forumId, message }),
    watch: (text) =>
      watchThread(cache, {
        threadKey: getForumThreadKey(forumId),
        // Has to load the same forum whose key is watched above, or a sent text would be looked
        // for in the wrong thread.
        loadLatest: async () => (await chatGetForumMessages(forumId, LATEST_MESSAGES)).messages,
        isOwn: isOwnForumMessage,
        isSent: isSaying(text),
      }),
  };

  return (message) => sendOutgoing(sender, message);
}
