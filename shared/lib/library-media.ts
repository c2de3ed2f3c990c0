import { File } from 'expo-file-system';
import { launchImageLibraryAsync, type MediaType } from 'expo-image-picker';

import { openPicker } from '@/shared/lib/open-picker';
import { quoteFileName } from '@/shared/lib/picker-files';
import { type LocalImageFile, toServerImage } from '@/shared/lib/server-image';

/** A photo or video that the user chose from the phone's library. */
export type LibraryMedia = LocalImageFile & {
  /** Unique within one run of the app. */
  id: string;
  isVideo: boolean;
  /** Null for a photo, and where the picker doesn't tell. */
  durationSeconds: number | null;
};

let mediaCount = 0;

/** In the order of the choice; nothing where the user chose nothing. */
export async function pickLibraryMedia(
  mediaTypes: MediaType[],
  limit: number,
): Promise<LibraryMedia[]> {
  const assets = await openPicker(
    () =>
      launchImageLibraryAsync({
        mediaTypes,
        allowsMultipleSelection: limit > 1,
        orderedSelection: true,
        selectionLimit: limit,
        quality: 1,
      }),
    limit,
  );
  return assets.map(({ uri, type, fileName, mimeType, fileSize, duration }) => {
    const isVideo = type === 'video';
    return {
      id: `draft-media-${++mediaCount}`,
      uri,
      name: fileName || uri.slice(uri.lastIndexOf('/') + 1),
      mimeType: mimeType || (isVideo ? 'video/mp4' : 'image/jpeg'),
      // A cloud that doesn't tell the size is handed on as 0.
      sizeBytes: fileSize || new File(uri).size,
      isVideo,
      durationSeconds: isVideo && duration ? duration / 1000 : null,
    };
  });
}

/** The photo as the server takes it, or a text that says that it can't be read. */
export async function toServerPhoto(photo: LibraryMedia): Promise<LibraryMedia | string> {
  try {
    return { ...photo, ...(await toServerImage(photo)) };
  } catch {
    return `Не удалось прочитать ${quoteFileName(photo.name, 'фото')}`;
  }
}
