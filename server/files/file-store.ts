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

  putText(key: string, text: string): void {
    const bytes = new TextEncoder().encode(text).buffer;
    this.files.set(key, { type: 'text/plain; charset=utf-8', bytes });
  }

  find(key: string): StoredFile | undefined {
    return this.files.get(key);
  }
}

/** Files that the seeds of messages name; their pictures are drawn. */
const SEEDED_TEXTS = {
  'chats/mix-notes.txt': 'Вокал тише на 1 дБ, бас без перегруза, хвост ревера обрезать на 3:12.',
  'chats/platform-answer.txt': 'Cover art must not contain web addresses.',
};

export const getFiles = createSlice(() => {
  const store = new FileStore();
  for (const [key, text] of Object.entries(SEEDED_TEXTS)) store.putText(key, text);
  return store;
});
