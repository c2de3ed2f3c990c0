/*
 * Draws one search hit as a pressable row: a tile with an icon and a picture, then a title and
 * perhaps a description. The hit's target decides which part of the player's state the row
 * follows. The mark that comes of it colours the title, goes to the shade on the tile and alters
 * the spoken label. What a press does is left to the caller.
 */
import { Pressable, View } from 'react-native';

import { PlaybackShade } from '@/modules/player/components/playback-shade';
import {
  type PlaybackMark,
  selectReleasePlayback,
  selectTrackPlayback,
  usePlayerStore,
} from '@/modules/player/lib/use-player-store';
import type { SearchHit, SearchTarget } from '@/modules/search/lib/search-hits';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { CoveringPicture } from '@/shared/ui/covering-picture';
import { BagSolidIcon } from '@/shared/ui/icons/bag-solid-icon';
import { BookOpenSolidIcon } from '@/shared/ui/icons/book-open-solid-icon';
import { ChatSolidIcon } from '@/shared/ui/icons/chat-solid-icon';
import { CircleUserSolidIcon } from '@/shared/ui/icons/circle-user-solid-icon';
import type { IconView } from '@/shared/ui/icons/icon-props';
import { MessageSolidIcon } from '@/shared/ui/icons/message-solid-icon';
import { MusicNoteSolidIcon } from '@/shared/ui/icons/music-note-solid-icon';
import { NewspaperSolidIcon } from '@/shared/ui/icons/newspaper-solid-icon';
import { ReceiptSolidIcon } from '@/shared/ui/icons/receipt-solid-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';

/**
 * Also the size asked of the picture, and the base of the round radius.
 */
const TILE_SIZE = 48;

/**
 * `Record` over the union makes a new icon name without an entry here a type error.
 */
const ICONS: Record<SearchHit['icon'], IconView> = {
  artist: CircleUserSolidIcon,
  music: MusicNoteSolidIcon,
  news: NewspaperSolidIcon,
  post: MessageSolidIcon,
  knowledge: BookOpenSolidIcon,
  product: BagSolidIcon,
  transaction: ReceiptSolidIcon,
  forum: ChatSolidIcon,
};

/**
 * The kind is tested inside the selector, so the hook is called once for any target and the order
 * of hooks stays the same. Targets other than tracks and releases give a constant null.
 */
function usePlaybackMark(target: SearchTarget): PlaybackMark {
  return usePlayerStore((state) => {
    if (target.kind === 'track') return selectTrackPlayback(target.trackId)(state);
    if (target.kind === 'release') return selectReleasePlayback(target.releaseId)(state);
    return null;
  });
}

type SearchHitRowProps = { hit: SearchHit; onPress: () => void };

export function SearchHitRow({ hit, onPress }: SearchHitRowProps) {
  const styles = useThemedStyles();
  const { title, description, imageKey, isRound, icon, target } = hit;
  const mark = usePlaybackMark(target);
  const Icon = ICONS[icon];
  // Half of 48 is 24, which turns the square tile into a circle. Tile, shade and stroke take the
  // same radius, so that their corners coincide.
  const radius = isRound ? TILE_SIZE / 2 : RADIUS.sm + SPACE.xxs;
  // Read aloud as "Иней, Ирма". An empty description is left out like a null one, without a
  // trailing comma.
  const name = description ? `${title}, ${description}` : title;

  // Only `playing` puts the word for pause before the name, while any mark that isn't null
  // recolours the title. The tile's children are drawn in order, with the icon beneath and the
  // stroke last.
  return (
    <Pressable
      role="button"
      aria-label={mark === 'playing' ? `Пауза: ${name}` : name}
      onPress={() => onPress()}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={[styles.tile, { borderRadius: radius }]}>
        <Icon size={18} color={styles.icon.color} />
        <CoveringPicture imageKey={imageKey} size={TILE_SIZE} fadeInMs={150} />
        <PlaybackShade mark={mark} radius={radius} />
        <InnerStroke color={styles.edge.color} radius={radius} />
      </View>
      <View style={styles.texts}>
        <AppText
          variant="contentName"
          numberOfLines={1}
          style={mark ? styles.playedTitle : styles.title}
        >
          {title}
        </AppText>
        {description ? (
          <AppText variant="composerChip" numberOfLines={1} style={styles.description}>
            {description}
          </AppText>
        ) : null}
      </View>
    </Pressable>
  );
}

/**
 * `icon` and `edge` hold nothing but a colour, which is read from them and passed on as a prop.
 * `flex: 1` gives the texts the width beside the tile, where each is cut to one line.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md, paddingVertical: SPACE.sm },
  pressed: { opacity: 0.6 },
  tile: {
    width: TILE_SIZE,
    height: TILE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: palette.framedFill,
  },
  icon: { color: palette.composerQuiet },
  edge: { color: palette.coverEdge },
  texts: { flex: 1, gap: SPACE.xs },
  title: { color: palette.contentText },
  playedTitle: { color: palette.handwriting },
  description: { color: palette.composerFaint },
}));
