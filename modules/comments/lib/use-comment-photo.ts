import type { LocalAttachment } from '@/modules/messenger/lib/chat-attachments';
import { PhotoUploadError, pickSinglePhoto, uploadCommentPhoto } from '@/shared/api/photo-upload';
import { CalledOffError } from '@/shared/lib/command';
import { COMMENT_PHOTO_RULES, getPhotoProblem } from '@/shared/lib/photo-rules';
import { showToast } from '@/shared/lib/show-toast';
import { useFileUploads } from '@/shared/lib/use-file-uploads';

/** The one photo of a comment. It is uploaded as soon as it is picked, and goes when that fails. */
export function useCommentPhoto() {
  const { uploads, choose, upload, remove } = useFileUploads(uploadCommentPhoto);
  const photo = uploads.at(-1) ?? null;

  const send = async (picked: LocalAttachment) => {
    try {
      await upload(picked);
    } catch (error) {
      if (error instanceof CalledOffError) return;
      remove(picked.id);
      showToast(error instanceof PhotoUploadError ? error.message : 'Не удалось загрузить фото');
    }
  };

  const pick = async () => {
    const { taken, problems } = await choose(
      pickSinglePhoto,
      (file) => getPhotoProblem(file, COMMENT_PHOTO_RULES) ?? file,
    );
    const [picked] = taken;
    if (problems[0]) showToast(problems[0]);
    if (!picked) return;
    if (photo) remove(photo.file.id);
    await send(picked);
  };

  return {
    uri: photo?.file.uri ?? null,
    /** The storage key; null until the photo is there. */
    key: photo?.result?.key ?? null,
    isUploading: photo !== null && photo.result === null,
    // A chooser that fails chooses nothing.
    pick: () => void pick().catch(() => undefined),
    remove: () => photo && remove(photo.file.id),
  };
}
