import { DEFAULT_ORIGIN } from '@/shared/config/default-origin';

const cabinetUrl = process.env.EXPO_PUBLIC_CABINET_URL ?? DEFAULT_ORIGIN;

/** Addresses fixed when the app is built; the settings are listed in the README. */
export const ENV = {
  cabinetUrl,
  apiUrl: `${cabinetUrl}/api`,
  verificationApiUrl: `${cabinetUrl}/verification-api`,
  smartLinksUrl: process.env.EXPO_PUBLIC_SMART_LINKS_URL ?? DEFAULT_ORIGIN,
  supportEmail: process.env.EXPO_PUBLIC_SUPPORT_EMAIL ?? 'help@vuduvu.example',
  storageBucket: process.env.EXPO_PUBLIC_STORAGE_BUCKET ?? 'vuduvu-media',
} as const;
