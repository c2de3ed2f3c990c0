import { ENV } from '@/shared/config/env';

/** The service's own web pages; each address is a setting of the build. */
export const SITE_LINKS = {
  terms: process.env.EXPO_PUBLIC_TERMS_URL ?? `${ENV.cabinetUrl}/terms`,
  privacy: process.env.EXPO_PUBLIC_PRIVACY_URL ?? `${ENV.cabinetUrl}/privacy`,
  telegramBot: process.env.EXPO_PUBLIC_TELEGRAM_BOT_URL ?? 'https://t.me/vuduvu_bot',
  cabinet: ENV.cabinetUrl,
  verificationPrivacy:
    process.env.EXPO_PUBLIC_VERIFICATION_PRIVACY_URL ??
    `${ENV.cabinetUrl}/docs/verification#encryption`,
} as const;
