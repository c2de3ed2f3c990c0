import { type ImageManipulatorContext, SaveFormat } from 'expo-image-manipulator';

/**
 * Writes a picture into the cache and yields its address. What was read for it goes at once: one photo
 * fills much of the phone's memory, which would otherwise be tidied up some time later.
 */
export async function encodeJpeg(
  picture: ImageManipulatorContext,
  quality: number,
): Promise<string> {
  try {
    const image = await picture.renderAsync();
    const options = { format: SaveFormat.JPEG, compress: quality };
    return (await image.saveAsync(options).finally(() => image.release())).uri;
  } finally {
    picture.release();
  }
}
