import { File } from 'expo-file-system';
import { ImageManipulator } from 'expo-image-manipulator';

import { encodeJpeg } from '@/shared/lib/encode-jpeg';
import { createTurns } from '@/shared/lib/turns';

/** An image on the device, ready to be uploaded. */
export type LocalImageFile = {
  uri: string;
  name: string;
  mimeType: string;
  sizeBytes: number;
};

const SERVER_IMAGE_TYPES = ['image/jpeg', 'image/jpg', 'image/png', 'image/webp', 'image/gif'];

const JPEG_QUALITY = 0.9;

/** Whether the server takes images of that type as they are. */
export const isServerImageType = (mimeType: string): boolean =>
  SERVER_IMAGE_TYPES.includes(mimeType.toLowerCase());

/** For a photo that takes for ever. */
const TURN_LIMIT_MS = 15000;

/** Ten photos of one choice, read at once, would fill the phone's memory. */
const takeTurn = createTurns(TURN_LIMIT_MS);

const toJpegName = (name: string) => `${name.replace(/\.[^.]+$/, '')}.jpg`;

export async function convertToJpeg({ uri, name }: LocalImageFile): Promise<LocalImageFile> {
  const jpegUri = await takeTurn(() => encodeJpeg(ImageManipulator.manipulate(uri), JPEG_QUALITY));
  return {
    uri: jpegUri,
    name: toJpegName(name),
    mimeType: 'image/jpeg',
    sizeBytes: new File(jpegUri).size,
  };
}

/** The file itself when the server takes its type, else a JPEG copy. */
export const toServerImage = async (file: LocalImageFile): Promise<LocalImageFile> =>
  isServerImageType(file.mimeType) ? file : convertToJpeg(file);
