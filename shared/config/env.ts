import { DEFAULT_ORIGIN } from '@/shared/config/default-origin';

const cabinetUrl = process.env.EXPO_PUBLIC_CABINET_URL ?? DEFAULT_ORIGIN;

/** Fixed when the app is built, each by its setting or with the default here. */
export const ENV = {
  cabinetUrl,
  apiUrl: `${cabinetUrl}/api`,
  verificationApiUrl: `${cabinetUrl}/verification-api`,
  smartLinksUrl: process.env.EXPO_PUBLIC_SMART_LINKS_URL ?? cabinetUrl,
  /** The domains of landing pages, separated by commas. */
  smartLinkDomains: (
    process.env.EXPO_PUBLIC_SMART_LINK_DOMAINS ?? 'dorudi.example,vuduvu-link.example'
  ).split(','),
  /** Where the web shows public profiles: a host alone. */
  profileHost: process.env.EXPO_PUBLIC_PROFILE_HOST ?? cabinetUrl.replace(/^https?:\/\//, ''),
  /** Where the service's own site has the short pages of releases: a domain with all below it. */
  siteDomain:
    process.env.EXPO_PUBLIC_SITE_DOMAIN ??
    cabinetUrl.replace(/^https?:\/\/(www\.)?/, '').replace(/:\d+$/, ''),
  supportEmail: process.env.EXPO_PUBLIC_SUPPORT_EMAIL ?? 'help@vuduvu.example',
  storageBucket: process.env.EXPO_PUBLIC_STORAGE_BUCKET ?? 'vuduvu-media',
} as const;
