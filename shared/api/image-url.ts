import { PixelRatio } from 'react-native';

import { ENV } from '@/shared/config/env';
import { decodePercent } from '@/shared/lib/decode-percent';

/**
 * The text by which records name an image: a bare storage key, a server path, an address in the
 * object storage, any other web address, or a file on the device that is not uploaded yet.
 */
export type ImageRef = string;

/** The address of a picked file; in the browser it is an object URL. */
const LOCAL_ADDRESS = /^((file|content):\/\/|blob:)/;

const SERVER_IMAGE_PREFIX = '/api/files/image/';

const VARIANT_WIDTHS = [160, 320, 640, 1024, 1600, 2048] as const;

const LARGEST_WIDTH = 2048;

const decodeKeyPath = (path: string): string => decodePercent(path) ?? path;

function findStoredKey(address: string): string | null {
  const bucket = `${ENV.storageBucket}/`;
  const start = address.indexOf(bucket);
  return start < 0 ? null : decodeKeyPath(address.slice(start + bucket.length));
}

/** Null for a key that would lead out of the images, or that no address can hold. */
function encodeKey(key: string): string | null {
  const names = key.split('/');
  if (names.includes('..')) return null;
  try {
    return names.map(encodeURIComponent).join('/');
  } catch {
    return null;
  }
}

/** The address of an image at one of the widths that the server offers, or null when it has none. */
export function getImageVariantUrl(ref: ImageRef | null | undefined, width: number): string | null {
  if (typeof ref !== 'string' || ref === '') return null;
  if (LOCAL_ADDRESS.test(ref)) return ref;

  const isWebAddress = /^https?:\/\//.test(ref);
  let key: string | null = ref;
  if (ref.startsWith(SERVER_IMAGE_PREFIX))
    key = decodeKeyPath(ref.slice(SERVER_IMAGE_PREFIX.length));
  else if (ref.startsWith('/')) key = null;
  else if (isWebAddress) key = findStoredKey(ref);

  if (!key) return isWebAddress ? ref : null;
  const path = encodeKey(key);
  return path && `${ENV.apiUrl}/images/${path}?w=${width}`;
}

/** The address of the smallest variant that fills a view laid out `size` units wide. */
export function getImageUrlForSize(ref: ImageRef | null | undefined, size: number): string | null {
  const pixels = PixelRatio.getPixelSizeForLayoutSize(size);
  const width = VARIANT_WIDTHS.find((candidate) => candidate >= pixels) ?? LARGEST_WIDTH;
  return getImageVariantUrl(ref, width);
}
