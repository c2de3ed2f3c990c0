/** What a file holds: the bytes that the app wrote, or a blob that the browser keeps where it likes. */
export type Content = Uint8Array<ArrayBuffer> | Blob;

export const CACHE_URI = 'file:///cache/';
export const DOCUMENT_URI = 'file:///document/';

/** What Android's addresses may not hold, spelled out; it refuses to look such a file up. */
const ILLEGAL = /[\u0000-\u0020"#<>?[\\\]^`{|}\u007f-\u00a0]|%(?![\da-f]{2})/i;

/** One spelling for all addresses of the same file. */
function locate(uri: string): string {
  if (ILLEGAL.test(uri)) throw new Error(`Illegal character in '${uri}'`);
  return uri.startsWith('file:///')
    ? `file://${uri.slice(7).split('/').map(decodeURIComponent).map(encodeURIComponent).join('/')}`
    : uri;
}

const files = new Map<string, Content>();
const folders = new Set([CACHE_URI, DOCUMENT_URI]);

const storage = typeof localStorage === 'undefined' ? null : localStorage;

for (const uri of Object.keys(storage ?? {})) {
  const text = storage?.getItem(uri);
  if (text && uri.startsWith(DOCUMENT_URI)) files.set(uri, new TextEncoder().encode(text));
}

const createObjectUrl = URL.createObjectURL.bind(URL);
const revokeObjectUrl = URL.revokeObjectURL.bind(URL);

// Pickers and encoders name their files by object URLs, which the browser gives no way to look up.
URL.createObjectURL = (object: Blob | MediaSource) => {
  const uri = createObjectUrl(object);
  if (object instanceof Blob) files.set(uri, object);
  return uri;
};
URL.revokeObjectURL = (uri: string) => {
  files.delete(uri);
  revokeObjectUrl(uri);
};

export const hasFile = (uri: string): boolean => files.has(locate(uri));

export function getContent(uri: string): Content {
  const content = files.get(locate(uri));
  if (!content) throw new Error(`No file at '${uri}'`);
  return content;
}

export const getSize = (content: Content): number =>
  content instanceof Blob ? content.size : content.length;

export const toBlob = (content: Content): Blob =>
  content instanceof Blob ? content : new Blob([content]);

/** The folder that a file or a folder lies in. */
export const getFolder = (uri: string): string =>
  uri.slice(0, uri.lastIndexOf('/', uri.length - 2) + 1);

export const getName = (uri: string): string =>
  decodeURIComponent(uri.slice(getFolder(uri).length));

export function putFile(uri: string, content: Content): void {
  const location = locate(uri);
  if (!folders.has(getFolder(location))) throw new Error(`No folder for '${uri}'`);
  files.set(location, content);
}

/** A text in the document folder outlives the page. */
export function keepText(uri: string): void {
  const content = getContent(uri);
  if (!uri.startsWith(DOCUMENT_URI) || content instanceof Blob) return;
  storage?.setItem(locate(uri), new TextDecoder().decode(content));
}

export function deleteFile(uri: string): void {
  getContent(uri);
  if (uri.startsWith('blob:')) URL.revokeObjectURL(uri);
  files.delete(locate(uri));
  storage?.removeItem(locate(uri));
}

export const hasFolder = (uri: string): boolean => folders.has(locate(uri));

export function createFolder(uri: string, intermediates = false): void {
  const parent = getFolder(uri);
  if (!hasFolder(parent)) {
    if (!intermediates || !parent.startsWith('file:///')) throw new Error(`No folder for '${uri}'`);
    createFolder(parent, true);
  }
  folders.add(locate(uri));
}

export function deleteFolder(uri: string): void {
  if (!hasFolder(uri)) throw new Error(`No folder at '${uri}'`);
  const location = locate(uri);
  for (const file of [...files.keys()]) if (file.startsWith(location)) deleteFile(file);
  for (const folder of [...folders]) if (folder.startsWith(location)) folders.delete(folder);
}

export const listFolder = (uri: string): { uri: string; isDirectory: boolean }[] =>
  [...folders, ...files.keys()]
    .filter((entry) => getFolder(entry) === locate(uri))
    .map((entry) => ({ uri: entry, isDirectory: folders.has(entry) }));
