import { File } from 'expo-file-system';

import { isBirthDateAllowed } from '@/modules/verification/lib/birth-date';
import type { PickedScan } from '@/modules/verification/lib/passport-scan';
import type { ScanAccessList, ScanReader } from '@/modules/verification/lib/scan-access-list';
import {
  ENCRYPTION_VERSION,
  IV_SIZE,
  LABEL_PREFIX,
  MAX_NAME_LENGTH,
  MAX_PASSPORT_NUMBER_LENGTH,
  PERSONAL_DATA_SIZE,
  PHONE_NUMBER,
  SCAN_CONTENT_TYPES,
  SCAN_TYPE_MESSAGE,
} from '@/modules/verification/lib/verification-constants';
import { toBase64 } from '@/shared/lib/base64';
import { webCrypto } from '@/shared/lib/web-crypto';

/** The form as it is typed. */
export type IdentityFormValues = {
  lastName: string;
  firstName: string;
  middleName: string;
  phoneNumber: string;
  passportNumber: string;
  /** DD.MM.YYYY */
  birthDate: string;
};

/** What is submitted: the form with an ISO day, empty when none was typed, and the scan. */
export type VerificationInput = IdentityFormValues & { scan: PickedScan };

/** The readers expect the members in this order. */
export type PersonalData = {
  first_name: string;
  last_name: string;
  middle_name?: string;
  passport_number: string;
  birth_date: string;
  phone_number?: string;
  scan_content_type: string;
};

/** The key of one application, encrypted for one reader. */
export type WrappedKey = { key_id: string; encrypted_key: string };

export type EncryptedVerification = {
  personalData: string;
  scan: Uint8Array<ArrayBuffer>;
  encryptionVersion: number;
  /** The version of the access list. */
  accessList: number;
  keys: WrappedKey[];
};

/** Its message is the text to show. */
export class PersonalDataError extends Error {}

const countSigns = (text = '') => [...text].length;

function findProblem(data: PersonalData): string | null {
  const names = [data.first_name, data.last_name, data.middle_name];
  if (!data.first_name || !data.last_name) return 'Укажите имя и фамилию';
  if (names.some((name) => countSigns(name) > MAX_NAME_LENGTH)) {
    return 'Имя, фамилия и отчество — не длиннее 100 символов';
  }
  if (!data.passport_number || countSigns(data.passport_number) > MAX_PASSPORT_NUMBER_LENGTH) {
    return 'Номер паспорта — от 1 до 20 символов';
  }
  if (!isBirthDateAllowed(data.birth_date)) return 'Некорректная дата рождения';
  if (data.phone_number && !PHONE_NUMBER.test(data.phone_number)) {
    return 'Некорректный формат номера телефона';
  }
  return SCAN_CONTENT_TYPES.includes(data.scan_content_type) ? null : SCAN_TYPE_MESSAGE;
}

function toPersonalData(input: VerificationInput): PersonalData {
  const data = {
    first_name: input.firstName.trim(),
    last_name: input.lastName.trim(),
    middle_name: input.middleName.trim() || undefined,
    passport_number: input.passportNumber.trim(),
    birth_date: input.birthDate,
    phone_number: input.phoneNumber.trim() || undefined,
    scan_content_type: input.scan.mimeType,
  };
  const problem = findProblem(data);
  if (problem !== null) throw new PersonalDataError(problem);
  return data;
}

function padPersonalData(data: PersonalData): Uint8Array<ArrayBuffer> {
  const json = new TextEncoder().encode(JSON.stringify(data));
  if (json.length > PERSONAL_DATA_SIZE) {
    throw new PersonalDataError('Слишком длинные данные в форме');
  }
  const block = new Uint8Array(PERSONAL_DATA_SIZE).fill(0x20);
  block.set(json);
  return block;
}

/** The initialisation vector, the encrypted bytes and their tag in one block. */
async function seal(
  key: CryptoKey,
  plaintext: Uint8Array<ArrayBuffer>,
  label: string,
): Promise<Uint8Array<ArrayBuffer>> {
  const iv = webCrypto.getRandomValues(new Uint8Array(IV_SIZE));
  const additionalData = new TextEncoder().encode(label);
  const algorithm = { name: 'AES-GCM', iv, additionalData, tagLength: 128 };
  const encrypted = await webCrypto.subtle.encrypt(algorithm, key, plaintext);
  const sealed = new Uint8Array(IV_SIZE + encrypted.byteLength);
  sealed.set(iv);
  sealed.set(new Uint8Array(encrypted), IV_SIZE);
  return sealed;
}

/** They bind what is sealed to its user: nobody else's application can carry it. */
const personalDataLabel = (userId: string) => `${LABEL_PREFIX}/personal_data/${userId}`;
const scanLabel = (userId: string) => `${LABEL_PREFIX}/scan/${userId}`;

async function wrapKey(key: ArrayBuffer, { keyId, publicKey }: ScanReader): Promise<WrappedKey> {
  const encrypted = await webCrypto.subtle.encrypt({ name: 'RSA-OAEP' }, publicKey, key);
  return { key_id: keyId, encrypted_key: toBase64(new Uint8Array(encrypted)) };
}

/** Seals an application under a key of its own, so that only the readers of the list can open it. */
export async function encryptVerification(
  input: VerificationInput,
  userId: string,
  { version, readers }: ScanAccessList,
): Promise<EncryptedVerification> {
  const personalData = padPersonalData(toPersonalData(input));
  const scan = await new File(input.scan.uri).bytes();
  const key = await webCrypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, true, [
    'encrypt',
  ]);
  const sealedData = await seal(key, personalData, personalDataLabel(userId));
  const sealedScan = await seal(key, scan, scanLabel(userId));
  const rawKey = await webCrypto.subtle.exportKey('raw', key);
  return {
    personalData: toBase64(sealedData),
    scan: sealedScan,
    encryptionVersion: ENCRYPTION_VERSION,
    accessList: version,
    keys: await Promise.all(readers.map((reader) => wrapKey(rawKey, reader))),
  };
}
