import { VERIFICATION_TRUST } from '@/modules/verification/lib/verification-trust';
import { httpClient } from '@/shared/api/http-client';
import { ENV } from '@/shared/config/env';
import { fromBase64 } from '@/shared/lib/base64';
import { webCrypto } from '@/shared/lib/web-crypto';

export type ScanAccessListAnswer = {
  /** Base64 of the signed JSON text, a `ScanAccessListBody`. */
  list: string;
  /** Base64 of the owner's signature over the bytes of that text. */
  signature: string;
  version: number;
  /** Keys withdrawn since the list was signed. */
  revoked_key_ids?: string[];
};

export type ReaderKeyEntry = {
  /** SHA-256 of the key's bytes in lower-case hexadecimal digits. */
  key_id: string;
  /** Base64 of the key's SubjectPublicKeyInfo. */
  public_key: string;
};

export type ScanAccessListBody = {
  version: number;
  recovery_key: ReaderKeyEntry;
  moderators: ReaderKeyEntry[];
};

export type ScanReader = { keyId: string; publicKey: CryptoKey };

/** Those who may read an application. */
export type ScanAccessList = { version: number; readers: ScanReader[] };

/** Not fit to show: its message is for whoever runs the service. */
export class ScanAccessListError extends Error {}

async function isSignedByOwner(list: BufferSource, signature: string): Promise<boolean> {
  const { ownerKey } = VERIFICATION_TRUST;
  if (!ownerKey) throw new ScanAccessListError('the public signing key of the owner is not set');
  const algorithm = { name: 'RSASSA-PKCS1-v1_5', hash: 'SHA-256' };
  const key = await webCrypto.subtle.importKey('spki', fromBase64(ownerKey), algorithm, false, [
    'verify',
  ]);
  return webCrypto.subtle.verify(algorithm, key, fromBase64(signature), list);
}

const toHex = (bytes: ArrayBuffer) =>
  Array.from(new Uint8Array(bytes), (byte) => byte.toString(16).padStart(2, '0')).join('');

async function importReader({ key_id, public_key }: ReaderKeyEntry): Promise<ScanReader> {
  const bytes = fromBase64(public_key);
  if (toHex(await webCrypto.subtle.digest('SHA-256', bytes)) !== key_id) {
    throw new ScanAccessListError(`key_id ${key_id} does not match its public key`);
  }
  const algorithm = { name: 'RSA-OAEP', hash: 'SHA-256' };
  const publicKey = await webCrypto.subtle.importKey('spki', bytes, algorithm, false, ['encrypt']);
  return { keyId: key_id, publicKey };
}

/** Asks who may read an application, and believes only what the service's owner has signed. */
export async function fetchScanAccessList(): Promise<ScanAccessList> {
  const answer = await httpClient<ScanAccessListAnswer>(
    `${ENV.verificationApiUrl}/scan-access-list`,
  );
  const signedBytes = fromBase64(answer.list);
  if (!(await isSignedByOwner(signedBytes, answer.signature))) {
    throw new ScanAccessListError('the list is not signed by the owner');
  }
  const body: ScanAccessListBody = JSON.parse(new TextDecoder().decode(signedBytes));
  const { version, recovery_key, moderators } = body;
  if (version !== answer.version || !recovery_key) {
    throw new ScanAccessListError('the list is broken');
  }
  const { minListVersion } = VERIFICATION_TRUST;
  if (typeof version !== 'number' || version < minListVersion) {
    throw new ScanAccessListError(`list ${version} is older than list ${minListVersion}`);
  }
  const revoked = new Set(answer.revoked_key_ids);
  const readers = [recovery_key, ...moderators.filter(({ key_id }) => !revoked.has(key_id))];
  return { version, readers: await Promise.all(readers.map(importReader)) };
}
