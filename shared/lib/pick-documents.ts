import { type DocumentPickerOptions, getDocumentAsync } from 'expo-document-picker';

import { openPicker } from '@/shared/lib/open-picker';

type Options = Pick<DocumentPickerOptions, 'type' | 'multiple'>;

/**
 * Lets the user choose files, which stay where they lie. Told otherwise, the phone's picker copies
 * them while the whole app stands still, however long a cloud takes, and a browser's reads them whole.
 */
export const pickDocuments = (options: Options, limit?: number) =>
  openPicker(
    () => getDocumentAsync({ ...options, copyToCacheDirectory: false, base64: false }),
    limit,
  );
