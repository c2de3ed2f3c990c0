/*
 * Defines the tariffs as constants, so everyone given one shares the same object.
 */
import type { UserTariff } from '@/shared/api/generated/endpoints/tariffs/tariffs';

export const PROFESSIONAL_TARIFF: UserTariff = {
  name: 'Профи',
  description: 'Для артистов, которые выпускают музыку каждый месяц',
  revenuePercentage: '85.50',
  moderationSpeedDays: 2,
  maxArtists: 5,
  maxReleasesPerMonth: -1,
  maxTracksPerRelease: 30,
  canAccessAnalytics: true,
  canAccessTrackAnalytics: true,
  canUseCustomCopyright: true,
  canUseAdvancedFeatures: true,
  canPrioritizeModeration: true,
};

/**
 * Here the percentage is a number and the description null, while the professional tariff has
 * strings for both; readers must cope with either.
 */
export const STARTER_TARIFF: UserTariff = {
  name: 'Старт',
  description: null,
  revenuePercentage: 70,
  moderationSpeedDays: 7,
  maxArtists: 1,
  maxReleasesPerMonth: 2,
  maxTracksPerRelease: 10,
  canAccessAnalytics: false,
  canAccessTrackAnalytics: true,
  canUseCustomCopyright: false,
  canUseAdvancedFeatures: false,
  canPrioritizeModeration: false,
};

/**
 * Overrides follow the spread; everything else changes along with the starter tariff.
 */
export const TRIAL_TARIFF: UserTariff = {
  ...STARTER_TARIFF,
  name: 'Проба',
  maxReleasesPerMonth: 1,
  canAccessTrackAnalytics: false,
};
