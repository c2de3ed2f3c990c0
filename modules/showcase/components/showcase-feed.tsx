/*
 * Builds the showcase page inside a refreshable scroll view. One useShowcase result is read at the
 * top and passed down, so spacing, refreshing and content work from the same state.
 * ShowcaseContent picks between loading, blocks, an error and an empty note; ShowcaseBlocks then
 * draws the sections that have something in them. Banner actions are resolved against the
 * editorial playlists from that same result.
 */
import { useRef } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';

import { useSectionReturn, useSectionScrollToTop } from '@/modules/home/lib/section-activity';
import { ShowcaseBanners } from '@/modules/showcase/components/showcase-banners';
import { ShowcaseChart } from '@/modules/showcase/components/showcase-chart';
import { ShowcaseEnding } from '@/modules/showcase/components/showcase-ending';
import { ShowcasePlaylists } from '@/modules/showcase/components/showcase-playlists';
import { ShowcaseProfiles } from '@/modules/showcase/components/showcase-profiles';
import { ShowcaseSelection } from '@/modules/showcase/components/showcase-selection';
import { useBannerAction } from '@/modules/showcase/lib/use-banner-action';
import { useShowcase } from '@/modules/showcase/lib/use-showcase';
import { useDelayedFlag } from '@/shared/lib/use-delayed-flag';
import { SPACE } from '@/shared/theme/tokens';
import { ContentSection } from '@/shared/ui/content-section';
import { SparklesIcon } from '@/shared/ui/icons/sparkles-icon';
import { LoadError } from '@/shared/ui/load-error';
import { OVERVIEW_SECTION_GAP, OVERVIEW_SECTION_LOOK } from '@/shared/ui/overview-layout';
import { QuietEmpty } from '@/shared/ui/quiet-empty';
import { ScrollPage } from '@/shared/ui/scroll-page';
import { Spinner } from '@/shared/ui/spinner';

/**
 * A load that ends sooner, say in 200 ms, shows no spinner, which spares a brief flash.
 */
const SPINNER_DELAY_MS = 300;

type Showcase = ReturnType<typeof useShowcase>;

/** The shop window of the service: what its editors recommend. */
export function ShowcaseFeed() {
  const showcase = useShowcase();
  const scroller = useRef<ScrollViewInstance>(null);
  // Coming back to the section uses refreshStale, whereas a pull by the user runs the full
  // refresh.
  useSectionReturn(showcase.refreshStale);
  // The ref is read when the scroll is asked for, so a view that is not mounted is simply skipped.
  useSectionScrollToTop(() => scroller.current?.scrollTo({ y: 0, animated: true }));

  return (
    <ScrollPage
      scroller={scroller}
      // Banners begin right under the header.
      topSpace={showcase.banners.length > 0 ? 0 : SPACE.sm}
      endSpace={SPACE.xl}
      onRefresh={showcase.refresh}
    >
      <ShowcaseContent showcase={showcase} />
    </ScrollPage>
  );
}

/**
 * The order of these checks matters. Loading comes first, then anything that can be drawn, and the
 * error and empty notes come last because each takes the place of the whole content.
 */
function ShowcaseContent({ showcase }: { showcase: Showcase }) {
  const { hasContent, isLoading, isComplete, error } = showcase;
  if (isLoading) return <ShowcaseLoading />;
  // Content wins over an error, so one failed part does not hide the others. With no content and
  // isComplete still false the blocks are drawn too, which keeps the page from being called empty
  // or failed too early.
  if (hasContent || !isComplete) return <ShowcaseBlocks showcase={showcase} />;
  if (error) return <LoadError error={error} fallbackMessage="Не удалось загрузить витрину" />;
  return (
    <View style={styles.empty}>
      <QuietEmpty
        icon={SparklesIcon}
        title="Витрина пока пуста"
        text="Здесь скоро появятся баннеры, популярные артисты и плейлисты"
      />
    </View>
  );
}

/**
 * A component of its own, so the delay is counted from the moment loading appears on the page and
 * starts anew the next time.
 */
const ShowcaseLoading = () => (useDelayedFlag(true, SPINNER_DELAY_MS) ? <Spinner /> : null);

/**
 * An empty list leaves out its section together with the heading, so no gap is spent on it. The
 * ending is drawn even when the lists are empty.
 */
function ShowcaseBlocks({ showcase }: { showcase: Showcase }) {
  const { banners, artists, chart, featured, playlists } = showcase;
  // Only the editorial playlists are given to the action, not the featured ones.
  const runAction = useBannerAction(playlists);

  return (
    <View style={styles.blocks}>
      {banners.length > 0 ? <ShowcaseBanners banners={banners} onAction={runAction} /> : null}
      {artists.length > 0 ? <ShowcaseProfiles artists={artists} /> : null}
      {chart.length > 0 ? <ShowcaseChart tracks={chart} /> : null}
      {featured.length > 0 ? (
        <ContentSection
          {...OVERVIEW_SECTION_LOOK}
          caption="важное, от редакции"
          title="Главная подборка"
        >
          <ShowcaseSelection playlists={featured} />
        </ContentSection>
      ) : null}
      {playlists.length > 0 ? (
        <ContentSection
          {...OVERVIEW_SECTION_LOOK}
          caption="под любой вкус и настроение"
          title="Редакционные плейлисты"
        >
          <ShowcasePlaylists playlists={playlists} />
        </ContentSection>
      ) : null}
      <ShowcaseEnding />
    </View>
  );
}

/**
 * flexGrow lets the empty note take the height that is left on the page.
 */
const styles = StyleSheet.create({
  blocks: { gap: OVERVIEW_SECTION_GAP },
  empty: { flexGrow: 1, paddingTop: SPACE.xxl },
});
