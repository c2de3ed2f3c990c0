import * as DocumentPicker from 'expo-document-picker';
import { Directory, File, Paths } from 'expo-file-system';

import {
  SCAN_CONTENT_TYPES,
  SCAN_MAX_BYTES,
  SCAN_TYPE_MESSAGE,
} from '@/modules/verification/lib/verification-constants';
import { discardFile } from '@/shared/lib/discard-file';

/** A copy of the picked document, which whoever holds it discards. */
export type PickedScan = {
  uri: string;
  name: string;
  /** In bytes; 0 when the picker does not tell. */
  size: number;
  /** Empty when the picker does not tell. */
  mimeType: string;
};

/** Its message is the text to show. */
export class ScanPickProblem extends Error {}

/** Holds the copies alone, so that the next start finds what a killed app left. */
const scanFolder = new Directory(Paths.cache, 'passport-scans');
/** Where the picker copies to, which takes its time for a file from a cloud. */
const pickerFolder = new Directory(Paths.cache, 'DocumentPicker');

export const discardScanCopy = (uri: string): void => discardFile(new File(uri));

export function discardForgottenScans(): void {
  discardFile(scanFolder);
  discardFile(pickerFolder);
}

function findScanProblem({ mimeType, size }: Pick<PickedScan, 'mimeType' | 'size'>): string | null {
  if (!SCAN_CONTENT_TYPES.includes(mimeType)) return SCAN_TYPE_MESSAGE;
  return size > SCAN_MAX_BYTES ? 'Размер файла не должен превышать 10 МБ' : null;
}

/** A document that may be sent, or null when none was picked. */
export async function pickPassportScan(): Promise<PickedScan | null> {
  const { assets } = await DocumentPicker.getDocumentAsync({
    type: SCAN_CONTENT_TYPES,
    copyToCacheDirectory: true,
    base64: false,
  });
  const document = assets?.[0];
  if (!document) return null;
  const details = {
    name: document.name,
    size: document.size ?? 0,
    mimeType: document.mimeType ?? '',
  };
  const copy = new File(document.uri);
  try {
    const problem = findScanProblem(details);
    if (problem !== null) throw new ScanPickProblem(problem);
    scanFolder.create({ intermediates: true, idempotent: true });
    await copy.move(scanFolder);
  } catch (error) {
    discardFile(copy);
    throw error;
  }
  return { uri: copy.uri, ...details };
}
