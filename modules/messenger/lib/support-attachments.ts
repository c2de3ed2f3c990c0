/*
 * Uploads one file to a support chat, with the chat's id, the caption and the quoted message as
 * form fields, and has `isSupportMessage` judge the answer.
 */
import { uploadChatAttachment } from '@/modules/messenger/lib/chat-attachments';
import { type AttachmentMessage, getUploadParameters } from '@/modules/messenger/lib/send-outgoing';
import { isSupportMessage } from '@/modules/messenger/lib/support-events';
import {
  getSupportUploadFileUrl,
  type SupportMessage,
} from '@/shared/api/generated/endpoints/support/support';
import { ENV } from '@/shared/config/env';
import { MEGABYTE } from '@/shared/lib/format-megabytes';

export const SUPPORT_FILE_MAX_BYTES = 10 * MEGABYTE;
export const SUPPORT_FILE_TOO_LARGE_MESSAGE = 'Размер файла не должен превышать 10MB';

/**
 * Where nothing is quoted, `getUploadParameters` leaves `replyToMessageId` out of the fields
 * altogether instead of sending an empty one.
 */
export const uploadSupportAttachment = (
  chatId: string,
  { attachment, ...message }: AttachmentMessage,
): Promise<SupportMessage> =>
  uploadChatAttachment({
    url: ENV.apiUrl + getSupportUploadFileUrl(),
    attachment,
    parameters: { chatId, ...getUploadParameters(message) },
    isUploadedMessage: isSupportMessage,
  });
