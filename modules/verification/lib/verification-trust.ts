import { DEFAULT_OWNER_KEY } from '@/modules/verification/lib/default-owner-key';

/** Whom the app believes about the readers of an application. */
export const VERIFICATION_TRUST = {
  /** The public half of the owner's signing key: base64 of its SubjectPublicKeyInfo. */
  ownerKey: process.env.EXPO_PUBLIC_VERIFICATION_OWNER_KEY ?? DEFAULT_OWNER_KEY,
  minListVersion: 1,
};
