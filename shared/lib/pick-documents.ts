import { type DocumentPickerOptions, getDocumentAsync } from 'expo-document-picker';

import { openPicker } from '@/shared/lib/open-picker';

/** Lets the user choose files. A browser's picker would read them whole, unless it is told not to. */
export const pickDocuments = (options: Omit<DocumentPickerOptions, 'base64'>, limit?: number) =>
  openPicker(() => getDocumentAsync({ ...options, base64: false }), limit);
