import {
  SCAN_CONTENT_TYPES,
  SCAN_MAX_BYTES,
  SCAN_TYPE_MESSAGE,
} from '@/modules/verification/lib/verification-constants';
import { pickDocuments } from '@/shared/lib/pick-documents';

export type PickedScan = {
  uri: string;
  name: string;
  /** In bytes; 0 when the picker does not tell. */
  size: number;
  /** Empty when the picker does not tell. */
  mimeType: string;
};

/** Why a document may not be sent, or null when it may. */
export function findScanProblem({ mimeType, size }: PickedScan): string | null {
  if (!SCAN_CONTENT_TYPES.includes(mimeType)) return SCAN_TYPE_MESSAGE;
  return size > SCAN_MAX_BYTES ? 'Размер файла не должен превышать 10 МБ' : null;
}

/** The document that the user chose, or null when none was. */
export async function pickPassportScan(): Promise<PickedScan | null> {
  const [document] = await pickDocuments({ type: SCAN_CONTENT_TYPES }, 1);
  if (!document) return null;
  const { uri, name, size = 0, mimeType = '' } = document;
  return { uri, name, size, mimeType };
}
