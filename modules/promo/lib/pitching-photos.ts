import { useState } from 'react';

import { getPitchingPhotoProblem, PITCHING_PHOTOS_MAX } from '@/modules/promo/lib/promo-rules';
import { PhotoUploadError, pickSinglePhoto, uploadPhotoFile } from '@/shared/api/photo-upload';

/** On its way to the server while it has neither a key nor an error. */
export type PitchingPhoto = {
  id: string;
  /** The picked file. */
  uri: string;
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

  const addPhoto = async () => {
    if (photos.length >= PITCHING_PHOTOS_MAX) {
      setLimitError(LIMIT_ERROR);
      return;
    }
    const picked = await pickSinglePhoto().catch(() => null);
    if (!picked) return;

    const { id, uri } = picked;
    const error = getPitchingPhotoProblem(picked);
    setLimitError(null);
    setPhotos((latest) => [...latest, { id, uri, key: null, error }]);
    if (error) return;

    const outcome = await uploadPhotoFile(picked).then(({ key }) => ({ key }), toFailure);
    // The list may have changed while the photo was on its way.
    setPhotos((latest) =>
      latest.map((photo) => (photo.id === id ? { ...photo, ...outcome } : photo)),
    );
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
