import { useQueryClient } from '@tanstack/react-query';

import { uploadChatAttachment } from '@/modules/messenger/lib/chat-attachments';
import { appendForumMessage } from '@/modules/messenger/lib/forum-cache';
import { isForumMessage } from '@/modules/messenger/lib/forum-events';
import {
  type ChatSender,
  getUploadParameters,
  type OutgoingMessage,
  sendOutgoing,
  type SendOutcome,
} from '@/modules/messenger/lib/send-outgoing';
import {
  chatCreateMessage,
  type ForumMessage,
  getChatUploadForumFileUrl,
} from '@/shared/api/generated/endpoints/chat/chat';
import { ENV } from '@/shared/config/env';

export const FORUM_FILE_MAX_BYTES = 25 * 1024 * 1024;
export const FORUM_FILE_TOO_LARGE_MESSAGE = 'Размер файла не должен превышать 25MB';

export function useForumSend(forumId: string): (message: OutgoingMessage) => Promise<SendOutcome> {
  const cache = useQueryClient();

  const sender: ChatSender<ForumMessage> = {
    sendText: (message, replyToMessageId) =>
      chatCreateMessage({ message, forumId, replyToMessageId: replyToMessageId ?? undefined }),
    uploadAttachment: ({ attachment, ...message }) =>
      uploadChatAttachment({
        url: ENV.apiUrl + getChatUploadForumFileUrl(forumId),
        attachment,
        parameters: getUploadParameters(message),
        isUploadedMessage: isForumMessage,
      }),
    deliver: (message) => appendForumMessage(cache, { forumId, message }),
  };

  return (message) => sendOutgoing(sender, message);
}
