import { useState } from 'react';

import type { LocalAttachment } from '@/modules/messenger/lib/chat-attachments';
import { getPitchingPhotoProblem, PITCHING_PHOTOS_MAX } from '@/modules/promo/lib/promo-rules';
import { PhotoUploadError, pickSinglePhoto, uploadPhotoFile } from '@/shared/api/photo-upload';
import { useFileDraft } from '@/shared/lib/use-file-draft';

/** On its way to the server while it has neither a key nor an error. */
export type PitchingPhoto = {
  id: string;
  /** The picked file. */
  uri: string;
  /** Sends it once more after a failure; absent when the photo itself can't be taken. */
  retry?: () => void;
  /** Names the uploaded photo in the storage. */
  key: string | null;
  error: string | null;
};

type UploadOutcome = { key: string } | { error: string };

const LIMIT_ERROR = `Можно прикрепить до ${PITCHING_PHOTOS_MAX} фотографий`;

const toFailure = (error: unknown): UploadOutcome => ({
  error: error instanceof PhotoUploadError ? error.message : 'Не загрузилось',
});

/** The photos of a pitching form: each is uploaded as soon as it is picked. */
export function usePitchingPhotos() {
  const [photos, setPhotos] = useState<PitchingPhoto[]>([]);
  const [limitError, setLimitError] = useState<string | null>(null);
  const draft = useFileDraft();

  // The list may change while a photo is on its way.
  const change = (id: string, changes: Partial<PitchingPhoto>) =>
    setPhotos((latest) =>
      latest.map((photo) => (photo.id === id ? { ...photo, ...changes } : photo)),
    );

  const upload = async (picked: LocalAttachment) => {
    change(picked.id, { error: null });
    const outcome = await draft
      .hold(() => uploadPhotoFile(picked))
      .then(({ key }) => ({ key }), toFailure);
    change(picked.id, outcome);
  };

  const addPhoto = async () => {
    if (photos.length >= PITCHING_PHOTOS_MAX) {
      setLimitError(LIMIT_ERROR);
      return;
    }
    const choice = await draft.choose(pickSinglePhoto).catch(() => null);
    const [picked] = choice?.taken ?? [];
    if (!picked) return;

    const { id, uri } = picked;
    const error = getPitchingPhotoProblem(picked);
    const retry = error === null ? () => void upload(picked) : undefined;
    setLimitError(null);
    setPhotos((latest) => [...latest, { id, uri, key: null, error, retry }]);
    if (error === null) await upload(picked);
  };

  const removePhoto = (id: string) => {
    setLimitError(null);
    setPhotos((latest) => latest.filter((photo) => photo.id !== id));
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
