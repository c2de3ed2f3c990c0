import { useDeferredValue, useRef, useState } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';

import { PostCommentsSheet } from '@/modules/comments/components/post-comments-sheet';
import { useSectionReturn, useSectionScrollToTop } from '@/modules/home/lib/section-activity';
import { BonusTasksCard } from '@/modules/overview/components/bonus-tasks-card';
import { EcosystemCards } from '@/modules/overview/components/ecosystem-cards';
import { LeadersBoard } from '@/modules/overview/components/leaders-board';
import { MusicChart } from '@/modules/overview/components/music-chart';
import { ENDING_GAP, OverviewEnding } from '@/modules/overview/components/overview-ending';
import { StoryRings } from '@/modules/overview/components/story-rings';
import { TrendingPosts } from '@/modules/overview/components/trending-posts';
import { useOverview } from '@/modules/overview/lib/use-overview';
import type { Post } from '@/modules/posts/lib/post';
import { useDelayedFlag } from '@/shared/lib/use-delayed-flag';
import { SPACE } from '@/shared/theme/tokens';
import { ContentSection } from '@/shared/ui/content-section';
import { SparklesIcon } from '@/shared/ui/icons/sparkles-icon';
import { LoadError } from '@/shared/ui/load-error';
import {
  OVERVIEW_GUTTER,
  OVERVIEW_SECTION_GAP,
  OVERVIEW_SECTION_LOOK,
} from '@/shared/ui/overview-layout';
import { QuietEmpty } from '@/shared/ui/quiet-empty';
import { RowBoundary } from '@/shared/ui/row-boundary';
import { ScrollPage } from '@/shared/ui/scroll-page';
import { Spinner } from '@/shared/ui/spinner';

/**
 * An answer that comes sooner than this shows no spinner, which would otherwise only flash.
 */
const SPINNER_DELAY_MS = 300;

/**
 * Derived from the hook, so a field added there reaches the parts below without a second
 * declaration.
 */
type Overview = ReturnType<typeof useOverview>;

/** A little of everything that the service has to show today. */
export function OverviewFeed({ onOpenCommunity }: { onOpenCommunity: () => void }) {
  // Called once here and passed down. A second call further down would keep its own record of the
  // retried error and set up its own timer for the tasks.
  const overview = useOverview();
  const { stories, hasContent, refresh, refreshStale } = overview;
  // The post whose comments are open, or null when the sheet is closed. It holds the post itself
  // and not an id, so the sheet can stay open even if a refresh drops that post from its block.
  const [commented, setCommented] = useState<Post | null>(null);
  const scroller = useRef<ScrollViewInstance>(null);
  // Coming back to the section uses the mild refresh, which loads only what is stale, while a pull
  // on the page uses refresh and loads everything again.
  useSectionReturn(refreshStale);
  // The ref is read at the time of the call, and the optional chaining makes this a no-op while no
  // scroll view is mounted.
  useSectionScrollToTop(() => scroller.current?.scrollTo({ y: 0, animated: true }));

  return (
    <>
      <ScrollPage
        scroller={scroller}
        gap={SPACE.xxl}
        topSpace={hasContent ? SPACE.sm : 0}
        endSpace={SPACE.xl}
        onRefresh={refresh}
      >
        {stories.length > 0 ? (
          <RowBoundary row={stories}>
            <StoryRings stories={stories} />
          </RowBoundary>
        ) : null}
        {hasContent ? (
          <Blocks
            overview={overview}
            onOpenCommunity={onOpenCommunity}
            onOpenComments={setCommented}
          />
        ) : (
          <NothingToShow overview={overview} />
        )}
      </ScrollPage>
      {commented ? (
        <PostCommentsSheet feedPost={commented} onClose={() => setCommented(null)} />
      ) : null}
    </>
  );
}

type BlocksProps = {
  overview: Overview;
  onOpenCommunity: () => void;
  onOpenComments: (post: Post) => void;
};

/**
 * Draws the blocks in two passes. The deferred value is false on the first render, so only the
 * trending posts are drawn, and React then renders again in the background with true and adds the
 * rest. The ending belongs to the second pass, so it never stands directly under the first block
 * while the others are still missing. The passes run anew whenever this component mounts again, as
 * when content goes away and returns.
 */
function Blocks({ overview, onOpenCommunity, onOpenComments }: BlocksProps) {
  const { trending, leadPostId, leaders, tasks, tasksLoadedAt, chart, ownPosts } = overview;
  // The first blocks don't wait for those further down.
  const areLaterShown = useDeferredValue(true, false);

  return (
    <View style={styles.blocks}>
      {trending.length > 0 ? (
        <ContentSection
          {...OVERVIEW_SECTION_LOOK}
          caption="горячее, от юзеров"
          title="Трендовые посты"
        >
          <TrendingPosts posts={trending} leadPostId={leadPostId} onOpenComments={onOpenComments} />
        </ContentSection>
      ) : null}
      {areLaterShown ? (
        <>
          {leaders.length > 0 ? (
            <ContentSection
              {...OVERVIEW_SECTION_LOOK}
              caption="самые активные"
              title="Лидеры комьюнити"
            >
              <LeadersBoard leaders={leaders} />
            </ContentSection>
          ) : null}
          {overview.hasOpenTask ? (
            <ContentSection {...OVERVIEW_SECTION_LOOK} caption="каждые сутки" title="Задания">
              <BonusTasksCard tasks={tasks} loadedAt={tasksLoadedAt} />
            </ContentSection>
          ) : null}
          {chart.length > 0 ? (
            <ContentSection
              {...OVERVIEW_SECTION_LOOK}
              caption="наша гордость!"
              title="Музыкальный чарт"
            >
              <MusicChart tracks={chart} gutter={OVERVIEW_GUTTER} />
            </ContentSection>
          ) : null}
          <View style={styles.end}>
            {ownPosts.length > 0 ? (
              <ContentSection
                {...OVERVIEW_SECTION_LOOK}
                caption="контент экосистемы"
                title="Наши посты"
              >
                <EcosystemCards posts={ownPosts} onOpenComments={onOpenComments} />
              </ContentSection>
            ) : null}
            <OverviewEnding
              onOpenCommunity={overview.isCommunityOffered ? onOpenCommunity : undefined}
            />
          </View>
        </>
      ) : null}
    </View>
  );
}

/**
 * Stands in for the blocks while all of them are empty, stories included. The order of the checks
 * matters: an error comes first because during a retry useOverview reports both the old error and
 * a pending state, and the message should stay up meanwhile. The welcome text comes last, so it
 * appears only when every query has answered and none had anything to show.
 */
function NothingToShow({ overview }: { overview: Overview }) {
  const { isLoading, isPending, error, refresh } = overview;
  // Called before the early returns, since hooks must run in the same order on each render. It
  // follows isLoading and not isPending: once one query has succeeded with nothing to show, the
  // wait for the others goes on without asking for a spinner.
  const isSlow = useDelayedFlag(isLoading, SPINNER_DELAY_MS);

  if (error) {
    return <LoadError error={error} fallbackMessage="Ошибка загрузки обзора" onRetry={refresh} />;
  }
  if (isPending) return isSlow ? <Spinner /> : null;
  return (
    <QuietEmpty
      icon={SparklesIcon}
      title="Добро пожаловать в Dorudi"
      text="Здесь скоро появится обзор всего самого интересного"
    />
  );
}

/**
 * The end group has its own gap, so the last posts and the ending are spaced like the parts inside
 * the ending and not like two sections.
 */
const styles = StyleSheet.create({
  blocks: { gap: OVERVIEW_SECTION_GAP },
  end: { gap: ENDING_GAP },
});
