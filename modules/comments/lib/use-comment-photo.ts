import { useState } from 'react';

import type { LocalAttachment } from '@/modules/messenger/lib/chat-attachments';
import type { UploadedImage } from '@/shared/api/generated/endpoints/upload/upload';
import { getImageVariantUrl } from '@/shared/api/image-url';
import { PhotoUploadError, pickSinglePhoto, uploadCommentPhoto } from '@/shared/api/photo-upload';
import { CalledOffError } from '@/shared/lib/command';
import { COMMENT_PHOTO_RULES, getPhotoProblem } from '@/shared/lib/photo-rules';
import { showToast } from '@/shared/lib/show-toast';
import { useFileUploads } from '@/shared/lib/use-file-uploads';

/** As it is shown above the field, on a sharp screen. */
const PHOTO_WIDTH = 160;

/** The one photo of a comment. It is uploaded as soon as it is picked, and goes when that fails. */
export function useCommentPhoto() {
  const { uploads, choose, upload, remove } = useFileUploads(uploadCommentPhoto);
  const photo = uploads.at(-1) ?? null;
  const [returned, setReturned] = useState<UploadedImage | null>(null);
  const stored = photo ? photo.result : returned;

  const send = async (picked: LocalAttachment) => {
    try {
      await upload(picked);
    } catch (error) {
      if (error instanceof CalledOffError) return;
      remove(picked.id);
      showToast(error instanceof PhotoUploadError ? error.message : 'Не удалось загрузить фото');
    }
  };

  const clear = () => {
    setReturned(null);
    if (photo) remove(photo.file.id);
  };

  const pick = async () => {
    const { taken, problems } = await choose(
      pickSinglePhoto,
      (file) => getPhotoProblem(file, COMMENT_PHOTO_RULES) ?? file,
    );
    const [picked] = taken;
    if (problems[0]) showToast(problems[0]);
    if (!picked) return;
    clear();
    await send(picked);
  };

  return {
    uri: photo ? photo.file.uri : getImageVariantUrl(returned?.url, PHOTO_WIDTH),
    /** Null until the photo is there. */
    stored,
    isUploading: photo !== null && photo.result === null,
    // A chooser that fails chooses nothing.
    pick: () => void pick().catch(() => undefined),
    /** Shows one that was stored for a form that has closed since. */
    giveBack: setReturned,
    remove: clear,
  };
}
