/*
 * Lays out the page of a loaded release: cover, actions and status on top, then tracks, then
 * detail cards. Readiness is worked out once here and shared by the actions and the status panel,
 * so the two agree. The actions set which dialog is open, and it is drawn next to the scrolling
 * page. The scroll offset is passed out through a shared value that the caller owns.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue, useAnimatedScrollHandler } from 'react-native-reanimated';

import { ReleaseAboutCard } from '@/modules/releases/components/release-about-card';
import { ReleaseActions } from '@/modules/releases/components/release-actions';
import { ReleaseDeliveriesCard } from '@/modules/releases/components/release-deliveries-card';
import { ReleaseDialogView } from '@/modules/releases/components/release-dialog-view';
import { ReleaseHero } from '@/modules/releases/components/release-hero';
import { ReleaseHistoryCard } from '@/modules/releases/components/release-history-card';
import { ReleaseLinkCard } from '@/modules/releases/components/release-link-card';
import { ReleaseLinksCard } from '@/modules/releases/components/release-links-card';
import { ReleaseStatusPanel } from '@/modules/releases/components/release-status-panel';
import { ReleaseTracks } from '@/modules/releases/components/release-tracks';
import type { ReleaseDialogKind } from '@/modules/releases/lib/release-dialog-kind';
import { getReleaseTitle } from '@/modules/releases/lib/release-format';
import { useReleaseReadiness } from '@/modules/releases/lib/release-readiness';
import { canSubmitRelease } from '@/modules/releases/lib/release-rules';
import { getReleaseStatusView } from '@/modules/releases/lib/release-status-view';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';
import { SPACE } from '@/shared/theme/tokens';
import { OVERVIEW_GUTTER } from '@/shared/ui/overview-layout';
import { ScrollPage } from '@/shared/ui/scroll-page';

type ReleaseContentProps = {
  release: Release;
  /**
   * Written here on scroll and not read; the caller decides what follows it.
   */
  scrollY: SharedValue<number>;
  /**
   * The unknown result lets a function that returns a promise be passed as it is.
   */
  onRefresh: () => unknown;
};

export function ReleaseContent({ release, scrollY, onRefresh }: ReleaseContentProps) {
  // The hook is called for a release that cannot be submitted too, since hooks may not be
  // conditional; the second argument tells it which case it is.
  const readiness = useReleaseReadiness(release.id, canSubmitRelease(release));
  // Null means no dialog. A single kind, not a flag for each, keeps two dialogs from being open at
  // once.
  const [dialog, setDialog] = useState<ReleaseDialogKind | null>(null);
  // Reanimated runs this handler on the UI thread, so following the scroll causes no React render.
  const followScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    scrollY.set(contentOffset.y);
  });

  // The dialog is a sibling of the page, so it does not scroll with it, and it is mounted anew at
  // each opening. A draft gets no link card. For other statuses an empty UPC becomes null through
  // ||, where ?? would let the empty string pass.
  return (
    <>
      <ScrollPage
        onScroll={followScroll}
        onRefresh={onRefresh}
        gutter={OVERVIEW_GUTTER}
        gap={SPACE.xxxl}
        endSpace={SPACE.xxxl}
      >
        <View style={styles.head}>
          <ReleaseHero
            release={release}
            actions={
              <ReleaseActions release={release} readiness={readiness} onOpenDialog={setDialog} />
            }
          />
          <ReleaseStatusPanel view={getReleaseStatusView(release, readiness)} />
        </View>
        <ReleaseTracks
          releaseId={release.id}
          releaseTitle={getReleaseTitle(release)}
          tracks={release.tracks}
        />
        <View style={styles.details}>
          <ReleaseAboutCard release={release} />
          <ReleaseHistoryCard release={release} />
          <ReleaseLinksCard links={release.platformLinks} />
          {release.status !== 'draft' && (
            <ReleaseLinkCard release={{ id: release.id, upc: release.upc || null }} />
          )}
          <ReleaseDeliveriesCard deliveries={release.platformDeliveries} />
        </View>
      </ScrollPage>
      {dialog && (
        <ReleaseDialogView dialog={dialog} release={release} onClose={() => setDialog(null)} />
      )}
    </>
  );
}

/**
 * The head and the details have gaps of their own, tighter than the one the page puts between its
 * sections.
 */
const styles = StyleSheet.create({
  head: { gap: SPACE.xxl },
  details: { gap: SPACE.xl },
});
