/*
 * Keeps files by URI in a store of whole contents, each a byte array or a Blob, and gives the app
 * file, directory and handle objects over them. These objects hold a URI rather than the content
 * and ask the store again on each call; only a handle also keeps a position and a piece read
 * ahead. A write builds the complete new content and ends in putFile, while a read goes through
 * readNow when the bytes are needed at once and through toBlob when the caller can wait. Loading
 * the module also replaces the global Audio where there is one.
 */
import type {
  DirectoryCreateOptions,
  FileCreateOptions,
  FileInfo,
  FileMode,
  FileWriteOptions,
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
  keepText,
  listFolder,
  putFile,
  toBlob,
} from '@/platform/stored-files';
import { FileSystemUploadTask } from '@/platform/upload-task';

/** A blob gives up its bytes at once to a synchronous request only, which reads them as text. */
function readNow(content: Content, start = 0, end = Infinity): Uint8Array<ArrayBuffer> {
  if (content instanceof Uint8Array) return content.slice(start, end);
  const uri = URL.createObjectURL(content.slice(start, Math.min(end, content.size)));
  const request = new XMLHttpRequest();
  request.open('GET', uri, false);
  // With this charset a byte from 128 up becomes a character whose lowest eight bits are that
  // byte: E9 arrives as F7E9, and Uint8Array keeps E9. Decoding as UTF-8 would merge or replace
  // such bytes.
  request.overrideMimeType('text/plain; charset=x-user-defined');
  request.send();
  URL.revokeObjectURL(uri);
  return Uint8Array.from(request.responseText, (sign) => sign.charCodeAt(0));
}

/** Readers ask for a kilobyte at a time; a blob is fetched in larger pieces. */
const READ_AHEAD_BYTES = 262144;

/** Writing a long file piece by piece copies it a few times, not once for each piece. */
function overwrite(content: Content, start: number, bytes: Uint8Array): Uint8Array<ArrayBuffer> {
  const old = content instanceof Blob ? readNow(content) : content;
  const length = Math.max(old.length, start + bytes.length);
  const hasRoom = old.buffer.byteLength >= length;
  // Growing content gets twice the room it needs: adding 10 bytes to 100 makes a buffer of 220, so
  // later pieces are written in place until it is full. The result may therefore share its buffer
  // with the old content.
  const buffer = hasRoom ? old.buffer : new ArrayBuffer(old.length > 0 ? length * 2 : length);
  if (!hasRoom) new Uint8Array(buffer).set(old);
  // The view ends at the real length and hides the spare room. It starts at byte 0 of the buffer,
  // so the old view must start there too.
  const next = new Uint8Array(buffer, 0, length);
  next.set(bytes, start);
  return next;
}

/**
 * A cursor over one file. Reads are served from a piece that begins at pieceStart, and each write
 * drops that piece.
 */
class FileHandle {
  private position = 0;
  private isOpen = true;
  private piece = new Uint8Array();
  private pieceStart = 0;

  constructor(
    private readonly uri: string,
    private readonly mode: `${FileMode}`,
  ) {
    // Truncating empties the file at once, before any write, and a missing file is created in
    // whatever mode it is opened.
    if (mode === 'wt' || !hasFile(uri)) putFile(uri, new Uint8Array());
    if (mode === 'wa') this.position = getSize(getContent(uri));
  }

  get offset() {
    return this.isOpen ? this.position : null;
  }

  /**
   * Null leaves the position as it was. The piece stays too, since the next read checks whether it
   * still covers the new position.
   */
  set offset(offset) {
    this.position = offset ?? this.position;
  }

  get size() {
    return this.isOpen ? getSize(getContent(this.uri)) : null;
  }

  /**
   * Near the end of the file it returns fewer bytes than asked for, and none at the end itself.
   * Reading 1024 bytes at a time from the start of a long file, 256 calls share one fetch.
   */
  readBytesSync(length: number): Uint8Array<ArrayBuffer> {
    this.check('r');
    const start = this.position - this.pieceStart;
    if (start < 0 || start + length > this.piece.length) {
      this.pieceStart = this.position;
      const end = this.position + Math.max(length, READ_AHEAD_BYTES);
      this.piece = readNow(getContent(this.uri), this.position, end);
    }
    const from = this.position - this.pieceStart;
    const bytes = this.piece.slice(from, from + length);
    this.position += bytes.length;
    return bytes;
  }

  async readBytes(length: number) {
    return this.readBytesSync(length);
  }

  writeBytesSync(bytes: Uint8Array) {
    this.check('w');
    // A position past the end is pulled back, so no gap arises: in a file of 10 bytes, writing at
    // 50 lands at 10.
    const start = Math.min(this.position, this.size ?? 0);
    putFile(this.uri, overwrite(getContent(this.uri), start, bytes));
    this.position = start + bytes.length;
    this.piece = new Uint8Array();
  }

  /**
   * The caller's array is read only after the first wait, so it must stay unchanged until the
   * promise settles.
   */
  async writeBytes(bytes: Uint8Array) {
    await Promise.resolve();
    this.writeBytesSync(bytes);
  }

  close() {
    this.isOpen = false;
  }

  private check(purpose: 'r' | 'w') {
    if (!this.isOpen || !this.mode.includes(purpose)) throw new Error('Not open for that');
  }
}

function toBytes(content: string | Uint8Array, encoding?: string): Uint8Array {
  if (typeof content !== 'string') return content;
  // atob gives one character for each byte, which the character codes turn back into bytes. Any
  // other encoding is taken as UTF-8.
  return encoding === 'base64'
    ? Uint8Array.from(atob(content), (sign) => sign.charCodeAt(0))
    : new TextEncoder().encode(content);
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
    return this.exists ? getSize(getContent(this.uri)) : 0;
  }

  info(): FileInfo {
    const { exists, uri, size } = this;
    return exists ? { exists, uri, size } : { exists, uri };
  }

  get type() {
    return this.exists ? toBlob(getContent(this.uri)).type : '';
  }

  create({ overwrite, intermediates }: FileCreateOptions = {}) {
    if (this.exists && !overwrite) throw new Error(`'${this.uri}' already exists`);
    if (intermediates) createFolder(getFolder(this.uri), true);
    putFile(this.uri, new Uint8Array());
  }

  /**
   * Without append the old content counts as empty, so a shorter text leaves no tail of a longer
   * one. Appending to a missing file creates it.
   */
  writeSync(content: string | Uint8Array, { append, encoding }: FileWriteOptions = {}) {
    const old = append && this.exists ? getContent(this.uri) : new Uint8Array();
    putFile(this.uri, overwrite(old, getSize(old), toBytes(content, encoding)));
    if (typeof content === 'string') keepText(this.uri);
  }

  /** Done later, as on the phone: who doesn't wait for it reads the old file. */
  async write(content: string | Uint8Array, options?: FileWriteOptions) {
    await Promise.resolve();
    this.writeSync(content, options);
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
    const content = getContent(this.uri);
    // Bytes are copied because overwrite may change a buffer in place; sharing it would let a
    // write to one file alter the other.
    putFile(target, content instanceof Blob ? content : content.slice());
  }

  async move(destination: FileSystemFile | FileSystemDirectory, options?: RelocationOptions) {
    await this.copy(destination, options);
    // The URI changes last: both delete and findTarget work from the old one.
    this.delete();
    this.uri = this.findTarget(destination);
  }

  /**
   * Into a directory the file keeps its name, as only the folder part is swapped; another file's
   * URI is taken whole, which renames it.
   */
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

  open(mode: `${FileMode}` = 'rw') {
    return new FileHandle(this.uri, mode);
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
