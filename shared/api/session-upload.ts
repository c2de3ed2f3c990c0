import { type File, UploadType } from 'expo-file-system';

import {
  ApiError,
  type ApiErrorBody,
  getErrorMessage,
  sendInSession,
} from '@/shared/api/http-client';
import { getHeaders } from '@/shared/api/rest-headers';
import {
  type AnswerLimit,
  type FileUploadResult,
  sendFile,
  type UploadWatch,
} from '@/shared/api/send-file';
import { getAccessToken } from '@/shared/api/session-tokens';

export type FileUploadRequest = UploadWatch &
  AnswerLimit & {
    /** The absolute address. */
    url: string;
    httpMethod: 'POST' | 'PUT';
    /** The form field that carries the file. */
    fieldName: string;
    /** The content type of the file. */
    mimeType: string;
    /** Further fields of the form. */
    parameters?: Record<string, string>;
    headers?: Record<string, string>;
  };

export function sendWithAccessToken(
  file: File,
  { url, headers, ...fields }: FileUploadRequest,
): Promise<FileUploadResult> {
  const authorization = { Authorization: `Bearer ${getAccessToken() ?? ''}` };
  return sendFile(file, url, {
    ...fields,
    uploadType: UploadType.MULTIPART,
    headers: getHeaders([headers, authorization]),
  });
}

/**
 * Sends a file from the device as a multipart form. Every HTTP status is a result; only an upload
 * without an answer fails, and one that was stopped.
 */
export const uploadWithSession = (
  file: File,
  request: FileUploadRequest,
): Promise<FileUploadResult> => sendInSession(() => sendWithAccessToken(file, request));

/** The answer of an upload, or null when it is not JSON. */
export function parseUploadBody(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

/** The failure of an upload whose answer is no good; the server's own text goes before the fallback. */
export const createUploadFailure = (status: number, body: unknown, fallback: string): ApiError =>
  new ApiError(
    status,
    (body ?? undefined) as ApiErrorBody | undefined,
    getErrorMessage(body, fallback),
  );
