import { Directory, File, Paths } from 'expo-file-system';

import { sendInSession } from '@/shared/api/http-client';
import type { FileUploadResult } from '@/shared/api/send-file';
import { followSession } from '@/shared/api/session-tokens';
import { type FileUploadRequest, sendWithAccessToken } from '@/shared/api/session-upload';
import { discardFile } from '@/shared/lib/discard-file';

type CopiedFile = {
  /** Unique within one run of the app. */
  id: string;
  uri: string;
  /** Under which it is sent. */
  name: string;
};

/** Android refuses longer names. Documents in a cloud may have them. */
const MAX_NAME_BYTES = 255;

/** A name that stays inside its folder, whatever the document was called. Its end tells the kind. */
function toFileName(name: string): string {
  const letters = [...name.replace(/[\\/:*?"<>|]/g, '_')].slice(-MAX_NAME_BYTES);
  while (new TextEncoder().encode(letters.join('')).length > MAX_NAME_BYTES) letters.shift();
  const cleaned = letters.join('');
  return ['', '.', '..'].includes(cleaned) ? 'file' : cleaned;
}

/** The last segment of its address is the name under which a file is sent. */
async function copyWithName({ uri, name }: CopiedFile, folder: Directory): Promise<File> {
  folder.create({ intermediates: true, idempotent: true });
  // Joined by the library, a name with brackets makes an address that Android refuses.
  const copy = new File(folder.uri + encodeURIComponent(toFileName(name)));
  // A run of the app that ended in the middle of an upload may have left one behind.
  await new File(uri).copy(copy, { overwrite: true });
  return copy;
}

/**
 * Uploads what must not arrive twice, as `uploadWithSession` does. Android sends a file again by itself
 * where the connection breaks before the answer, though the server may have acted. It can't send what is
 * gone: so it gets a copy, which goes as soon as all of it is out.
 */
export async function uploadCopy(
  file: CopiedFile,
  { onProgress, isSessionOver = followSession(), ...request }: FileUploadRequest,
): Promise<FileUploadResult> {
  const folder = new Directory(Paths.cache, 'ChatUpload', file.id);
  try {
    return await sendInSession(async () => {
      const copy = await copyWithName(file, folder);
      return sendWithAccessToken(copy, {
        ...request,
        // A copy takes its time, and somebody else may have signed in by its end.
        isSessionOver,
        onProgress: (share, bytesSent) => {
          if (share === 1) discardFile(copy);
          onProgress?.(share, bytesSent);
        },
      });
    });
  } finally {
    discardFile(folder);
  }
}
