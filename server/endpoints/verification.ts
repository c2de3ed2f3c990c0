/*
 * Takes sealed verification applications and reports how the caller's own stands. The client first
 * fetches the access list, then submits a form naming the version of that list it used. Submission
 * reads the form, refuses if another application is pending or approved, compares the versions,
 * and only then opens the application with the current readers and marks it pending.
 */
import type { HonoRequest } from 'hono';

import type { VerificationApplication } from '@/modules/verification/lib/verification-api';
import { get, post } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import type { Account } from '@/server/state/account';
import { openApplication, type SealedApplication } from '@/server/verification/open-application';

async function readApplication(request: HonoRequest) {
  const form = await request.parseBody();
  const { scan, personal_data, encryption_version, access_list, keys } = form;
  // parseBody gives a File for an uploaded file and text for an ordinary field, so the version is
  // compared with '1', not with a number.
  const isComplete =
    scan instanceof File &&
    scan.type === 'application/octet-stream' &&
    typeof personal_data === 'string' &&
    encryption_version === '1' &&
    typeof keys === 'string';
  if (!isComplete) throw new Refusal(400, 'incomplete application');
  const sealed: SealedApplication = {
    personalData: Buffer.from(personal_data, 'base64'),
    scan: Buffer.from(await scan.arrayBuffer()),
    keys: JSON.parse(keys),
  };
  // The version is passed on as it came, to be compared with the current list by the caller.
  return { sealed, listVersion: access_list };
}

/**
 * An account with no application, or with one in any other status, may apply.
 */
function requireNoOther({ verification }: Account): void {
  if (verification?.status === 'pending') {
    throw new Refusal(409, 'the application is still being reviewed');
  }
  if (verification?.status === 'approved') throw new Refusal(409, 'already verified');
}

/** The verification service: a server of its own, with bare answers in English. */
export const verification = {
  getAccessList: get('/scan-access-list', ({ state }) => state.scanReaders.accessList),

  getApplication: get('/verification', ({ account }): VerificationApplication => {
    if (!account.verification) throw new Refusal(404, 'verification not found');
    return account.verification;
  }),

  submitApplication: post(
    '/verification',
    async ({ account, request, state }): Promise<VerificationApplication> => {
      const { sealed, listVersion } = await readApplication(request);
      requireNoOther(account);
      // This runs before version and readers are read, so both are taken from the list as it
      // stands afterwards.
      state.scanReaders.settleChange();
      const { version, readers } = state.scanReaders;
      // The field arrives as text, hence String(); a missing one is undefined and matches no
      // version.
      if (listVersion !== String(version)) throw new Refusal(409, 'list of keys changed');
      // If opening throws, the pending status below is not set, so the caller can apply again.
      account.openedVerification = openApplication(sealed, account.profile.id, readers);
      account.verification = { status: 'pending', created_at: new Date().toISOString() };
      return account.verification;
    },
  ),
};
