/*
 * Turns a failed connection state into texts for the user; states that are no failure, such as
 * connecting or connected, give null.
 */
import type { PushConnectionState } from '@/modules/push/lib/push-token';

export type PushConnectionError = { text: string; short: string };

/**
 * Partial lets a state go without an entry, which callers read as having no error to show.
 */
const ERRORS: Partial<Record<PushConnectionState, PushConnectionError>> = {
  noGoogle: {
    text: 'Телефон не смог связаться с Google — через него приходят уведомления. Проверьте интернет или попробуйте включить или выключить VPN.',
    short: 'Не подключены: нет связи с Google. Проверьте интернет или VPN',
  },
  serverFailed: {
    text: 'Не удалось подключить уведомления. Попробуйте ещё раз.',
    short: 'Не подключены. Попробуйте ещё раз',
  },
};

export const getPushConnectionError = (state: PushConnectionState): PushConnectionError | null =>
  ERRORS[state] ?? null;
