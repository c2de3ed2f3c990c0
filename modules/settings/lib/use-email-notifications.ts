import { type QueryClient, useMutationState, useQueryClient } from '@tanstack/react-query';

import type { ApiEnvelope } from '@/shared/api/envelope';
import {
  type EmailNotificationSettings,
  getSettingsGetSettingsQueryKey,
  settingsGetSettings,
  settingsUpdateNotificationSettings,
  type UserSettings,
  useSettingsGetSettings,
} from '@/shared/api/generated/endpoints/settings/settings';
import { keepAnswer } from '@/shared/api/patch-queries';
import { type Command, getCommandKey, startCommand } from '@/shared/lib/command';

type SettingsAnswer = ApiEnvelope<UserSettings>;

const SETTINGS_KEY = getSettingsGetSettingsQueryKey();

const TOGGLE = { subject: ['email-notifications'], name: 'toggle' };

const DEFAULTS: EmailNotificationSettings = {
  releaseUpdates: true,
  pitching: true,
  paymentAlerts: true,
  supportResponses: true,
  marketingEmails: false,
};

/** One flag, as somebody wants it. */
type Wish = { key: keyof EmailNotificationSettings; isEnabled: boolean };

/** A flag that the server doesn't name, or names null, has its default. */
export function selectEmailNotifications({ data }: SettingsAnswer): EmailNotificationSettings {
  const stored: Partial<EmailNotificationSettings> = data.notifications ?? {};
  const flags = Object.entries(DEFAULTS).map(([key, byDefault]) => [
    key,
    stored[key as keyof EmailNotificationSettings] ?? byDefault,
  ]);
  return Object.fromEntries(flags);
}

const applyWishes = (
  flags: EmailNotificationSettings,
  wishes: readonly Wish[],
): EmailNotificationSettings =>
  Object.assign({ ...flags }, ...wishes.map(({ key, isEnabled }) => ({ [key]: isEnabled })));

const WAITING = { mutationKey: getCommandKey(TOGGLE), status: 'pending' } as const;

const findWishes = (client: QueryClient) =>
  client
    .getMutationCache()
    .findAll(WAITING)
    .map(({ state }) => state.variables as Wish);

const keep = (client: QueryClient, notifications: EmailNotificationSettings): Promise<void> =>
  keepAnswer<SettingsAnswer>(
    client,
    SETTINGS_KEY,
    (answer) => answer && { ...answer, data: { ...answer.data, notifications } },
  );

const createToggle = (client: QueryClient): Command<Wish, void> => ({
  ...TOGGLE,
  // Every save carries all five flags, with what is wanted by then, its own wish included.
  send: async (_, run) => {
    const answer = client.getQueryData<SettingsAnswer>(SETTINGS_KEY);
    if (!answer) throw new Error('Nobody knows the other flags');
    const flags = applyWishes(selectEmailNotifications(answer), findWishes(client));
    await settingsUpdateNotificationSettings(flags, run);
    await keep(client, flags);
  },
  wasCarriedOut: async ({ key, isEnabled }, run) => {
    const flags = selectEmailNotifications(await settingsGetSettings(run));
    await keep(client, flags);
    return flags[key] === isEnabled;
  },
  texts: { done: 'Настройки сохранены', failed: 'Не удалось сохранить настройки' },
});

/**
 * Which e-mails the user gets. The cache holds what the server has agreed to; what is still to be
 * saved is shown on top, so that a refused switch falls back to the last value that was accepted.
 */
export function useEmailNotifications() {
  const client = useQueryClient();
  const notifications = useSettingsGetSettings({ query: { select: selectEmailNotifications } });
  const wishes = useMutationState({
    filters: WAITING,
    select: ({ state }) => state.variables as Wish,
  });
  const { data } = notifications;

  return {
    notifications: { ...notifications, data: data && applyWishes(data, wishes) },
    toggle: (key: Wish['key'], isEnabled: boolean) => {
      if (data) startCommand(client, createToggle(client), { key, isEnabled });
    },
  };
}
