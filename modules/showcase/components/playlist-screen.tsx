/*
 * Loads a playlist by the id in the address and shows its header and tracks over a backdrop made
 * from its cover. The screen owns the query and a shared scroll value; QueryView decides when the
 * loaded playlist can be drawn. The list inside then writes its scroll offset into that value, and
 * the backdrop reads it from there. Pressing a row plays the playlist from that track, while the
 * header's button plays it without naming one.
 */
import type { FlashListRef } from '@shopify/flash-list';
import type { UseQueryResult } from '@tanstack/react-query';
import { type RefObject } from 'react';
import { StyleSheet } from 'react-native';
import {
  type SharedValue,
  useAnimatedRef,
  useScrollOffset,
  useSharedValue,
} from 'react-native-reanimated';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { PlaylistHeader } from '@/modules/showcase/components/playlist-header';
import { PlaylistTrackRow } from '@/modules/showcase/components/playlist-track-row';
import {
  getPlaylistQueryOptions,
  usePlaylist,
  usePlaylistPlayback,
} from '@/modules/showcase/lib/showcase-queries';
import type {
  PlaylistTrack,
  ShowcasePlaylistDetails,
} from '@/modules/showcase/lib/showcase-schema';
import { toPagedList } from '@/shared/api/whole-list';
import { useAddressParams } from '@/shared/navigation/use-address-params';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { ContentReveal } from '@/shared/ui/content-reveal';
import { OVERVIEW_GUTTER } from '@/shared/ui/overview-layout';
import { PagedList } from '@/shared/ui/paged-list';
import { PlaylistBloom } from '@/shared/ui/playlist-bloom';
import { QueryView } from '@/shared/ui/query-view';

/**
 * The heading and backdrop are drawn whatever state the query is in, and only the content below
 * them waits for data.
 */
export function PlaylistScreen() {
  const { playlistId = '' } = useAddressParams<{ playlistId: string }>();
  const query = usePlaylist(playlistId);
  // It is created here, above both users, because the backdrop and the list sit in separate
  // branches of the tree and the backdrop is there before the list is.
  const scrollY = useSharedValue(0);

  return (
    <CabinetScreen
      title="Плейлист"
      isSectionHeader
      gutter={OVERVIEW_GUTTER}
      backdrop={<PlaylistBloom coverUrl={query.data?.coverUrl ?? null} scrollY={scrollY} />}
    >
      <QueryView
        query={query}
        errorMessage="Не удалось загрузить плейлист"
        waiting={
          <AppText tone="tertiary" style={styles.waiting}>
            Загружаем плейлист…
          </AppText>
        }
      >
        {(playlist) => (
          <ContentReveal>
            <PlaylistDetails query={query} playlist={playlist} scrollY={scrollY} />
          </ContentReveal>
        )}
      </QueryView>
    </CabinetScreen>
  );
}

type PlaylistDetailsProps = {
  query: UseQueryResult<ShowcasePlaylistDetails>;
  playlist: ShowcasePlaylistDetails;
  scrollY: SharedValue<number>;
};

/**
 * This is a component of its own so that the scroll hooks run together with the list they observe,
 * which is mounted only once a playlist has loaded.
 */
function PlaylistDetails({ query, playlist, scrollY }: PlaylistDetailsProps) {
  const play = usePlaylistPlayback();
  // The same ref goes to the list as its scroller and to useScrollOffset. If the two parted,
  // scrollY would stop following the list.
  const scroller = useAnimatedRef();
  // Passing scrollY makes the hook write into the screen's value instead of creating its own.
  useScrollOffset(scroller, scrollY);

  // The rows come from a playlist that is already loaded, so there is nothing to show for waiting.
  // For a playlist with no tracks the empty slot adds nothing either. The query key is built from
  // the loaded playlist's id and given to the list along with the query.
  return (
    <PagedList
      list={toPagedList(query, getPlaylistQueryOptions(playlist.id).queryKey)}
      rows={playlist.tracks}
      getKey={({ id }) => id}
      renderRow={(track) => (
        <PlaylistTrackRow
          playlist={playlist}
          track={track}
          onPress={() => play(playlist, track.id)}
        />
      )}
      header={<PlaylistHeader playlist={playlist} />}
      waiting={null}
      empty={null}
      errorMessage="Не удалось загрузить плейлист"
      gutter={OVERVIEW_GUTTER}
      endSpace={SPACE.xl}
      scroller={scroller as unknown as RefObject<FlashListRef<PlaylistTrack> | null>}
    />
  );
}

const styles = StyleSheet.create({
  waiting: { paddingTop: SPACE.lg, paddingHorizontal: OVERVIEW_GUTTER },
});
