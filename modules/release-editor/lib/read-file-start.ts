import { type File, FileMode } from 'expo-file-system';

/** Enough for whatever programs write before the sound. */
const START_BYTES = 262144;

/** The first bytes of a file; the rest of it is never read. */
export async function readFileStart(file: File): Promise<Uint8Array> {
  const handle = file.open(FileMode.ReadOnly);
  try {
    return await handle.readBytes(START_BYTES);
  } finally {
    handle.close();
  }
}
