import { create } from 'zustand';

import type { AnalyticsPeriod } from '@/shared/api/generated/endpoints/advanced-analytics/advanced-analytics';
import { readStoredChoice, storeChoice } from '@/shared/lib/stored-choice';

/** How the chart shows its days: one by one, by weeks, or added up. */
export type ChartView = 'daily' | 'weekly' | 'cumulative';

const STORAGE_KEY = 'analytics.chartView';

export const CHART_VIEW_OPTIONS: readonly { value: ChartView; label: string }[] = [
  { value: 'daily', label: 'По дням' },
  { value: 'weekly', label: 'По неделям' },
  { value: 'cumulative', label: 'Накопительно' },
];

type ChartViewState = { view: ChartView; setView: (view: ChartView) => void };

/** One choice for all charts that offer it, remembered on the device. */
export const useChartViewStore = create<ChartViewState>((set) => ({
  view: readStoredChoice(
    STORAGE_KEY,
    CHART_VIEW_OPTIONS.map(({ value }) => value),
    'daily',
  ),
  setView: (view) => {
    set({ view });
    storeChoice(STORAGE_KEY, view);
  },
}));

/** A single week has nothing to show by weeks. */
export const canShowView = (view: ChartView, period: AnalyticsPeriod): boolean =>
  view !== 'weekly' || period !== '7d';
