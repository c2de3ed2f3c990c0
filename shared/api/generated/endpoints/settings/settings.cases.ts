/*
 * Pairs the settings requests with the method and path they should send, and the updates with a
 * body.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

/**
 * `/settings/site` appears twice, told apart by GET and PUT. The section updates each have their
 * own address, while one GET reads `/settings`.
 */
export const cases: OperationCase[] = [
  { name: 'settingsGetSettings', sends: 'GET /settings' },
  { name: 'settingsUpdateProfileSettings', sends: 'PUT /settings/profile', data: { any: 1 } },
  {
    name: 'settingsUpdateNotificationSettings',
    sends: 'PUT /settings/notifications',
    data: { pitching: false },
  },
  { name: 'settingsUpdatePrivacySettings', sends: 'PUT /settings/privacy', data: { any: 1 } },
  { name: 'settingsUpdatePreferences', sends: 'PUT /settings/preferences', data: { any: 1 } },
  { name: 'settingsUpdateSecuritySettings', sends: 'PUT /settings/security', data: { any: 1 } },
  { name: 'settingsGetSiteSettings', sends: 'GET /settings/site' },
  { name: 'settingsUpdateSiteSettings', sends: 'PUT /settings/site', data: { any: 1 } },
  { name: 'settingsGetSiteStatus', sends: 'GET /settings/site/status' },
];
