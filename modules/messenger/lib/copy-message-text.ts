/*
 * Copies a text and says so only after the clipboard has taken it.
 */
import * as Clipboard from 'expo-clipboard';

import { showToast } from '@/shared/lib/show-toast';

export async function copyMessageText(text: string): Promise<void> {
  await Clipboard.setStringAsync(text);
  showToast('Скопировано');
}
