/*
 * Reads the user's settings in one request and writes them back section by section. Profile,
 * notifications, privacy, preferences and security each have a PUT address of their own below
 * `/settings`. The site settings stand apart, with their own read, write and status requests. Only
 * the notification switches are typed in detail; the other updates accept any object, so the
 * compiler does not check their keys.
 */
import { sparseRecord } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

/** Which e-mails the service sends to the user. */
export type EmailNotificationSettings = {
  releaseUpdates: boolean;
  pitching: boolean;
  paymentAlerts: boolean;
  supportResponses: boolean;
  marketingEmails: boolean;
};

/** The answer holds more than the switches; whoever rewrites it keeps the rest. */
export type UserSettings = {
  /**
   * Optional on both levels: the whole section may be missing, and so may a single switch. A
   * reader needs a default for `undefined`, which is not the same as a switch set to `false`.
   */
  notifications?: Partial<EmailNotificationSettings>;
};

/**
 * `sparseRecord` gets no paths here, in line with `UserSettings` having no required field.
 */
export const {
  getUrl: getSettingsGetSettingsUrl,
  request: settingsGetSettings,
  getQueryKey: getSettingsGetSettingsQueryKey,
  getQueryOptions: getSettingsGetSettingsQueryOptions,
  useOperation: useSettingsGetSettings,
} = defineQuery('/settings', { answer: sparseRecord<UserSettings>() });

/**
 * `object` keeps out strings and numbers but says nothing about which keys the server expects.
 */
export const {
  getUrl: getSettingsUpdateProfileSettingsUrl,
  request: settingsUpdateProfileSettings,
  getMutationKey: getSettingsUpdateProfileSettingsMutationKey,
  getMutationOptions: getSettingsUpdateProfileSettingsMutationOptions,
  useOperation: useSettingsUpdateProfileSettings,
} = defineMutation('settingsUpdateProfileSettings', 'PUT', '/settings/profile', {
  body: type<object>(),
});

/**
 * The body needs all five switches, though the read may lack some. If the answer held just `{
 * pitching: true }`, the other four would have to be filled in before this call compiles.
 */
export const {
  getUrl: getSettingsUpdateNotificationSettingsUrl,
  request: settingsUpdateNotificationSettings,
  getMutationKey: getSettingsUpdateNotificationSettingsMutationKey,
  getMutationOptions: getSettingsUpdateNotificationSettingsMutationOptions,
  useOperation: useSettingsUpdateNotificationSettings,
} = defineMutation('settingsUpdateNotificationSettings', 'PUT', '/settings/notifications', {
  body: type<EmailNotificationSettings>(),
});

export const {
  getUrl: getSettingsUpdatePrivacySettingsUrl,
  request: settingsUpdatePrivacySettings,
  getMutationKey: getSettingsUpdatePrivacySettingsMutationKey,
  getMutationOptions: getSettingsUpdatePrivacySettingsMutationOptions,
  useOperation: useSettingsUpdatePrivacySettings,
} = defineMutation('settingsUpdatePrivacySettings', 'PUT', '/settings/privacy', {
  body: type<object>(),
});

export const {
  getUrl: getSettingsUpdatePreferencesUrl,
  request: settingsUpdatePreferences,
  getMutationKey: getSettingsUpdatePreferencesMutationKey,
  getMutationOptions: getSettingsUpdatePreferencesMutationOptions,
  useOperation: useSettingsUpdatePreferences,
} = defineMutation('settingsUpdatePreferences', 'PUT', '/settings/preferences', {
  body: type<object>(),
});

export const {
  getUrl: getSettingsUpdateSecuritySettingsUrl,
  request: settingsUpdateSecuritySettings,
  getMutationKey: getSettingsUpdateSecuritySettingsMutationKey,
  getMutationOptions: getSettingsUpdateSecuritySettingsMutationOptions,
  useOperation: useSettingsUpdateSecuritySettings,
} = defineMutation('settingsUpdateSecuritySettings', 'PUT', '/settings/security', {
  body: type<object>(),
});

/**
 * Called with the path alone, so no answer type is stated here.
 */
export const {
  getUrl: getSettingsGetSiteSettingsUrl,
  request: settingsGetSiteSettings,
  getQueryKey: getSettingsGetSiteSettingsQueryKey,
  getQueryOptions: getSettingsGetSiteSettingsQueryOptions,
  useOperation: useSettingsGetSiteSettings,
} = defineQuery('/settings/site');

/**
 * Shares its path with the site read above; the method tells them apart.
 */
export const {
  getUrl: getSettingsUpdateSiteSettingsUrl,
  request: settingsUpdateSiteSettings,
  getMutationKey: getSettingsUpdateSiteSettingsMutationKey,
  getMutationOptions: getSettingsUpdateSiteSettingsMutationOptions,
  useOperation: useSettingsUpdateSiteSettings,
} = defineMutation('settingsUpdateSiteSettings', 'PUT', '/settings/site', { body: type<object>() });

export const {
  getUrl: getSettingsGetSiteStatusUrl,
  request: settingsGetSiteStatus,
  getQueryKey: getSettingsGetSiteStatusQueryKey,
  getQueryOptions: getSettingsGetSiteStatusQueryOptions,
  useOperation: useSettingsGetSiteStatus,
} = defineQuery('/settings/site/status');
