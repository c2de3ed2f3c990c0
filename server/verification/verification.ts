/*
 * Runs the verification service: it hands out the signed list of readers, takes in sealed
 * applications and tells a person the state of their own. A submission is parsed, checked against
 * the person's current status and the version of the list, and opened with the readers' keys
 * before anything is stored. The application and its opened form are kept together in one record
 * per person. The control functions work on these same records and on the same `ScanReaders`, so
 * what they set decides how the next request is answered.
 */
import type { HonoRequest } from 'hono';

import type { VerificationApplication } from '@/modules/verification/lib/verification-api';
import { daysAgo } from '@/server/core/dates';
import { get, post } from '@/server/core/endpoint';
import type { Family } from '@/server/core/family';
import { Refusal } from '@/server/core/refusal';
import { createPersonalSlice, createSlice } from '@/server/core/slices';
import type { State } from '@/server/core/state';
import { type Person, requirePerson } from '@/server/people/person';
import {
  openApplication,
  type OpenedApplication,
  type SealedApplication,
} from '@/server/verification/open-application';
import { ScanReaders } from '@/server/verification/scan-readers';

type Verification = {
  application: VerificationApplication | null;
  /** The latest application as its readers see it. */
  opened: OpenedApplication | null;
};

const getVerification = createPersonalSlice<Verification>(
  () => ({ application: null, opened: null }),
  { artist: () => ({ application: { status: 'approved', created_at: daysAgo(120) } }) },
);

const getScanReaders = createSlice(() => new ScanReaders());

async function readApplication(request: HonoRequest) {
  const form = await request.parseBody();
  const { scan, personal_data, encryption_version, access_list, keys } = form;
  // Keeping the checks in one constant still narrows the types of the form's fields once the
  // refusal below has thrown.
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
  // The version leaves here unchecked: a missing one can't equal the current version as text, so
  // `submitApplication` answers it with 409 and not 400.
  return { sealed, listVersion: access_list };
}

/**
 * Lets a person through who has no application, or one that is neither pending nor approved; the
 * new application then replaces the old one.
 */
function requireNoOther(person: Person): void {
  const { application } = getVerification(person);
  if (application?.status === 'pending') {
    throw new Refusal(409, 'the application is still being reviewed');
  }
  if (application?.status === 'approved') throw new Refusal(409, 'already verified');
}

const endpoints = {
  getAccessList: get('/scan-access-list', ({ state }) => getScanReaders(state).accessList),

  getApplication: get('/verification', ({ me }): VerificationApplication => {
    const { application } = getVerification(me);
    if (!application) throw new Refusal(404, 'verification not found');
    return application;
  }),

  submitApplication: post(
    '/verification',
    async ({ me, request, state }): Promise<VerificationApplication> => {
      const { sealed, listVersion } = await readApplication(request);
      // Nothing is awaited from here to the assignment, so two submissions at once can't both pass
      // this check: the second one finds the first pending.
      requireNoOther(me);
      const scanReaders = getScanReaders(state);
      // The change has to happen before the version is read. With version 1 and one change to
      // come, an application sealed for list 1 meets version 2 and gets 409; after fetching the
      // list again, a submission for version 2 passes this check.
      scanReaders.settleChange();
      const { version, readers } = scanReaders;
      if (listVersion !== String(version)) throw new Refusal(409, 'list of keys changed');
      const application = { status: 'pending' as const, created_at: new Date().toISOString() };
      // Opening comes before storing: when it throws, the person's earlier record stays as it was.
      const opened = openApplication(sealed, me.profile.id, readers);
      Object.assign(getVerification(me), { application, opened });
      return application;
    },
  ),
};

/** The verification service: a server of its own, with bare answers in English. */
export const verification = {
  base: '/verification-api',
  endpoints,
  control: {
    /** Reviews somebody's identity, with or without an application; null forgets that there was any. */
    reviewVerification: (
      state: State,
      email: string,
      review: Omit<VerificationApplication, 'created_at'> | null,
    ): void => {
      const kept = getVerification(requirePerson(state, email));
      // A review keeps the time of an existing application; without one, the moment of the review
      // becomes the time of creation.
      const created_at = kept.application?.created_at ?? new Date().toISOString();
      kept.application = review && { created_at, ...review };
    },

    /** The latest application of somebody as a moderator reads it. */
    readVerification: (state: State, email: string): OpenedApplication | null =>
      getVerification(requirePerson(state, email)).opened,

    /** The list of readers changes while each of the next applications is on its way. */
    changeScanReaders: (state: State, times = 1): void => {
      // Sets the count and doesn't add to it: 2 makes each of the next two submissions that reach
      // `settleChange` raise the version by one, and 0 cancels what was still to come.
      getScanReaders(state).changesToCome = times;
    },
  },
} satisfies Family;
