/*
 * Seals applications with encryptVerification and opens them with the server's own
 * openApplication, so both sides are held to one format. The readers' public keys go into the
 * access list for encrypt, while open gets the reader entries themselves. Each case starts from
 * INPUT and overrides only the fields it is about.
 */
import { File, Paths } from 'expo-file-system';

import type { ScanAccessList } from '@/modules/verification/lib/scan-access-list';
import {
  encryptVerification,
  type EncryptedVerification,
  PersonalDataError,
  type VerificationInput,
} from '@/modules/verification/lib/verification-crypto';
import { openApplication } from '@/server/verification/open-application';
import { getReaderKey } from '@/server/verification/reader-keys';
import { fromBase64 } from '@/shared/lib/base64';

const scan = new File(Paths.cache, 'passport');
scan.writeSync(Uint8Array.from({ length: 70000 }, (_, index) => index % 251));

/**
 * The spaces around the last name and the blank middle name are there on purpose: the first test
 * expects them to be gone after opening.
 */
const INPUT: VerificationInput = {
  lastName: ' Норд ',
  firstName: 'Лея',
  middleName: '  ',
  phoneNumber: '+7 (900) 123-45-67',
  passportNumber: '4500 123456',
  birthDate: '1990-05-12',
  scan: { uri: scan.uri, name: 'passport.jpg', size: 70000, mimeType: 'image/jpeg' },
};

const readers = [getReaderKey(0), getReaderKey(1)];

/**
 * Builds the access list as the app would hold it, with public keys that can only encrypt. Version
 * 3 differs from the encryption version 1, so a mix-up of the two numbers would show.
 */
async function importReaders(): Promise<ScanAccessList> {
  const algorithm = { name: 'RSA-OAEP', hash: 'SHA-256' };
  const imported = readers.map(async ({ entry }) => ({
    keyId: entry.key_id,
    publicKey: await crypto.subtle.importKey(
      'spki',
      fromBase64(entry.public_key),
      algorithm,
      false,
      ['encrypt'],
    ),
  }));
  return { version: 3, readers: await Promise.all(imported) };
}

const encrypt = async (changes: Partial<VerificationInput> = {}) =>
  encryptVerification({ ...INPUT, ...changes }, '42', await importReaders());

const open = ({ personalData, scan: sealedScan, keys }: EncryptedVerification, userId = '42') =>
  openApplication(
    { personalData: Buffer.from(personalData, 'base64'), scan: Buffer.from(sealedScan), keys },
    userId,
    readers,
  );

it('lets every reader open what was sealed, and for its user alone', async () => {
  const encrypted = await encrypt();
  expect(encrypted).toMatchObject({ encryptionVersion: 1, accessList: 3 });
  // The padded block of 2048 bytes gains a 12-byte vector and a 16-byte tag. That makes 2076
  // bytes, or 692 groups of three, and base64 writes each group as four characters: 2768.
  expect(encrypted.personalData).toHaveLength(2768);
  // The scan stays raw bytes and isn't padded: 70000 + 12 + 16.
  expect(encrypted.scan).toHaveLength(70028);
  const opened = open(encrypted);
  // Compared as a string because the order of the members counts. The blank middle name became
  // undefined, which JSON.stringify leaves out.
  expect(JSON.stringify(opened.personalData)).toBe(
    '{"first_name":"Лея","last_name":"Норд","passport_number":"4500 123456",' +
      '"birth_date":"1990-05-12","phone_number":"+7 (900) 123-45-67","scan_content_type":"image/jpeg"}',
  );
  expect(opened.scan.size).toBe(70000);
  // The user's id is part of the label authenticated with the data, so another id makes the
  // opening fail.
  expect(() => open(encrypted, '43')).toThrow();
});

it('never seals two applications under one key', async () => {
  const [first, second] = await Promise.all([encrypt(), encrypt()]);
  // The first application's data meets the second's keys. This could open only if both had been
  // sealed under the same key.
  expect(() => open({ ...first, keys: second.keys })).toThrow();
});

const NAMES = 'Имя, фамилия и отчество — не длиннее 100 символов';
const PASSPORT = 'Номер паспорта — от 1 до 20 символов';

// A null stands for input that is accepted. Names are counted by code points: the 100 paired signs
// are 200 units long and still pass. A blank phone number passes because trimming turns it into an
// absent one.
it.each<[string, Partial<VerificationInput>, string | null]>([
  ['a blank first name', { firstName: '  ' }, 'Укажите имя и фамилию'],
  ['a name of 100 signs in pairs of units', { firstName: '𝒜'.repeat(100) }, null],
  ['a name of 101 signs', { middleName: 'я'.repeat(101) }, NAMES],
  ['no passport number', { passportNumber: ' ' }, PASSPORT],
  ['a passport number of 21 signs', { passportNumber: '1'.repeat(21) }, PASSPORT],
  ['a day that no calendar has', { birthDate: '2000-02-31' }, 'Некорректная дата рождения'],
  ['no birth date', { birthDate: '' }, 'Некорректная дата рождения'],
  ['a blank phone number', { phoneNumber: ' ' }, null],
  [
    'a phone number of five digits',
    { phoneNumber: '12345' },
    'Некорректный формат номера телефона',
  ],
  [
    'a text file',
    { scan: { ...INPUT.scan, mimeType: 'text/plain' } },
    'Загрузите скан в формате JPG, PNG, GIF или PDF',
  ],
])('checks %s', async (_, changes, message) => {
  const outcome = encrypt(changes).then(() => null);
  if (message === null) await expect(outcome).resolves.toBeNull();
  else await expect(outcome).rejects.toEqual(new PersonalDataError(message));
});
