/*
 * Sends one stored file through an `XMLHttpRequest`, whose upload events tell how much of the body
 * has gone out. `start` builds the body, either a form or the bare bytes, and ties the request's
 * events to the listeners and to its promise. `cancel` and `release` abort that same request,
 * which rejects the promise if the upload is still under way.
 */
import type { UploadOptions, UploadProgress, UploadResult, UploadType } from 'expo-file-system';

import { getContent, getName, toBlob } from '@/platform/stored-files';

const MULTIPART: UploadType.MULTIPART = 1;

type Listener = (progress: UploadProgress) => void;

function buildForm(uri: string, { parameters, fieldName, mimeType }: UploadOptions) {
  const form = new FormData();
  for (const [name, value] of Object.entries(parameters ?? {})) form.append(name, value);
  const blob = toBlob(getContent(uri));
  form.append(
    fieldName ?? getName(uri),
    blob.slice(0, blob.size, mimeType ?? blob.type),
    getName(uri),
  );
  return form;
}

/** Without a type, so that the request names none but the caller's. */
function buildRawBody(uri: string) {
  const blob = toBlob(getContent(uri));
  return blob.slice(0, blob.size, '');
}

/** One upload, with its progress and a way to stop it. */
export class FileSystemUploadTask {
  private readonly request = new XMLHttpRequest();
  private readonly listeners = new Set<Listener>();

  async start(
    url: string,
    { uri }: { uri: string },
    options: UploadOptions,
  ): Promise<UploadResult> {
    const { request } = this;
    // Built before the request opens, so a missing file rejects the promise with nothing sent.
    const body = options.uploadType === MULTIPART ? buildForm(uri, options) : buildRawBody(uri);
    request.open(options.httpMethod ?? 'POST', url);
    // `XMLHttpRequest` takes headers only between `open` and `send`.
    for (const [name, value] of Object.entries(options.headers ?? {})) {
      request.setRequestHeader(name, value);
    }
    request.upload.onprogress = ({ loaded, total }) => {
      for (const listener of this.listeners) listener({ bytesSent: loaded, totalBytes: total });
    };
    return new Promise((resolve, reject) => {
      // Any answer resolves, a 404 or 500 too, so callers must look at `status`.
      request.onload = () =>
        resolve({ status: request.status, body: request.responseText, headers: {} });
      request.onerror = () => reject(new Error('The upload got no answer'));
      request.onabort = () => reject(new Error('The upload was cancelled'));
      request.send(body);
    });
  }

  addListener(_event: 'progress', listener: Listener) {
    // A set: a listener added twice is told once, and one `remove` drops it.
    this.listeners.add(listener);
    return { remove: () => this.listeners.delete(listener) };
  }

  cancel() {
    this.request.abort();
  }

  release() {
    this.cancel();
  }
}
