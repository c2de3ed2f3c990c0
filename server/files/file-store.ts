import { randomUUID } from 'node:crypto';

import { createSlice } from '@/server/core/slices';

export type StoredFile = { type: string; bytes: ArrayBuffer };

/** The files that people uploaded, by their storage keys. */
class FileStore {
  private files = new Map<string, StoredFile>();

  /** Yields the key of the new file, which begins with the folder and ends like the file's name. */
  async add(folder: string, file: File): Promise<string> {
    const extension = /\.\w+$/.exec(file.name)?.[0] ?? '';
    const key = `${folder}/${randomUUID()}${extension}`;
    this.files.set(key, { type: file.type, bytes: await file.arrayBuffer() });
    return key;
  }

  find(key: string): StoredFile | undefined {
    return this.files.get(key);
  }
}

export const getFiles = createSlice(() => new FileStore());
