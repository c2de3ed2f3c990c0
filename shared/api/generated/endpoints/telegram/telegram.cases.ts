/*
 * Lists the telegram operations with the method and address each should send; telegramLinkTelegram
 * alone carries data, and {value} stays in the expected address as a literal placeholder.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  { name: 'telegramGetTelegramStatus', sends: 'GET /telegram/status' },
  { name: 'telegramGenerateLinkToken', sends: 'POST /telegram/generate-link-token' },
  { name: 'telegramUnlinkTelegram', sends: 'DELETE /telegram/unlink' },
  { name: 'telegramLinkTelegram', sends: 'POST /telegram/link', data: { any: 1 } },
  { name: 'telegramCompleteTelegramOnboarding', sends: 'POST /telegram/onboarding/complete' },
  { name: 'telegramCheckTelegramLink', sends: 'GET /telegram/check/{value}' },
];
