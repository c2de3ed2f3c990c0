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

/** `expo-image-picker`'s browser version, which leaves out the cropping that the phone offers. */
export default {
  ...BrowserPicker,
  async launchImageLibraryAsync(options: ImagePickerOptions): Promise<ImagePickerResult> {
    const result = await BrowserPicker.launchImageLibraryAsync(options);
    const { allowsEditing, aspect } = options;
    if (result.canceled || !allowsEditing || !aspect) return result;
    return { ...result, assets: await Promise.all(result.assets.map((one) => crop(one, aspect))) };
  },
};
