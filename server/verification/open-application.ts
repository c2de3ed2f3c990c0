/*
 * Decrypts a sealed application for its readers. The wrapped keys are matched to the readers
 * first, then each reader's private key unwraps its own copy of the content key, and that key
 * opens both the personal data and the scan. Every failed step throws, so the caller gets a whole
 * result or none.
 */
import { constants, createDecipheriv, createHash, privateDecrypt } from 'node:crypto';

import type { PersonalData, WrappedKey } from '@/modules/verification/lib/verification-crypto';
import type { ReaderKey } from '@/server/verification/reader-keys';

export type SealedApplication = {
  personalData: Buffer;
  scan: Buffer;
  keys: WrappedKey[];
};

/** What a moderator sees of an application. */
export type OpenedApplication = {
  personalData: PersonalData;
  scan: { size: number; sha256: string };
};

const IV_SIZE = 12;
const TAG_SIZE = 16;

function open(key: Buffer, sealed: Buffer, label: string): Buffer {
  // Sealed bytes are the IV, the ciphertext and the tag, in that order: 2048 bytes of content take
  // 12 + 2048 + 16 = 2076.
  const decipher = createDecipheriv('aes-256-gcm', key, sealed.subarray(0, IV_SIZE));
  // The label must equal the one used for sealing, byte for byte, or `final()` throws. It holds
  // the part and the user id, so a scan can't pass for personal data, nor one user's parts for
  // another's.
  decipher.setAAD(Buffer.from(label));
  decipher.setAuthTag(sealed.subarray(-TAG_SIZE));
  return Buffer.concat([decipher.update(sealed.subarray(IV_SIZE, -TAG_SIZE)), decipher.final()]);
}

const unwrap = ({ privateKey }: ReaderKey, { encrypted_key }: WrappedKey) =>
  privateDecrypt(
    { key: privateKey, padding: constants.RSA_PKCS1_OAEP_PADDING, oaepHash: 'sha256' },
    Buffer.from(encrypted_key, 'base64'),
  );

/** Opens an application as its readers do. Fails when any of them could not. */
export function openApplication(
  { personalData, scan, keys }: SealedApplication,
  userId: string,
  readers: ReaderKey[],
): OpenedApplication {
  const wanted = readers.map(({ entry }) => entry.key_id).join();
  // Order counts as well as membership: below, the key at each index is unwrapped by the reader at
  // the same index.
  if (keys.map(({ key_id }) => key_id).join() !== wanted) throw new Error('Sealed for others');
  const [key, ...others] = readers.map((reader, index) => unwrap(reader, keys[index]!));
  if (!key || others.some((other) => !other.equals(key))) throw new Error('The keys differ');

  const label = 'vuduvu-verification/v1';
  const openedData = open(key, personalData, `${label}/personal_data/${userId}`);
  const openedScan = open(key, scan, `${label}/scan/${userId}`);
  // The content has a fixed size, whatever the data. `JSON.parse` tolerates only whitespace around
  // the value, so any padding has to be whitespace.
  if (openedData.length !== 2048) throw new Error('The personal data tells its length');
  return {
    personalData: JSON.parse(openedData.toString()),
    scan: {
      size: openedScan.length,
      sha256: createHash('sha256').update(openedScan).digest('hex'),
    },
  };
}
