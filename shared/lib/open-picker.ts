import { discardCachedFile } from '@/shared/lib/picker-files';

let isPickerOpen = false;

type PickerAnswer<Asset> = { assets: Asset[] | null };

/**
 * Opens a chooser of the system, unless one is open already: the phone shows one at a time and loses
 * the choice made in the first. A press that comes too early chooses nothing. Not every chooser
 * keeps to the limit, so it is applied to the choice.
 */
export async function openPicker<Asset extends { uri: string }>(
  open: () => Promise<PickerAnswer<Asset>>,
  limit = Infinity,
): Promise<Asset[]> {
  if (isPickerOpen) return [];
  isPickerOpen = true;
  try {
    const chosen = (await open()).assets ?? [];
    for (const { uri } of chosen.slice(limit)) discardCachedFile(uri);
    return chosen.slice(0, limit);
  } finally {
    isPickerOpen = false;
  }
}
