/*
 * Reads and replaces the notification setting for direct messages as a whole, apart from the
 * switch that each conversation has of its own.
 */
import { record } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

/**
 * Serves as the query's answer and as both body and answer of the update, so a field added here
 * becomes required in all three.
 */
export type DirectNotificationSettings = { enabled: boolean };

export const {
  getUrl: getDirectNotificationSettingsGetSettingsUrl,
  request: directNotificationSettingsGetSettings,
  getQueryKey: getDirectNotificationSettingsGetSettingsQueryKey,
  getQueryOptions: getDirectNotificationSettingsGetSettingsQueryOptions,
  useOperation: useDirectNotificationSettingsGetSettings,
} = defineQuery('/direct/notification-settings', {
  answer: record<DirectNotificationSettings>('enabled'),
});

/**
 * Answers with the same type as the query, so the result can stand in its place without another
 * read.
 */
export const {
  getUrl: getDirectNotificationSettingsUpdateSettingsUrl,
  request: directNotificationSettingsUpdateSettings,
  getMutationKey: getDirectNotificationSettingsUpdateSettingsMutationKey,
  getMutationOptions: getDirectNotificationSettingsUpdateSettingsMutationOptions,
  useOperation: useDirectNotificationSettingsUpdateSettings,
} = defineMutation(
  'directNotificationSettingsUpdateSettings',
  'PUT',
  '/direct/notification-settings',
  {
    body: type<DirectNotificationSettings>(),
    answer: record<DirectNotificationSettings>('enabled'),
  },
);
