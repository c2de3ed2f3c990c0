import { randomUUID } from 'node:crypto';

import { createSlice } from '@/server/core/slices';

export type StoredFile = { type: string; bytes: ArrayBuffer };

const makeKey = (folder: string, fileName: string): string =>
  `${folder}/${randomUUID()}${/\.\w+$/.exec(fileName)?.[0] ?? ''}`;

/** The files that people uploaded, by their storage keys, which end like the files' names. */
class FileStore {
  private files = new Map<string, StoredFile>();
  /** The types of the files that may still come, by their keys. */
  private expected = new Map<string, string>();

  /** Yields the key of the new file. */
  async add(folder: string, file: File): Promise<string> {
    const key = makeKey(folder, file.name);
    this.files.set(key, { type: file.type, bytes: await file.arrayBuffer() });
    return key;
  }

  putText(key: string, text: string): void {
    const bytes = new TextEncoder().encode(text).buffer;
    this.files.set(key, { type: 'text/plain; charset=utf-8', bytes });
  }

  /** Yields a key under which somebody may put a file of that type, again after a lost answer. */
  expect(folder: string, fileName: string, type: string): string {
    const key = makeKey(folder, fileName);
    this.expected.set(key, type);
    return key;
  }

  /** Whether the file was expected, and is kept now. */
  put(key: string, file: StoredFile): boolean {
    if (this.expected.get(key) !== file.type) return false;
    this.files.set(key, file);
    return true;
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

/** The path of an uploaded file, as records name it. */
export const getFilePath = (key: string): string => `/api/files/${key}`;
