/*
 * Expected request lines for reading and updating the notification settings; both use one path and
 * differ by method.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  { name: 'directNotificationSettingsGetSettings', sends: 'GET /direct/notification-settings' },
  {
    name: 'directNotificationSettingsUpdateSettings',
    sends: 'PUT /direct/notification-settings',
    data: { enabled: false },
  },
];
