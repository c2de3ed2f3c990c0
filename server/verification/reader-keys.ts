import { createHash, generateKeyPairSync, type KeyObject } from 'node:crypto';

import type { ReaderKeyEntry } from '@/modules/verification/lib/scan-access-list';

export type ReaderKey = { entry: ReaderKeyEntry; privateKey: KeyObject };

function createReaderKey(): ReaderKey {
  const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
  const bytes = publicKey.export({ type: 'spki', format: 'der' });
  const entry = {
    key_id: createHash('sha256').update(bytes).digest('hex'),
    public_key: bytes.toString('base64'),
  };
  return { entry, privateKey };
}

const keys: ReaderKey[] = [];

/** Keys are slow to make: each is made when it is first needed, and lives as long as the process. */
export const getReaderKey = (index: number): ReaderKey => (keys[index] ??= createReaderKey());
