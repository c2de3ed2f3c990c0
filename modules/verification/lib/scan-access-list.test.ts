/*
 * Runs `fetchScanAccessList` against answers that are signed here with the owner's private key,
 * while `fetch` is replaced by a stub. `createAnswer` lets a test change the signed body and the
 * unsigned values around it separately. Before each test the trusted key becomes the public half
 * of that private key, so the signature is really verified. The first table holds lists that are
 * taken, the second those refused, with the message of the check that stops them.
 */
import { createPublicKey, sign } from 'node:crypto';

import { fetchScanAccessList } from '@/modules/verification/lib/scan-access-list';
import { VERIFICATION_TRUST } from '@/modules/verification/lib/verification-trust';
import { OWNER_PRIVATE_KEY } from '@/server/verification/owner-key';
import { getReaderKey } from '@/server/verification/reader-keys';

const recovery = getReaderKey(0).entry;
const anna = getReaderKey(1).entry;
const boris = getReaderKey(2).entry;

const BODY = { version: 2, recovery_key: recovery, moderators: [anna, boris] };

/** What the service answers: the signed body, with what it says beside it. */
function createAnswer(body: object = {}, outside: object = {}) {
  // `body` is merged in before signing, so its changes carry a valid signature. A value of
  // undefined is dropped by `JSON.stringify`, which leaves the property out of the signed text.
  const list = Buffer.from(JSON.stringify({ ...BODY, ...body }));
  // For an RSA key, `sign` pads by PKCS #1 v1.5 unless told otherwise, which is the scheme that
  // the list is verified with.
  const signature = sign('sha256', list, OWNER_PRIVATE_KEY).toString('base64');
  // `outside` comes last, so it can even replace `list` while the signature still belongs to the
  // earlier bytes.
  return { list: list.toString('base64'), signature, version: 2, ...outside };
}

const fetchList = (answer: object) => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(Response.json(answer));
  return fetchScanAccessList();
};

beforeEach(() => {
  // The key is exported in the form that the app imports: the DER bytes of an SPKI structure, in
  // Base64.
  const ownerKey = createPublicKey(OWNER_PRIVATE_KEY).export({ type: 'spki', format: 'der' });
  jest.replaceProperty(VERIFICATION_TRUST, 'ownerKey', ownerKey.toString('base64'));
});

// The recovery key comes first and stays even when it is named as withdrawn, since only moderators
// are filtered. An unknown withdrawn id changes nothing, and a moderator named twice stays in the
// list twice.
it.each([
  ['everybody', [recovery, anna, boris], createAnswer()],
  ['nobody but the recovery key', [recovery], createAnswer({ moderators: [] })],
  ['a moderator named twice', [recovery, anna, anna], createAnswer({ moderators: [anna, anna] })],
  [
    'all but a withdrawn moderator',
    [recovery, boris],
    createAnswer({}, { revoked_key_ids: [anna.key_id, 'unknown'] }),
  ],
  [
    'a withdrawn recovery key',
    [recovery, anna, boris],
    createAnswer({}, { revoked_key_ids: [recovery.key_id] }),
  ],
])('takes %s from the list', async (_, readers, answer) => {
  const list = await fetchList(answer);
  expect(list.version).toBe(2);
  expect(list.readers.map(({ keyId }) => keyId)).toEqual(readers.map(({ key_id }) => key_id));
  expect(list.readers[0]?.publicKey).toMatchObject({ extractable: false, usages: ['encrypt'] });
});

/**
 * The same JSON value with other white space. The signature covers bytes and not meaning, so this
 * text is refused although it parses to an equal body.
 */
const respaced = Buffer.from(JSON.stringify(BODY, null, 1)).toString('base64');
/**
 * The digest is written in lower case and compared as text, so capitals don't match even over the
 * right key.
 */
const upperCase = { ...anna, key_id: anna.key_id.toUpperCase() };
const exchanged = { ...anna, public_key: boris.public_key };

// The checks run in order: signature, version and recovery key, age, key ids. The list that is too
// old has version 0 inside and outside, because a difference would already end as "broken".
it.each([
  ['written anew', createAnswer({}, { list: respaced }), 'the list is not signed by the owner'],
  ['of another version', createAnswer({}, { version: 3 }), 'the list is broken'],
  ['with a text for its version', createAnswer({}, { version: '2' }), 'the list is broken'],
  ['without a recovery key', createAnswer({ recovery_key: null }), 'the list is broken'],
  ['that is too old', createAnswer({ version: 0 }, { version: 0 }), 'list 0 is older than list 1'],
  [
    'with a key id in capitals',
    createAnswer({ moderators: [upperCase] }),
    `key_id ${upperCase.key_id} does not match its public key`,
  ],
  [
    "with another's key",
    createAnswer({ moderators: [exchanged] }),
    `key_id ${anna.key_id} does not match its public key`,
  ],
])('refuses a list %s', async (_, answer, message) => {
  await expect(fetchList(answer)).rejects.toThrow(message);
});

// The error is a `TypeError` because `filter` is called on the missing `moderators`; no check of
// its own comes before that.
it('refuses a list without moderators', async () => {
  await expect(fetchList(createAnswer({ moderators: undefined }))).rejects.toThrow(TypeError);
});

// This replaces the key set in `beforeEach`. The answer is signed correctly, so only the empty key
// can be the cause of the refusal.
it('trusts nobody in a build without an owner key', async () => {
  jest.replaceProperty(VERIFICATION_TRUST, 'ownerKey', '');
  await expect(fetchList(createAnswer())).rejects.toThrow(
    'the public signing key of the owner is not set',
  );
});
