/*
 * Turns an uploaded multipart form into the fields of a chat message, storing its file on the way.
 * Both checks come before the store is touched, so a refused file is not kept.
 */
import type { Call } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import { getFiles } from '@/server/files/file-store';
import type { KeptMessage } from '@/server/messenger/messages';

const MB = 1024 * 1024;

/**
 * An empty field becomes undefined, which lets the ?? below fall back to a caption; an empty
 * string would pass through it.
 */
const readText = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

/** Keeps the file of a multipart form, and yields what the form makes of a message. */
export async function readFileMessage(
  { request, state }: Pick<Call<unknown>, 'request' | 'state'>,
  { maxMb }: { maxMb: number },
): Promise<
  Pick<KeptMessage, 'message' | 'messageType' | 'fileKey' | 'replyToId'> & { chatId?: string }
> {
  const form = await request.parseBody();
  const { file } = form;
  if (!(file instanceof File)) throw new Refusal(400, 'Field file must hold a file');
  // A file of exactly the limit passes: for maxMb 10 that is 10485760 bytes.
  if (file.size > maxMb * MB) {
    throw new Refusal(413, `Размер файла не должен превышать ${maxMb}MB`);
  }
  const isImage = file.type.startsWith('image/');
  return {
    message: readText(form.message) ?? (isImage ? '📷 Изображение' : `📎 Файл: ${file.name}`),
    messageType: isImage ? 'image' : 'file',
    fileKey: await getFiles(state).add('chats', file),
    replyToId: readText(form.replyToMessageId),
    chatId: readText(form.chatId),
  };
}
