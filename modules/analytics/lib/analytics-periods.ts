/*
 * Keeps the periods of the analytics in one list, with their labels and notes, and finds the note
 * of a period in it.
 */
import type { AnalyticsPeriod } from '@/shared/api/generated/endpoints/advanced-analytics/advanced-analytics';

export type AnalyticsPeriodOption = {
  value: AnalyticsPeriod;
  label: string;
  /** Written by hand over the figures of the period. */
  note: string;
};

export const ANALYTICS_PERIODS: readonly AnalyticsPeriodOption[] = [
  { value: '7d', label: '7 дней', note: 'итоги за 7 дней' },
  { value: '30d', label: '30 дней', note: 'итоги за 30 дней' },
  { value: '90d', label: '90 дней', note: 'итоги за 90 дней' },
  { value: '1y', label: 'Год', note: 'итоги за год' },
  { value: 'all', label: 'Всё время', note: 'итоги за всё время' },
];

export const DEFAULT_ANALYTICS_PERIOD: AnalyticsPeriod = '30d';

/**
 * Takes any string, so a value outside the list gets the general note instead of failing.
 */
export const getPeriodNote = (period: string): string =>
  ANALYTICS_PERIODS.find(({ value }) => value === period)?.note ?? 'итоги за период';
