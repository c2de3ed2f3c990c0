/*
 * Draws the streaming analytics page: once the access flags have loaded, it shows either the
 * overview of all streams or the report of one platform. The period and the chosen platform are
 * state of a single component and go down as props, so the filters and the page beneath them
 * agree. Which platform is drawn is worked out on each render from the choice and the loaded list,
 * and a choice the list lacks gives the overview. Both sections run their own queries, and their
 * retry is the same refresh that the scrolling page uses.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  FILTER_ROWS_GAP,
  PeriodTabs,
  PlatformTabs,
} from '@/modules/analytics/components/analytics-filters';
import { PlatformAnalytics } from '@/modules/analytics/components/platform-analytics';
import { StreamsOverview } from '@/modules/analytics/components/streams-overview';
import { DEFAULT_ANALYTICS_PERIOD } from '@/modules/analytics/lib/analytics-periods';
import {
  refreshAnalytics,
  useAnalyticsAccess,
  useListeningSources,
  usePlatformReport,
  usePrefetchedStreams,
  useReportedPlatforms,
  useStreams,
} from '@/modules/analytics/lib/analytics-queries';
import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import type { AnalyticsPeriod } from '@/shared/api/generated/endpoints/advanced-analytics/advanced-analytics';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';
import { ContentReveal } from '@/shared/ui/content-reveal';
import { QueryView } from '@/shared/ui/query-view';
import { ScrollPage } from '@/shared/ui/scroll-page';

export const AnalyticsScreen = () => (
  <CabinetScreen title="Аналитика стриминга" isRoot>
    <AnalyticsBody />
  </CabinetScreen>
);

function AnalyticsBody() {
  // Stands outside the `QueryView` below, so it runs while the access flags are still loading. It
  // has to name the period that the content starts with, or its result would be of no use to the
  // first view.
  usePrefetchedStreams(DEFAULT_ANALYTICS_PERIOD);
  const access = useAnalyticsAccess();
  return (
    <QueryView query={access} errorMessage="Не удалось загрузить условия тарифа">
      {(flags) => <AnalyticsContent {...flags} />}
    </QueryView>
  );
}

type Access = { isFullAccess: boolean; isTrackAccess: boolean };

function AnalyticsContent({ isFullAccess, isTrackAccess }: Access) {
  const [period, setPeriod] = useState(DEFAULT_ANALYTICS_PERIOD);
  const [chosenCode, setChosenCode] = useState<string | null>(null);
  const { data, isPlaceholderData } = useReportedPlatforms(period, isFullAccess);

  // Three cases: undefined while no list has come, which still draws the tabs; an empty list,
  // which hides them; and a filled one. Without full access the list is empty at once.
  const platforms = isFullAccess ? data : [];
  // Null when nothing is chosen, when the list is still missing or when it lacks the chosen code.
  // The statement below then clears the choice during the render, which React allows for a
  // component's own state; it can't loop, since both values are null afterwards.
  const platformCode = platforms?.find(({ code }) => code === chosenCode)?.code ?? null;
  // Only the list of this very period can tell that the platform has no report in it.
  if (chosenCode !== platformCode && data && !isPlaceholderData) setChosenCode(null);

  return (
    <>
      <View style={styles.filters}>
        {platforms?.length !== 0 ? (
          <PlatformTabs
            platforms={platforms}
            selectedCode={platformCode}
            onSelect={setChosenCode}
          />
        ) : null}
        <PeriodTabs period={period} onSelect={setPeriod} />
      </View>
      <ScrollPage
        // Another platform begins at the top of its page.
        key={platformCode}
        onRefresh={refreshAnalytics}
        gutter={CONTENT_GUTTER}
        endSpace={SPACE.xxxl}
      >
        {platformCode === null ? (
          <OverviewSection
            period={period}
            isFullAccess={isFullAccess}
            isTrackAccess={isTrackAccess}
          />
        ) : (
          <PlatformSection code={platformCode} period={period} />
        )}
      </ScrollPage>
    </>
  );
}

function OverviewSection({ period, ...access }: Access & { period: AnalyticsPeriod }) {
  const streams = useStreams(period);
  // Doesn't hold the section back: only `streams` goes to the `QueryView`, and until the sources
  // arrive `sourceGroups` is simply undefined.
  const sources = useListeningSources(period, access.isFullAccess);
  return (
    <QueryView
      query={streams}
      errorMessage="Ошибка при загрузке аналитики стриминга"
      errorStyle={styles.error}
      onRetry={refreshAnalytics}
    >
      {(analytics) => (
        <ContentReveal>
          <StreamsOverview
            {...access}
            analytics={analytics}
            period={period}
            sourceGroups={sources.data}
          />
        </ContentReveal>
      )}
    </QueryView>
  );
}

function PlatformSection({ code, period }: { code: string; period: AnalyticsPeriod }) {
  const report = usePlatformReport(code, period);
  return (
    <QueryView
      query={report}
      errorMessage="Не удалось загрузить аналитику площадки"
      errorStyle={styles.error}
      onRetry={refreshAnalytics}
    >
      {(analytics) => (
        <ContentReveal>
          <PlatformAnalytics analytics={analytics} period={period} />
        </ContentReveal>
      )}
    </QueryView>
  );
}

/**
 * `error` has no side padding because the `ScrollPage` around it is already given the gutter.
 */
const styles = StyleSheet.create({
  filters: { gap: FILTER_ROWS_GAP, paddingBottom: SPACE.md },
  error: { paddingHorizontal: 0 },
});
