/*
 * Declares the operations that link a user's account to Telegram, report the state of that link
 * and remove it. The status and the link token have stated answer types, built with record; the
 * remaining operations declare no answer.
 */
import { record } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

/**
 * Three of the four fields may be missing. For botStarted that matters: !botStarted is also true
 * for undefined, so compare with === false to find a user who still has to start the bot.
 */
export type TelegramStatus = {
  isLinked: boolean;
  /** Without the at sign. */
  telegramUsername?: string | null;
  /**
   * Null and a missing field are both possible, so test with == null before parsing it as a date.
   */
  linkedAt?: string | null;
  /** False alone means that the user still has to start the bot. */
  botStarted?: boolean;
};

/** The code that the user sends to the bot. */
export type TelegramLinkToken = { token: string; expiresAt: string };

export const {
  getUrl: getTelegramGetTelegramStatusUrl,
  request: telegramGetTelegramStatus,
  getQueryKey: getTelegramGetTelegramStatusQueryKey,
  getQueryOptions: getTelegramGetTelegramStatusQueryOptions,
  useOperation: useTelegramGetTelegramStatus,
} = defineQuery('/telegram/status', { answer: record<TelegramStatus>() });

/**
 * Names both fields to record, while telegramGetTelegramStatus names none: neither the token nor
 * its expiry is optional in the type.
 */
export const {
  getUrl: getTelegramGenerateLinkTokenUrl,
  request: telegramGenerateLinkToken,
  getMutationKey: getTelegramGenerateLinkTokenMutationKey,
  getMutationOptions: getTelegramGenerateLinkTokenMutationOptions,
  useOperation: useTelegramGenerateLinkToken,
} = defineMutation('telegramGenerateLinkToken', 'POST', '/telegram/generate-link-token', {
  answer: record<TelegramLinkToken>('token', 'expiresAt'),
});

export const {
  getUrl: getTelegramUnlinkTelegramUrl,
  request: telegramUnlinkTelegram,
  getMutationKey: getTelegramUnlinkTelegramMutationKey,
  getMutationOptions: getTelegramUnlinkTelegramMutationOptions,
  useOperation: useTelegramUnlinkTelegram,
} = defineMutation('telegramUnlinkTelegram', 'DELETE', '/telegram/unlink');

/**
 * The body is typed as a mere object, so the compiler does not check its fields.
 */
export const {
  getUrl: getTelegramLinkTelegramUrl,
  request: telegramLinkTelegram,
  getMutationKey: getTelegramLinkTelegramMutationKey,
  getMutationOptions: getTelegramLinkTelegramMutationOptions,
  useOperation: useTelegramLinkTelegram,
} = defineMutation('telegramLinkTelegram', 'POST', '/telegram/link', { body: type<object>() });

export const {
  getUrl: getTelegramCompleteTelegramOnboardingUrl,
  request: telegramCompleteTelegramOnboarding,
  getMutationKey: getTelegramCompleteTelegramOnboardingMutationKey,
  getMutationOptions: getTelegramCompleteTelegramOnboardingMutationOptions,
  useOperation: useTelegramCompleteTelegramOnboarding,
} = defineMutation('telegramCompleteTelegramOnboarding', 'POST', '/telegram/onboarding/complete');

/**
 * A read, so it has a query key; {value} is filled for each call.
 */
export const {
  getUrl: getTelegramCheckTelegramLinkUrl,
  request: telegramCheckTelegramLink,
  getQueryKey: getTelegramCheckTelegramLinkQueryKey,
  getQueryOptions: getTelegramCheckTelegramLinkQueryOptions,
  useOperation: useTelegramCheckTelegramLink,
} = defineQuery('/telegram/check/{value}');
