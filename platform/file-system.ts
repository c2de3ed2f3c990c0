import type {
  DirectoryCreateOptions,
  FileCreateOptions,
  RelocationOptions,
} from 'expo-file-system';

import {
  CACHE_URI,
  type Content,
  createFolder,
  deleteFile,
  deleteFolder,
  DOCUMENT_URI,
  getContent,
  getFolder,
  getSize,
  hasFile,
  hasFolder,
  listFolder,
  putFile,
  putText,
  toBlob,
} from '@/platform/stored-files';
import { FileSystemUploadTask } from '@/platform/upload-task';

/** A blob gives up its bytes at once to a synchronous request only, which reads them as text. */
function readNow(content: Content, start = 0, end = Infinity): Uint8Array<ArrayBuffer> {
  if (content instanceof Uint8Array) return content.slice(start, end);
  const uri = URL.createObjectURL(content.slice(start, Math.min(end, content.size)));
  const request = new XMLHttpRequest();
  request.open('GET', uri, false);
  request.overrideMimeType('text/plain; charset=x-user-defined');
  request.send();
  URL.revokeObjectURL(uri);
  return Uint8Array.from(request.responseText, (sign) => sign.charCodeAt(0));
}

/** Readers ask for a kilobyte at a time; the file is fetched in larger pieces. */
const READ_AHEAD_BYTES = 262144;

class FileHandle {
  offset = 0;
  private piece = new Uint8Array();
  private pieceStart = 0;

  constructor(private readonly content: Content) {}

  readBytes(length: number): Uint8Array<ArrayBuffer> {
    const start = this.offset - this.pieceStart;
    if (start < 0 || start + length > this.piece.length) {
      this.pieceStart = this.offset;
      const end = this.offset + Math.max(length, READ_AHEAD_BYTES);
      this.piece = readNow(this.content, this.offset, end);
    }
    const from = this.offset - this.pieceStart;
    const bytes = this.piece.slice(from, from + length);
    this.offset += bytes.length;
    return bytes;
  }

  close() {}
}

class FileSystemDirectory {
  readonly uri: string;

  constructor(uri: string) {
    this.uri = uri.endsWith('/') ? uri : `${uri}/`;
  }

  validatePath() {}

  get exists() {
    return hasFolder(this.uri);
  }

  create({ intermediates, idempotent }: DirectoryCreateOptions = {}) {
    if (this.exists && !idempotent) throw new Error(`'${this.uri}' already exists`);
    createFolder(this.uri, intermediates);
  }

  delete() {
    deleteFolder(this.uri);
  }

  listAsRecords() {
    return listFolder(this.uri);
  }
}

class FileSystemFile {
  uri: string;

  constructor(uri: string) {
    this.uri = uri.replace(/\/$/, '');
  }

  validatePath() {}

  get exists() {
    return hasFile(this.uri);
  }

  get size() {
    return getSize(this.uri);
  }

  get type() {
    return this.exists ? toBlob(getContent(this.uri)).type : '';
  }

  create({ overwrite, intermediates }: FileCreateOptions = {}) {
    if (this.exists && !overwrite) throw new Error(`'${this.uri}' already exists`);
    if (intermediates) createFolder(getFolder(this.uri), true);
    putText(this.uri, '');
  }

  write(content: string | Uint8Array) {
    if (typeof content === 'string') putText(this.uri, content);
    else putFile(this.uri, content.slice());
  }

  delete() {
    deleteFile(this.uri);
  }

  async copy(
    destination: FileSystemFile | FileSystemDirectory,
    { overwrite }: RelocationOptions = {},
  ) {
    const target = this.findTarget(destination);
    if (hasFile(target) && !overwrite) throw new Error(`'${target}' already exists`);
    putFile(target, getContent(this.uri));
  }

  async move(destination: FileSystemFile | FileSystemDirectory, options?: RelocationOptions) {
    await this.copy(destination, options);
    this.delete();
    this.uri = this.findTarget(destination);
  }

  private findTarget(destination: FileSystemFile | FileSystemDirectory) {
    return destination instanceof FileSystemDirectory
      ? this.uri.replace(getFolder(this.uri), destination.uri)
      : destination.uri;
  }

  async bytes() {
    return new Uint8Array(await toBlob(getContent(this.uri)).arrayBuffer());
  }

  bytesSync() {
    return readNow(getContent(this.uri));
  }

  async text() {
    return toBlob(getContent(this.uri)).text();
  }

  textSync() {
    return new TextDecoder().decode(this.bytesSync());
  }

  open() {
    return new FileHandle(getContent(this.uri));
  }
}

// `expo-audio` loads a sound by `new Audio(uri)`, which knows nothing of the files kept here.
if (typeof Audio !== 'undefined') {
  globalThis.Audio = new Proxy(Audio, {
    construct: (Plain, [uri]: [string?]) =>
      new Plain(uri?.startsWith('file:') ? URL.createObjectURL(toBlob(getContent(uri))) : uri),
  });
}

/** The browser's native half of `expo-file-system`: files in memory, under addresses as on the phone. */
export default {
  FileSystemFile,
  FileSystemDirectory,
  FileSystemUploadTask,
  cacheDirectory: CACHE_URI,
  documentDirectory: DOCUMENT_URI,
};
