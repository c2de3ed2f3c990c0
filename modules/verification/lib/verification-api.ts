/*
 * Reads the user's verification application and files new ones. A submission asks for the access
 * list, encrypts the input for the readers on it, writes the sealed scan to a cache file and
 * uploads that file with the other parts as form fields. Failures travel as thrown errors:
 * isRefusal picks out the ones with a meaning of their own, and getSubmitErrorMessage turns what
 * is left into text for the user.
 */
import { File, Paths } from 'expo-file-system';

import { fetchScanAccessList } from '@/modules/verification/lib/scan-access-list';
import { SEALED_SCAN_NAME } from '@/modules/verification/lib/verification-constants';
import {
  encryptVerification,
  PersonalDataError,
  type VerificationInput,
} from '@/modules/verification/lib/verification-crypto';
import { httpStatusMessage } from '@/shared/api/error-messages';
import { ApiError, httpClient, type RequestOptions } from '@/shared/api/http-client';
import { bareRecord, requirePromised, unread } from '@/shared/api/promised-answer';
import {
  createUploadFailure,
  parseUploadBody,
  uploadWithSession,
} from '@/shared/api/session-upload';
import { ENV } from '@/shared/config/env';
import type { CommandRun } from '@/shared/lib/command';
import { discardFile } from '@/shared/lib/discard-file';

export type VerificationStatus = 'pending' | 'approved' | 'rejected';

export type VerificationApplication = {
  status: VerificationStatus;
  created_at: string;
  rejection_reason?: string | null;
};

const VERIFICATION_URL = `${ENV.verificationApiUrl}/verification`;

/** The service tells its refusals apart by English phrases in their messages. */
const isRefusal = (error: unknown, status: number, phrase: string): boolean =>
  error instanceof ApiError &&
  error.status === status &&
  typeof error.data?.message === 'string' &&
  error.data.message.includes(phrase);

/** The user's application, or null when none was ever filed. */
export async function getMyVerification(
  options?: RequestOptions,
): Promise<VerificationApplication | null> {
  try {
    const answer = await httpClient(VERIFICATION_URL, options);
    return requirePromised(answer, bareRecord<VerificationApplication>());
  } catch (error) {
    // Only a 404 with this phrase means that nothing was filed. A 404 for another reason is thrown
    // on, so that it doesn't pass for an empty answer.
    if (isRefusal(error, 404, 'verification not found')) return null;
    throw error;
  }
}

function writeEncryptedScan(file: File, sealedScan: Uint8Array): void {
  // create throws when the file exists, and the name is the same for each upload, so a file left
  // by an interrupted one has to go first.
  if (file.exists) file.delete();
  file.create();
  file.writeSync(sealedScan);
}

async function attemptSubmission(
  input: VerificationInput,
  userId: string,
  run: CommandRun,
): Promise<unknown> {
  const accessList = await fetchScanAccessList();
  const encrypted = await encryptVerification(input, userId, accessList);
  const file = new File(Paths.cache, SEALED_SCAN_NAME);
  // The write stands inside the try as well, so a half-written scan is discarded just like an
  // uploaded or refused one.
  try {
    writeEncryptedScan(file, encrypted.scan);
    const { status, body } = await uploadWithSession(file, {
      ...run,
      url: VERIFICATION_URL,
      httpMethod: 'POST',
      fieldName: 'scan',
      mimeType: 'application/octet-stream',
      parameters: {
        personal_data: encrypted.personalData,
        encryption_version: String(encrypted.encryptionVersion),
        access_list: String(encrypted.accessList),
        keys: JSON.stringify(encrypted.keys),
      },
    });
    const answer = parseUploadBody(body);
    // A refused upload still arrives here as a status and a body. A 409 has to be thrown, or the
    // caller would take the refusal for the filed application.
    if (status < 300) return requirePromised(answer, unread);
    throw createUploadFailure(status, answer, httpStatusMessage(status));
  } finally {
    discardFile(file);
  }
}

/** Files an application. Yields the service's record of it, or null when the answer can't be read. */
export async function submitVerification(
  input: VerificationInput,
  userId: string,
  run: CommandRun,
): Promise<VerificationApplication | null> {
  // A repeat runs the whole attempt again: it asks for the list, seals under a new key and writes
  // the file anew. Sending the old keys again would meet the same refusal.
  const attempt = () =>
    attemptSubmission(input, userId, run) as Promise<VerificationApplication | null>;
  try {
    // Without this await the rejection would bypass the catch below, and the repeat would never
    // happen.
    return await attempt();
  } catch (error) {
    // The second attempt runs outside the try, so there is one repeat at most: a second refusal
    // goes to the caller.
    if (isRefusal(error, 409, 'list of keys changed')) return attempt();
    throw error;
  }
}

export function getSubmitErrorMessage(error: unknown): string {
  if (error instanceof PersonalDataError) return error.message;
  if (isRefusal(error, 409, 'still being reviewed')) {
    return 'У вас уже есть заявка на верификацию, которая рассматривается';
  }
  if (isRefusal(error, 409, 'already verified')) return 'Ваш аккаунт уже верифицирован';
  const status = error instanceof ApiError ? error.status : null;
  // Has to come after the two phrases above, which are also 409 and would otherwise lose their own
  // texts.
  if (status === 409) return 'Обновите страницу и попробуйте снова';
  if (status === 503) return 'Ошибка при загрузке документа';
  return 'Ошибка при подаче заявки на верификацию';
}
