/*
 * Draws up to three leaders as tiles that open their profiles: the first alone in a row, the other
 * two in a row below. Places come from the order of the list, which isn't sorted here, so it has
 * to arrive with the highest first. Each tile lays the member's enlarged avatar under a shade and
 * puts the small avatar, the name, the points and a mark of the place on top.
 */
import { Image } from 'expo-image';
import { useRouter } from 'expo-router';
import { Pressable, useWindowDimensions, View } from 'react-native';

import { getProfileHref } from '@/modules/public-profile/lib/profile-href';
import type { CommunityLeader } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import { getImageUrlForSize } from '@/shared/api/image-url';
import { formatPoints, getAuthorName } from '@/shared/lib/overview-format';
import { ForcedColorMode } from '@/shared/theme/appearance';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { gradient } from '@/shared/theme/gradient';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { TrophyIcon } from '@/shared/ui/icons/trophy-icon';
import { OVERVIEW_GUTTER, OVERVIEW_PRESSED_OPACITY } from '@/shared/ui/overview-layout';
import { UserAvatar } from '@/shared/ui/user-avatar';

/**
 * TILE_FRAME_WIDTH is a written number, not a sum: of its 94, this avatar takes 36 and the place's
 * frame 26, which leaves 32 for paddings and gaps. Change it along with any of these.
 */
const AVATAR_SIZE = 36;
/**
 * The backdrop asks for its own, larger rendition of the avatar, since it is stretched beyond the
 * whole tile.
 */
const BACKDROP_SIZE = 640;
/** What a tile holds besides its texts. */
const TILE_FRAME_WIDTH = 94;
/** The least room for the points, in letters as small as they get. */
const POINTS_WIDTH = 54;

/** The three most active members, the first of them above the others. */
export function LeadersBoard({ leaders }: { leaders: readonly CommunityLeader[] }) {
  const styles = useThemedStyles();
  // An empty list leaves first undefined and others empty, so neither row is drawn. The others are
  // counted from index 0, hence index + 2 for places 2 and 3.
  const [first, ...others] = leaders.slice(0, 3);

  return (
    <View style={styles.board}>
      {first ? (
        <View style={styles.row}>
          <LeaderTile leader={first} rank={1} />
        </View>
      ) : null}
      {others.length > 0 ? (
        <View style={styles.row}>
          {others.map((leader, index) => (
            <LeaderTile key={leader.id} leader={leader} rank={index + 2} />
          ))}
        </View>
      ) : null}
    </View>
  );
}

function LeaderTile({ leader, rank }: { leader: CommunityLeader; rank: number }) {
  const styles = useThemedStyles();
  const router = useRouter();
  // The least tile width grows with the system's letter size: 94 + 54 * 1 = 148 at the normal
  // scale, 94 + 54 * 2 = 202 at double. Two tiles with their gap of 6 then need 302 or 410, and on
  // a narrower board the second wraps to a row of its own.
  const { fontScale } = useWindowDimensions();
  const { id, avatar, publicSlug } = leader;
  const name = getAuthorName(leader);
  const points = formatPoints(leader.points);
  // When this gives nothing, the image is left out and the shade lies straight on the tile's base
  // colour.
  const backdrop = getImageUrlForSize(avatar, BACKDROP_SIZE);

  // The label speaks the place as a number, because the first tile shows only a trophy. The
  // profile is opened by publicSlug, or by id when the slug is null or undefined. Backdrop and
  // shade come before the rest, so that they are painted beneath it.
  return (
    <Pressable
      role="button"
      aria-label={`${rank}. ${name}, ${points}`}
      onPress={() => router.push(getProfileHref(publicSlug ?? id))}
      style={({ pressed }) => [
        styles.tile,
        // Two that find no room side by side stand one above the other.
        { minWidth: TILE_FRAME_WIDTH + POINTS_WIDTH * fontScale },
        pressed && styles.pressed,
      ]}
    >
      {backdrop ? (
        <Image source={backdrop} contentFit="cover" blurRadius={1} style={styles.backdrop} />
      ) : null}
      <View style={styles.shade} />
      <View style={styles.avatar}>
        <ForcedColorMode mode="dark">
          <UserAvatar name={name} imageKey={avatar} size={AVATAR_SIZE} />
        </ForcedColorMode>
      </View>
      <View style={styles.texts}>
        <AppText variant="leaderName" numberOfLines={1} style={styles.name}>
          {name}
        </AppText>
        <AppText
          variant="leaderPoints"
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.8}
          style={styles.points}
        >
          {points}
        </AppText>
      </View>
      <LeaderRank rank={rank} />
    </Pressable>
  );
}

function LeaderRank({ rank }: { rank: number }) {
  const styles = useThemedStyles();
  // The glow is a dot of 2 by 2 whose shadow makes the light. It is positioned absolutely, so it
  // takes no room beside the trophy.
  if (rank === 1) {
    return (
      <View style={styles.trophy}>
        <View style={styles.glow} />
        <TrophyIcon size={18} color={styles.gold.color} />
      </View>
    );
  }
  // The frame is 26 wide whatever the letter size, so the figure in it doesn't scale either.
  return (
    <View style={styles.rank}>
      <AppText variant="leaderRank" allowFontScaling={false} style={styles.rankNumber}>
        {rank}
      </AppText>
    </View>
  );
}

/**
 * The backdrop's insets make it 17.5 + 100 + 42.5 = 160% of the tile's width and 12 + 100 + 6 =
 * 118% of its height, with its middle right of the tile's. The tile's hidden overflow cuts off
 * what sticks out, and the rounded corners depend on it too.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  board: { gap: 6, paddingHorizontal: OVERVIEW_GUTTER },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  tile: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    minHeight: 54,
    padding: SPACE.sm,
    borderRadius: RADIUS.md,
    overflow: 'hidden',
    backgroundColor: palette.leaderBase,
  },
  pressed: { opacity: OVERVIEW_PRESSED_OPACITY },
  backdrop: {
    position: 'absolute',
    top: '-12%',
    right: '-42.5%',
    bottom: '-6%',
    left: '-17.5%',
    opacity: 0.4,
  },
  shade: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    ...gradient(palette.leaderShade),
  },
  avatar: { borderRadius: AVATAR_SIZE / 2, boxShadow: palette.avatarShadow },
  texts: { flex: 1, gap: 1 },
  name: { color: palette.onLeader },
  points: {
    color: palette.onLeaderMuted,
    textShadowColor: palette.leaderTextShadow,
    textShadowRadius: 8,
  },
  trophy: { alignItems: 'center', justifyContent: 'center', marginRight: 10 },
  glow: {
    position: 'absolute',
    width: 2,
    height: 2,
    borderRadius: 1,
    boxShadow: palette.trophyGlow,
  },
  gold: { color: palette.trophy },
  rank: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    width: 26,
    borderWidth: 1,
    borderRadius: RADIUS.sm,
    borderColor: palette.onLeaderFill,
    backgroundColor: palette.onLeaderFill,
  },
  rankNumber: { color: palette.onLeaderFaint },
}));
