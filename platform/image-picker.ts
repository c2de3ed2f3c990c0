import type { ImagePickerAsset, ImagePickerOptions, ImagePickerResult } from 'expo-image-picker';
import BrowserPicker from 'expo-image-picker/build/ExponentImagePicker.web';

/** The middle of the picture, as large as its shape allows. */
async function crop(
  asset: ImagePickerAsset,
  [across, down]: [number, number],
): Promise<ImagePickerAsset> {
  const scale = Math.min(asset.width / across, asset.height / down);
  const width = Math.round(across * scale);
  const height = Math.round(down * scale);
  if (!scale || (width === asset.width && height === asset.height)) return asset;

  const picture = await createImageBitmap(await (await fetch(asset.uri)).blob());
  const canvas = new OffscreenCanvas(width, height);
  const [left, top] = [(asset.width - width) / 2, (asset.height - height) / 2];
  canvas.getContext('2d')?.drawImage(picture, -left, -top);
  picture.close();
  const uri = URL.createObjectURL(await canvas.convertToBlob());
  URL.revokeObjectURL(asset.uri);
  return { ...asset, uri, width, height, mimeType: 'image/png' };
}

/** In milliseconds as on the phone; a recording that was streamed doesn't tell. */
const withDuration = (asset: ImagePickerAsset): ImagePickerAsset => ({
  ...asset,
  duration: asset.duration && asset.duration < Infinity ? asset.duration * 1000 : null,
});

/**
 * `expo-image-picker`'s browser version, which leaves out the cropping that the phone offers, and counts
 * a video's length in seconds.
 */
export default {
  ...BrowserPicker,
  async launchImageLibraryAsync(options: ImagePickerOptions): Promise<ImagePickerResult> {
    const result = await BrowserPicker.launchImageLibraryAsync(options);
    if (result.canceled) return result;
    const { allowsEditing, aspect } = options;
    const assets = result.assets.map(withDuration);
    if (!allowsEditing || !aspect) return { ...result, assets };
    return { ...result, assets: await Promise.all(assets.map((one) => crop(one, aspect))) };
  },
};
