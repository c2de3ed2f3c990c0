import { useState } from 'react';

import type { LocalAttachment } from '@/modules/messenger/lib/chat-attachments';
import { getPitchingPhotoProblem, PITCHING_PHOTOS_MAX } from '@/modules/promo/lib/promo-rules';
import { PhotoUploadError, pickSinglePhoto, uploadPhotoFile } from '@/shared/api/photo-upload';
import type { UploadWatch } from '@/shared/api/send-file';
import { useFileUploads } from '@/shared/lib/use-file-uploads';

/** On its way to the server while it has neither a key nor an error. */
export type PitchingPhoto = {
  id: string;
  /** The picked file. */
  uri: string;
  /** Names the uploaded photo in the storage. */
  key: string | null;
  error: string | null;
};

const LIMIT_ERROR = `Можно прикрепить до ${PITCHING_PHOTOS_MAX} фотографий`;

async function uploadPhoto(photo: LocalAttachment, watch: UploadWatch): Promise<string> {
  const problem = getPitchingPhotoProblem(photo);
  if (problem) throw new PhotoUploadError(problem);
  return (await uploadPhotoFile(photo, watch)).key;
}

const getErrorText = (error: Error) =>
  error instanceof PhotoUploadError ? error.message : 'Не загрузилось';

/** The photos of a pitching form: each is uploaded as soon as it is picked. */
export function usePitchingPhotos() {
  const [limitError, setLimitError] = useState<string | null>(null);
  const { uploads, choose, upload, remove } = useFileUploads(uploadPhoto);

  const photos = uploads.map(({ file: { id, uri }, result, error }): PitchingPhoto => ({
    id,
    uri,
    key: result,
    error: error && getErrorText(error),
  }));

  const addPhoto = async () => {
    if (uploads.length >= PITCHING_PHOTOS_MAX) {
      setLimitError(LIMIT_ERROR);
      return;
    }
    const choice = await choose(pickSinglePhoto).catch(() => null);
    const [photo] = choice?.taken ?? [];
    if (!photo) return;
    setLimitError(null);
    // A failure stands at its photo.
    await upload(photo).catch(() => undefined);
  };

  const removePhoto = (id: string) => {
    setLimitError(null);
    remove(id);
  };

  return {
    photos,
    limitError,
    isUploading: photos.some(({ key, error }) => !key && !error),
    uploadedKeys: photos.flatMap(({ key }) => key ?? []),
    addPhoto,
    removePhoto,
  };
}
