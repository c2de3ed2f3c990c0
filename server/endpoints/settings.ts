/*
 * Answers with the caller's settings and replaces the notification part whole: the body takes the
 * place of the old values and is not merged with them.
 */
import { success } from '@/server/core/answers';
import { type EndpointsOf, get, put } from '@/server/core/endpoint';
import type * as Settings from '@/shared/api/generated/endpoints/settings/settings';

export const settings: EndpointsOf<typeof Settings> = {
  settingsGetSettings: get('/settings', ({ account }) => success(account.settings)),

  settingsUpdateNotificationSettings: put('/settings/notifications', ({ account, body }) => {
    account.settings.notifications = body;
  }),
};
