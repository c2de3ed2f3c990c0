/*
 * Lays the home sections in panes under one floating header. The header marks `selected`, which
 * moves at once, while the panes follow `visible`, which may come a little later. The header
 * reports its height, and the sections receive it through a context as the space to leave at their
 * top. The blur target wraps the panes but not the header, so the header can blur what passes
 * beneath it.
 */
import { BlurTargetView } from 'expo-blur';
import { type ReactElement, startTransition, useEffect, useRef, useState } from 'react';
import { StyleSheet, type ViewInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CommunityFeed } from '@/modules/community/components/community-feed';
import { EcosystemFeed } from '@/modules/feed/components/ecosystem-feed';
import { OverviewHeader } from '@/modules/home/components/overview-header';
import { Pane } from '@/modules/home/components/pane';
import type { HomeSection } from '@/modules/home/lib/overview-section-tabs';
import { useHomeSections } from '@/modules/home/lib/use-home-sections';
import { NewsFeed } from '@/modules/news/components/news-feed';
import { OverviewFeed } from '@/modules/overview/components/overview-feed';
import { ShowcaseFeed } from '@/modules/showcase/components/showcase-feed';
import { SPACE } from '@/shared/theme/tokens';
import { BlurTargetProvider } from '@/shared/ui/blur-target';
import { ContentBackground } from '@/shared/ui/content-background';
import { HeaderInsetContext } from '@/shared/ui/header-inset';

/** Until it has been measured, below the system's own bar. */
const HEADER_HEIGHT = 114;

/** What everybody sees first: five sections under one header. */
export function HomeScreen() {
  const { top } = useSafeAreaInsets();
  const { selected, visible, mounted, open } = useHomeSections();
  // An estimate, so that the first frame has an inset: a `top` of 47 gives 161. It is computed
  // once, and the measured height then replaces it.
  const [headerHeight, setHeaderHeight] = useState(top + HEADER_HEIGHT);
  // Shared by the view that is blurred and the header that blurs it.
  const target = useRef<ViewInstance>(null);
  // The header is there at once; what a section is made of would hold it up.
  const [hasContent, setHasContent] = useState(false);
  // The effect runs after the first commit, which therefore holds the header and no sections. As a
  // transition, their first render can give way to more urgent updates, such as a press on a tab.
  useEffect(() => startTransition(() => setHasContent(true)), []);

  return (
    <BlurTargetProvider target={target}>
      <BlurTargetView ref={target} style={styles.fill}>
        <ContentBackground />
        <HeaderInsetContext value={headerHeight + SPACE.sm}>
          {hasContent
            ? mounted.map((section) => (
                <Pane key={section} isShown={section === visible}>
                  <SectionContent section={section} onOpenSection={open} />
                </Pane>
              ))
            : null}
        </HeaderInsetContext>
      </BlurTargetView>
      <OverviewHeader
        blurTarget={target}
        section={selected}
        onSelect={open}
        onHeightChange={setHeaderHeight}
      />
    </BlurTargetProvider>
  );
}

type SectionContentProps = {
  section: HomeSection;
  /**
   * The same `open` that the tabs use, so a section that leads to another one moves the tab as
   * well.
   */
  onOpenSection: (section: HomeSection) => void;
};

/**
 * There is no default case: with this return type, a new `HomeSection` that isn't handled here
 * fails the type check instead of leaving an empty pane.
 */
function SectionContent({ section, onOpenSection }: SectionContentProps): ReactElement {
  switch (section) {
    case 'ecosystem':
      return <EcosystemFeed />;
    case 'community':
      return <CommunityFeed />;
    case 'news':
      return <NewsFeed />;
    case 'overview':
      return <OverviewFeed onOpenCommunity={() => onOpenSection('community')} />;
    case 'showcase':
      return <ShowcaseFeed />;
  }
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
