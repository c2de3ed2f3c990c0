/*
 * Lays out a strip of pages, one per playlist, where each page pairs a pressable heading with up
 * to four playable tracks. Playlist summaries come in through props and are drawn straight away,
 * while the track lists are queried separately by id and matched to their pages by position. Until
 * a page's tracks arrive it reserves their height, worked out from the summary's own track count.
 * Pressing the heading or the link at the bottom opens the playlist's screen; pressing a track row
 * starts playback from that track.
 */
import { useRouter } from 'expo-router';
import { Pressable, useWindowDimensions, View } from 'react-native';

import { PlaylistCover } from '@/modules/showcase/components/playlist-cover';
import {
  PLAYLIST_TRACK_ROW_HEIGHT,
  PlaylistTrackRow,
} from '@/modules/showcase/components/playlist-track-row';
import { TrailingLink } from '@/modules/showcase/components/trailing-link';
import { getPlaylistHref } from '@/modules/showcase/lib/playlist-href';
import { usePlaylistPlayback, usePlaylists } from '@/modules/showcase/lib/showcase-queries';
import type { PlaylistTrack } from '@/modules/showcase/lib/showcase-schema';
import type { ShowcasePlaylist } from '@/shared/api/generated/endpoints/showcase/showcase';
import { joinSentences } from '@/shared/lib/join-sentences';
import { pluralizeRu } from '@/shared/lib/plural-ru';
import { makeRowKeys } from '@/shared/lib/row-keys';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FadedStrip } from '@/shared/ui/faded-strip';
import { OVERVIEW_GUTTER, OVERVIEW_PRESSED_OPACITY } from '@/shared/ui/overview-layout';
import { useStripPages } from '@/shared/ui/use-strip-pages';
import { useWholeWords } from '@/shared/ui/whole-words';

/**
 * Caps the rows drawn, the reserved height and the threshold for the link to the whole list, so
 * the three stay in step when it changes.
 */
const SHOWN_TRACKS = 4;

/** The playlists that matter most, each with its first tracks. */
export function ShowcaseSelection({ playlists }: { playlists: readonly ShowcasePlaylist[] }) {
  const styles = useThemedStyles();
  const window = useWindowDimensions();
  const { width: pageWidth, gap, strip } = useStripPages(playlists.length, OVERVIEW_GUTTER);
  // One query per playlist, in the order of the prop, which is why `details[index]` below belongs
  // to the playlist at the same index. Filtering or sorting one list without the other would put
  // tracks under the wrong heading.
  const details = usePlaylists(playlists.map(({ id }) => id));
  // A lone playlist has no neighbour to hint at, so it fills the window less a gutter on both
  // sides: with a gutter of 16, a window of 390 gives 358.
  const width = playlists.length > 1 ? pageWidth : window.width - 2 * OVERVIEW_GUTTER;

  return (
    <FadedStrip {...strip} contentContainerStyle={[styles.strip, { gap }]}>
      {playlists.map((playlist, index) => (
        <SelectionPage
          key={playlist.id}
          playlist={playlist}
          tracks={details[index]?.data?.tracks}
          width={width}
        />
      ))}
    </FadedStrip>
  );
}

type SelectionPageProps = {
  playlist: ShowcasePlaylist;
  /** Absent until they have loaded. */
  tracks?: readonly PlaylistTrack[];
  width: number;
};

function SelectionPage({ playlist, tracks, width }: SelectionPageProps) {
  const styles = useThemedStyles();
  const router = useRouter();
  const play = usePlaylistPlayback();
  const { id, title, description, coverUrl, tracksCount } = playlist;
  // The hook's result carries both text props and a style, so the style is merged again in the
  // `style` array below; passing only the local style after the spread would drop it.
  const wholeTitle = useWholeWords(title, 'contentPostTitle');
  const wholeDescription = useWholeWords(description ?? '', 'contentCardText');
  const open = () => router.push(getPlaylistHref(id));

  // While tracks are undefined this is an empty list: no rows are drawn and `minHeight` alone
  // holds the place.
  const shownTracks = tracks?.slice(0, SHOWN_TRACKS) ?? [];
  // Built from the same sliced list that is rendered, so `keys[index]` and the row's track agree.
  const keys = makeRowKeys(shownTracks, (track) => track.id);
  // The loaded list has the last word on the number; the summary's count stands in until then.
  // With 4 tracks no link is shown, with 5 it is, and its label counts the whole playlist rather
  // than the hidden rest.
  const count = tracks?.length ?? tracksCount;
  // The page is as high before its tracks arrive.
  const minHeight = PLAYLIST_TRACK_ROW_HEIGHT * Math.min(SHOWN_TRACKS, tracksCount);

  return (
    <View style={[styles.page, { width }]}>
      <Pressable
        role="link"
        aria-label={joinSentences([title, description])}
        onPress={open}
        style={({ pressed }) => [styles.head, pressed && styles.pressed]}
      >
        <PlaylistCover
          playlist={playlist}
          coverUrl={coverUrl ?? null}
          size={112}
          radius={RADIUS.md}
        />
        <View style={styles.texts}>
          <AppText {...wholeTitle} numberOfLines={2} style={[wholeTitle.style, styles.title]}>
            {title}
          </AppText>
          {description ? (
            <AppText
              {...wholeDescription}
              numberOfLines={3}
              style={[wholeDescription.style, styles.description]}
            >
              {description}
            </AppText>
          ) : null}
        </View>
      </Pressable>
      <View style={{ minHeight }}>
        {shownTracks.map((track, index) => (
          <PlaylistTrackRow
            key={keys[index]}
            playlist={playlist}
            track={track}
            onPress={() => play(playlist, track.id)}
          />
        ))}
      </View>
      {count > SHOWN_TRACKS ? (
        <TrailingLink
          label={`Все ${pluralizeRu(count, ['трек', 'трека', 'треков'])}`}
          onPress={open}
        />
      ) : null}
    </View>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  strip: { paddingHorizontal: OVERVIEW_GUTTER },
  page: { gap: SPACE.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: SPACE.lg },
  pressed: { opacity: OVERVIEW_PRESSED_OPACITY },
  texts: { flex: 1, gap: SPACE.xs },
  title: { color: palette.contentText },
  description: { color: palette.contentMuted },
}));
