/*
 * Keeps the settings of each person, an empty object unless seeded, and lets them read the whole
 * or replace the notification part.
 */
import { success } from '@/server/core/answers';
import { type EndpointsOf, get, put } from '@/server/core/endpoint';
import { createPersonalSlice } from '@/server/core/slices';
import type * as Settings from '@/shared/api/generated/endpoints/settings/settings';

const getSettings = createPersonalSlice<Settings.UserSettings>(() => ({}), {
  artist: () => ({ notifications: { marketingEmails: true } }),
});

export const settings: EndpointsOf<typeof Settings> = {
  settingsGetSettings: get('/settings', ({ me }) => success(getSettings(me))),

  settingsUpdateNotificationSettings: put('/settings/notifications', ({ me, body }) => {
    // The body replaces the whole group, so a flag left out of it is gone.
    getSettings(me).notifications = body;
  }),
};
