/*
 * Runs the promo section. Access under the tariff is checked first, and the overview is requested
 * only once it is open. Both tabs are views of that one overview; the chosen release and the row
 * limits are kept above them, so a press on a release card can open the playlists narrowed to that
 * release. Long lists are drawn in portions that grow as the page scrolls.
 */
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewInstance,
  StyleSheet,
  View,
} from 'react-native';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { PlaylistFilters } from '@/modules/promo/components/playlist-filters';
import { PromoIntro } from '@/modules/promo/components/promo-intro';
import { PromoPlaylistRow } from '@/modules/promo/components/promo-playlist-row';
import { PromoReleaseRow } from '@/modules/promo/components/promo-release-row';
import { PromoSummary } from '@/modules/promo/components/promo-summary';
import { usePromoAccess, usePromoOverview } from '@/modules/promo/lib/promo-queries';
import {
  collectPlaylistItems,
  PLATFORM_ORDER,
  type PlaylistPlatform,
} from '@/modules/promo/lib/promo-rules';
import type { PromoOverview } from '@/shared/api/generated/endpoints/promo/promo';
import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { FramedGroup } from '@/shared/ui/framed-group';
import { MegaphoneSolidIcon } from '@/shared/ui/icons/megaphone-solid-icon';
import { MusicPlaylistSolidIcon } from '@/shared/ui/icons/music-playlist-solid-icon';
import { PillAction } from '@/shared/ui/pill-action';
import { QueryView } from '@/shared/ui/query-view';
import { QuietEmpty } from '@/shared/ui/quiet-empty';
import { ScrollPage } from '@/shared/ui/scroll-page';
import { SegmentTab } from '@/shared/ui/segment-tab';

/**
 * Both the first portion and the growth: a list shows up to 20 rows, then 40, then 60.
 */
const ROWS_STEP = 20;
/** More rows are drawn when less than this is left to scroll. */
const ROWS_AHEAD = 800;

export function PromoScreen() {
  return (
    <CabinetScreen title="Промо" isSectionHeader gutter={PAGE_GUTTER}>
      <PromoGate />
    </CabinetScreen>
  );
}

/**
 * PromoContent is mounted only on a positive answer, and since it holds the overview hook, a
 * closed tariff doesn't start that query from here.
 */
function PromoGate() {
  return (
    <QueryView
      query={usePromoAccess()}
      errorMessage="Не удалось загрузить условия тарифа"
      waitingDelay={0}
      errorStyle={styles.gateError}
      // The tariff may have changed since it said no.
      outlivesFailure={(isOpen) => isOpen}
    >
      {(isOpen) => (isOpen ? <PromoContent /> : <PromoClosed />)}
    </QueryView>
  );
}

function PromoClosed() {
  const router = useRouter();
  return (
    <QuietEmpty
      icon={MegaphoneSolidIcon}
      title="На вашем тарифе нет промо"
      text="Здесь команда Dorudiа подаёт ваши релизы на питчинг и показывает, в какие плейлисты попали треки."
    >
      <PillAction
        tone="accent"
        label="Посмотреть тарифы"
        isInline
        onPress={() => router.push('/shop')}
      />
    </QuietEmpty>
  );
}

export function PromoContent() {
  // Read here and not only inside QueryView, because the summary and the scroll handler need the
  // data too. The tab bar stands outside QueryView and so stays in place while the overview loads
  // or fails.
  const query = usePromoOverview();
  const overview = query.data;
  const scroller = useRef<ScrollViewInstance>(null);
  const [tab, setTab] = useState<'pitching' | 'playlists'>('pitching');
  // Null means all releases. Set from a release card, cleared by the chip or by going back to the
  // pitching tab.
  const [releaseId, setReleaseId] = useState<string | null>(null);
  // Each tab has its own limit, so scrolling one list doesn't lengthen the other. Limits only
  // grow: neither a refresh nor a filter sets them back.
  const [rowLimits, setRowLimits] = useState({ pitching: ROWS_STEP, playlists: ROWS_STEP });

  // Works from the distance left below the visible part. With content 3000 high, an offset of 1500
  // and a window of 800, 700 is left; that is under 800, so a limit of 20 becomes 40.
  const growRows = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentSize, contentOffset, layoutMeasurement } = nativeEvent;
    const ahead = contentSize.height - contentOffset.y - layoutMeasurement.height;
    const releases = overview?.releases ?? [];
    // For playlists this counts the entries of all releases, without the filters of the tab. The
    // limit may therefore pass the end of a filtered list, which slice allows.
    const rows = tab === 'pitching' ? releases : releases.flatMap(({ playlists }) => playlists);
    // The first condition ends the growth: with 45 rows the limit goes 20, 40, 60 and stays there.
    // Without it each scroll near the bottom would set state and render again for nothing.
    if (rowLimits[tab] < rows.length && ahead < ROWS_AHEAD) {
      // The next limit is computed from the rendered value, so several scroll events before the
      // next render ask for the same step and don't add up.
      setRowLimits({ ...rowLimits, [tab]: rowLimits[tab] + ROWS_STEP });
    }
  };

  const renderTab = (loaded: PromoOverview) =>
    tab === 'pitching' ? (
      <PitchingTab
        overview={loaded}
        rowLimit={rowLimits.pitching}
        onShowPlaylists={(id) => {
          // React applies this and the tab change in one render, so the playlists tab appears with
          // the release already chosen and doesn't flash the full list.
          setReleaseId(id);
          setTab('playlists');
          // The release may stand far down, its playlists begin at the top.
          scroller.current?.scrollTo({ y: 0, animated: false });
        }}
      />
    ) : (
      <PlaylistsTab
        overview={loaded}
        releaseId={releaseId}
        rowLimit={rowLimits.playlists}
        onReleaseReset={() => setReleaseId(null)}
      />
    );

  return (
    <ScrollPage
      scroller={scroller}
      onScroll={growRows}
      scrollEventThrottle={16}
      onRefresh={query.refetch}
      gutter={PAGE_GUTTER}
      gap={SPACE.xl}
    >
      {overview && <PromoSummary overview={overview} />}
      <View role="tablist" style={styles.tabs}>
        <SegmentTab
          label="Питчинг"
          isSelected={tab === 'pitching'}
          onPress={() => {
            // The release is dropped along with the switch, so a later press on the playlists tab
            // starts from all releases.
            setTab('pitching');
            setReleaseId(null);
          }}
        />
        <SegmentTab
          label="Плейлисты"
          isSelected={tab === 'playlists'}
          onPress={() => setTab('playlists')}
        />
      </View>
      <QueryView
        query={query}
        errorMessage="Не удалось загрузить промо"
        errorStyle={styles.error}
        waitingDelay={0}
      >
        {renderTab}
      </QueryView>
    </ScrollPage>
  );
}

type PitchingTabProps = {
  overview: PromoOverview;
  rowLimit: number;
  /**
   * Gets the id of the release whose playlist chip was pressed.
   */
  onShowPlaylists: (releaseId: string) => void;
};

export function PitchingTab({
  overview: { releases },
  rowLimit,
  onShowPlaylists,
}: PitchingTabProps) {
  const router = useRouter();

  // Checked before the intro, which explains how to send a release and would be of no use with
  // nothing to send.
  if (releases.length === 0) {
    return (
      <QuietEmpty
        icon={MegaphoneSolidIcon}
        title="Нет одобренных релизов"
        text="Когда модерация одобрит релиз, его можно будет отправить на питчинг."
      >
        <PillAction
          tone="accent"
          label="Создать релиз"
          isInline
          onPress={() => router.push('/release-editor/new')}
        />
      </QuietEmpty>
    );
  }
  // Cards keep the order of the overview and are cut to rowLimit before mapping, so rows beyond
  // the limit cost nothing: 45 releases at a limit of 40 build 40 cards.
  return (
    <View style={styles.column}>
      <PromoIntro text="Расскажите о ключевом треке и о себе — команда Dorudiа подаст релиз на питчинг. Каждый релиз можно отправить один раз." />
      {releases.slice(0, rowLimit).map((release, index) => (
        <PromoReleaseRow
          // The server may list a release twice.
          key={`${release.id}-${index}`}
          release={release}
          onPitch={() =>
            // Unlike a push, this opens one form for two presses.
            router.navigate({
              pathname: '/promo/pitch/[releaseId]',
              params: { releaseId: release.id },
            })
          }
          onShowPlaylists={() => onShowPlaylists(release.id)}
        />
      ))}
    </View>
  );
}

type PlaylistsTabProps = {
  overview: PromoOverview;
  /** Null: the playlists of all releases. */
  releaseId: string | null;
  rowLimit: number;
  onReleaseReset: () => void;
};

export function PlaylistsTab({
  overview: { releases },
  releaseId,
  rowLimit,
  onReleaseReset,
}: PlaylistsTabProps) {
  // Belongs to this tab and is lost when the other tab replaces it, so each visit starts from
  // 'all'.
  const [chosenPlatform, setChosenPlatform] = useState<PlaylistPlatform | 'all'>('all');
  // An id that is no longer in the overview, say after a refresh, finds nothing; the tab then
  // shows all releases and the chip is gone.
  const release = releases.find(({ id }) => id === releaseId);
  const items = collectPlaylistItems(release ? [release] : releases);
  // Taken from the items before the platform filter, otherwise choosing one platform would remove
  // the tabs of the others. Filtering PLATFORM_ORDER, and not collecting from the items, keeps the
  // tabs in a fixed order.
  const platforms = PLATFORM_ORDER.filter((key) => items.some((item) => item.platform === key));
  // A choice the current items don't have counts as 'all' without being erased. If a platform was
  // chosen among all releases and the narrowed list lacks it, everything is shown; once the
  // release is cleared, the old choice applies again.
  const platform = platforms.find((key) => key === chosenPlatform) ?? 'all';
  const shownItems = items.filter((item) => platform === 'all' || item.platform === platform);

  // The empty notice depends on the filtered list, before the row limit. In the row keys the index
  // tells apart entries whose platform, name and track are the same.
  return (
    <View style={styles.column}>
      <PromoIntro text="Плейлисты Яндекс Музыки, VK Музыки, Звука, Spotify, МТС Музыки и витрины Dorudiа, в которые попали ваши треки." />
      <PlaylistFilters
        release={release}
        platforms={platforms}
        platform={platform}
        onReleaseReset={onReleaseReset}
        onChoosePlatform={setChosenPlatform}
      />
      {shownItems.length > 0 ? (
        <FramedGroup>
          {shownItems.slice(0, rowLimit).map((item, index) => (
            <PromoPlaylistRow
              key={`${item.platform}-${item.name}-${item.trackId}-${index}`}
              item={item}
            />
          ))}
        </FramedGroup>
      ) : (
        <QuietEmpty
          icon={MusicPlaylistSolidIcon}
          title="Треков в плейлистах нет"
          text="Как только трек попадёт в плейлист площадки или витрины Dorudiа, он появится здесь."
        />
      )}
    </View>
  );
}

/**
 * The access check stands outside ScrollPage, so its error brings a gutter of its own.
 */
const styles = StyleSheet.create({
  gateError: { paddingHorizontal: PAGE_GUTTER },
  // The page has the gutter already.
  error: { paddingHorizontal: 0 },
  tabs: { flexDirection: 'row', gap: SPACE.xs },
  column: { gap: SPACE.lg },
});
