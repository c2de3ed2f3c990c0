/*
 * Draws one row for a track's place in a playlist: the cover, the playlist's name, the track, and
 * a line with platform, position and followers. Two helpers turn the item into text. The link
 * worked out from platform and address decides whether the row can be pressed at all.
 */
import { Pressable, View } from 'react-native';

import { PLATFORM_LABELS, type PlaylistItem, withVersion } from '@/modules/promo/lib/promo-rules';
import { joinMeta } from '@/modules/releases/lib/release-format';
import { openContentLink } from '@/shared/lib/external-links';
import { pluralizeRu } from '@/shared/lib/plural-ru';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CoveringPicture } from '@/shared/ui/covering-picture';
import { ArrowUpRightSolidIcon } from '@/shared/ui/icons/arrow-up-right-solid-icon';
import { MusicPlaylistSolidIcon } from '@/shared/ui/icons/music-playlist-solid-icon';

/**
 * Used for both the box and the picture in it, so the two keep the same size.
 */
const COVER_SIZE = 52;
/** Where the service's own playlists are. */
const SHOWCASE_PATH = '/showcase';

/**
 * The release is named only when it adds something. Track "Рассвет" on a five-track release
 * "Город" gives both names; on a release with one track, or one also called "Рассвет", the track
 * name stands alone.
 */
function describeTrack({ trackName, release }: PlaylistItem): string {
  const isNamedAfterTrack = release.tracks.length <= 1 || release.name === trackName;
  return isNamedAfterTrack
    ? trackName
    : joinMeta([trackName, withVersion(release.name, release.version)]);
}

/**
 * A position of 3 reads "3 место"; a missing or zero position marks the playlist as personal. A
 * follower count that is missing or zero is passed as null, so no "0" is written.
 */
const describePlaylist = ({ platform, position, followers }: PlaylistItem): string =>
  joinMeta([
    PLATFORM_LABELS[platform],
    position ? `${position} место` : 'персональный',
    followers ? pluralizeRu(followers, ['подписчик', 'подписчика', 'подписчиков']) : null,
  ]);

export function PromoPlaylistRow({ item }: { item: PlaylistItem }) {
  const styles = useThemedStyles();
  const openInTab = useOpenInTab();
  const { platform, name, url, coverUrl } = item;
  // For this platform the item's own url is ignored and the path inside the app is used. Others
  // depend on url: without it the row loses its link role, its press and its arrow together.
  const link = platform === 'vuduvu' ? SHOWCASE_PATH : url;

  // The spoken label is built from platform and name; filter(Boolean) drops an empty part, so no
  // stray comma is left.
  return (
    <Pressable
      role={link ? 'link' : undefined}
      aria-label={[PLATFORM_LABELS[platform], name].filter(Boolean).join(', ')}
      disabled={!link}
      onPress={() => {
        // Repeats the disabled condition inside the handler, which also narrows the type of link.
        // The result of opening isn't awaited.
        if (link) void openContentLink(link, openInTab);
      }}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.cover}>
        <MusicPlaylistSolidIcon size={18} color={styles.faint.color} />
        <CoveringPicture imageKey={coverUrl} size={COVER_SIZE} fadeInMs={150} />
      </View>
      <View style={styles.texts}>
        <AppText variant="contentName" numberOfLines={2} style={styles.name}>
          {name}
        </AppText>
        <AppText variant="composerChip" numberOfLines={1} style={styles.track}>
          {describeTrack(item)}
        </AppText>
        <AppText variant="composerChip" style={styles.faint}>
          {describePlaylist(item)}
        </AppText>
      </View>
      {link ? <ArrowUpRightSolidIcon size={12} color={styles.arrow.color} /> : null}
    </Pressable>
  );
}

/**
 * In cover, overflow clips the picture to the rounded corners. The styles faint and arrow are also
 * read for their colour alone, because icons take a colour and not a style.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md, padding: SPACE.md },
  pressed: { backgroundColor: palette.neutralFillPressed },
  cover: {
    alignItems: 'center',
    justifyContent: 'center',
    width: COVER_SIZE,
    height: COVER_SIZE,
    borderRadius: RADIUS.sm,
    backgroundColor: palette.framedFill,
    overflow: 'hidden',
  },
  texts: { flex: 1, gap: 3 },
  name: { color: palette.contentText },
  track: { color: palette.contentMuted },
  faint: { color: palette.composerFaint },
  arrow: { color: palette.composerQuiet },
}));
