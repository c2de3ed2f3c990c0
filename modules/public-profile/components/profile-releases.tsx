/*
 * Draws a member's releases in two shapes: a numbered vertical list of pinned ones, and a
 * horizontal shelf that asks for more as it is scrolled. Rows and tiles take their texts, year,
 * player mark and press handler from one hook, so a release reads and plays alike in both. A press
 * goes out to the player and sets nothing here; what is current comes back through the player's
 * store as the mark. Paging belongs to the caller: the shelf reports that its end is near and
 * draws its footer from the flags it is given.
 */
import { ActivityIndicator, FlatList, Pressable, StyleSheet, View } from 'react-native';

import { PlaybackShade } from '@/modules/player/components/playback-shade';
import { playPublicRelease } from '@/modules/player/lib/player-controller';
import { tellPlayer } from '@/modules/player/lib/tell-player';
import { selectReleasePlayback, usePlayerStore } from '@/modules/player/lib/use-player-store';
import type { ProfileRelease } from '@/shared/api/generated/endpoints/public-profile/public-profile';
import { getCalendarYear } from '@/shared/lib/calendar-year';
import { makeRowKeys } from '@/shared/lib/row-keys';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { PAGE_GUTTER, RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { OVERVIEW_PRESSED_OPACITY } from '@/shared/ui/overview-layout';
import { ReleaseCover } from '@/shared/ui/release-cover';

/**
 * Both presets are spread into `PlayableCover`, so their keys have to match its props.
 */
const ROW_COVER = { size: 48, radius: RADIUS.xs, iconSize: 16 };
/**
 * The size also sets the width of a tile and the room of the shelf's footer in `layout`, so they
 * change together with the cover.
 */
const TILE_COVER = { size: 148, radius: RADIUS.md, iconSize: 22 };

type ReleaseItemProps = {
  release: ProfileRelease;
  /** Stands in for an artist that isn't named. */
  profileName: string;
};

/** A release as the player sees it at the moment. */
function useReleasePlayback({ release, profileName }: ReleaseItemProps) {
  // Any truthy mark colours the title as current, while only 'playing' turns the spoken label from
  // listening to pausing.
  const mark = usePlayerStore(selectReleasePlayback(release.id));
  // With `||` a title of nothing but blanks, which trims to an empty string, falls back too; `??`
  // would let it through. The artist below follows the same rule.
  const title = release.title?.trim() || 'Без названия';
  const artist = release.artistName?.trim() || profileName;
  return {
    title,
    artist,
    mark,
    year: getCalendarYear(release.releaseDate),
    press: {
      role: 'button',
      'aria-label': `${mark === 'playing' ? 'Пауза' : 'Слушать'}: ${title}, ${artist}`,
      // The same request goes out whatever the mark is; only the label tells pausing from
      // listening here.
      onPress: () => tellPlayer(playPublicRelease({ releaseId: release.id, title })),
    } as const,
  };
}

type FeaturedReleasesProps = { releases: readonly ProfileRelease[]; profileName: string };

/** What the member has pinned, in their order. */
export function FeaturedReleases({ releases, profileName }: FeaturedReleasesProps) {
  // Of one release several tracks may be pinned.
  const keys = makeRowKeys(releases, ({ id }) => id);
  // `keys` and `releases` are matched by position, so neither may be filtered or sorted alone. The
  // rank counts from 1 in the same order.
  return (
    <View style={layout.rows}>
      {releases.map((release, index) => (
        <FeaturedRow
          key={keys[index]}
          release={release}
          rank={index + 1}
          profileName={profileName}
        />
      ))}
    </View>
  );
}

/**
 * `rank` is split off so that the rest is just what the playback hook takes.
 */
function FeaturedRow({ rank, ...item }: ReleaseItemProps & { rank: number }) {
  const styles = useThemedStyles();
  const { title, artist, year, mark, press } = useReleasePlayback(item);

  // Without a year the last column is left out, and the texts take its room through their `flex:
  // 1`.
  return (
    <Pressable {...press} style={({ pressed }) => [layout.row, pressed && layout.pressed]}>
      <AppText variant="composerChip" style={[layout.rank, styles.faint]}>
        {rank}
      </AppText>
      <PlayableCover {...ROW_COVER} coverUrl={item.release.coverUrl} mark={mark} />
      <View style={layout.texts}>
        <AppText
          variant="listTrackName"
          numberOfLines={1}
          style={mark ? styles.current : styles.title}
        >
          {title}
        </AppText>
        <AppText variant="listTrackArtist" numberOfLines={1} style={styles.muted}>
          {artist}
        </AppText>
      </View>
      {year === null ? null : (
        <AppText variant="composerChip" style={styles.faint}>
          {year}
        </AppText>
      )}
    </Pressable>
  );
}

type ReleaseShelfProps = {
  releases: readonly ProfileRelease[];
  profileName: string;
  /**
   * Decides whether the footer stands at all, while `isLoadingMore` only puts the spinner into it.
   */
  hasMore: boolean;
  isLoadingMore: boolean;
  /** Called whenever the end comes near. */
  onLoadMore: () => void;
};

/** Covers in a row that goes on as it is scrolled. */
export function ReleaseShelf({
  releases,
  profileName,
  hasMore,
  isLoadingMore,
  onLoadMore,
}: ReleaseShelfProps) {
  // Ids serve as keys directly here, unlike in the pinned list, so `releases` must hold each id
  // once. The threshold counts in visible widths: on a list 400 wide, the end is near from 240
  // before it. `onLoadMore` is passed on even when `hasMore` is false, so the caller has to bear
  // calls with nothing left to load.
  const styles = useThemedStyles();
  return (
    <FlatList
      horizontal
      data={releases}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <ShelfItem release={item} profileName={profileName} />}
      showsHorizontalScrollIndicator={false}
      windowSize={9}
      onEndReachedThreshold={0.6}
      onEndReached={onLoadMore}
      // It keeps its room: a list that asks at its end asks again whenever its length changes.
      ListFooterComponent={
        hasMore ? (
          <View style={layout.more}>
            {isLoadingMore ? <ActivityIndicator color={styles.spinner.color} /> : null}
          </View>
        ) : undefined
      }
      contentContainerStyle={layout.shelf}
    />
  );
}

function ShelfItem(item: ReleaseItemProps) {
  const styles = useThemedStyles();
  const { title, artist, year, mark, press } = useReleasePlayback(item);

  // Year and artist share one line: 2021 and «Лея» give «2021 · Лея». Without a year the artist
  // stands alone, with no loose dot before it.
  return (
    <Pressable {...press} style={({ pressed }) => [layout.tile, pressed && layout.pressed]}>
      <PlayableCover {...TILE_COVER} coverUrl={item.release.coverUrl} mark={mark} />
      <View>
        <AppText
          variant="contentNameSmall"
          numberOfLines={1}
          style={mark ? styles.current : styles.title}
        >
          {title}
        </AppText>
        <AppText variant="composerChip" numberOfLines={1} style={styles.muted}>
          {year === null ? artist : `${year} · ${artist}`}
        </AppText>
      </View>
    </Pressable>
  );
}

type PlayableCoverProps = {
  size: number;
  radius: number;
  iconSize: number;
  coverUrl: ProfileRelease['coverUrl'];
  /**
   * Derived from the hook's result, so it follows the store's selector without a second
   * definition.
   */
  mark: ReturnType<typeof useReleasePlayback>['mark'];
};

/** A cover that shows whether its release is in the player. */
function PlayableCover({ coverUrl, size, radius, iconSize, mark }: PlayableCoverProps) {
  // Later siblings are painted over earlier ones: the shade has to follow the picture, and the
  // stroke comes last to edge both. All three get one radius, or their corners would part.
  const styles = useThemedStyles();
  return (
    <View>
      <ReleaseCover imageKey={coverUrl} size={size} radius={radius} />
      <PlaybackShade mark={mark} radius={radius} iconSize={iconSize} />
      <InnerStroke color={styles.edge.color} radius={radius} />
    </View>
  );
}

/**
 * Measures that don't depend on the palette. `more` is as high as a cover, not as a whole tile, so
 * the spinner is centred against the pictures and not against the texts below them.
 */
const layout = StyleSheet.create({
  rows: { gap: SPACE.md, paddingHorizontal: PAGE_GUTTER },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  rank: { minWidth: 18, textAlign: 'center' },
  texts: { flex: 1, gap: SPACE.xxs },
  pressed: { opacity: OVERVIEW_PRESSED_OPACITY },
  shelf: { gap: 14, paddingHorizontal: PAGE_GUTTER },
  tile: { width: TILE_COVER.size, gap: SPACE.sm },
  more: { width: TILE_COVER.size / 2, height: TILE_COVER.size, justifyContent: 'center' },
});

/**
 * `spinner` and `edge` are never used as styles: their `color` is read out for components that
 * take a colour as a prop.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  title: { color: palette.contentText },
  current: { color: palette.handwriting },
  muted: { color: palette.contentMuted },
  faint: { color: palette.composerFaint },
  spinner: { color: palette.composerQuiet },
  edge: { color: palette.coverEdge },
}));
