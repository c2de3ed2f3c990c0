/*
 * Presents the trending posts as one large post and a strip of narrow cards that snaps as it
 * scrolls. TrendingPosts splits the list by leadPostId and passes the same two callbacks to both
 * kinds of card, one to open the post and one for its comments. Both kinds share PostText, which
 * switches its sizes by a flag, and describePost, which makes the spoken label. In both, the
 * reactions stand beside the pressable area and not inside it, so a tap on a reaction isn't a tap
 * on the post.
 */
import { useRouter } from 'expo-router';
import { Pressable, useWindowDimensions, View } from 'react-native';

import { MediaTile } from '@/modules/overview/components/media-tile';
import { PostReactions } from '@/modules/overview/components/post-reactions';
import type { Post } from '@/modules/posts/lib/post';
import { getPostHref } from '@/modules/posts/lib/post-href';
import { htmlToPlainText } from '@/shared/lib/html-text';
import { joinSentences } from '@/shared/lib/join-sentences';
import { formatCardDate, shortenSpokenText } from '@/shared/lib/overview-format';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FadedStrip } from '@/shared/ui/faded-strip';
import {
  OVERVIEW_GUTTER,
  OVERVIEW_PRESSED_OPACITY,
  REACTIONS_OVERHANG,
  STRIP_FADE_WIDTH,
} from '@/shared/ui/overview-layout';
import { getSnapOffsets } from '@/shared/ui/snap-offsets';
import { UserAvatar } from '@/shared/ui/user-avatar';

/**
 * Fixed, since the snap positions are worked out from it and not measured.
 */
const CARD_WIDTH = 200;
/**
 * The strip snaps in steps of a card and its gap, 200 + 48 = 248. The gap in the styles uses this
 * same constant, and the cards would drift from their snap points if the two differed.
 */
const CARD_GAP = 48;
/** The height of the large picture as a share of its width. */
const LEAD_MEDIA_RATIO = 209 / 372;

/**
 * The list holds the lead as well as the others, and leadPostId only marks which one it is.
 */
type TrendingPostsProps = {
  posts: readonly Post[];
  /** The one that is shown large. */
  leadPostId: string | null;
  /**
   * Passed through unchanged to the reactions of each card.
   */
  onOpenComments: (post: Post) => void;
};

/** What the community reads most: one post large, the others in a strip below it. */
export function TrendingPosts({ posts, leadPostId, onOpenComments }: TrendingPostsProps) {
  const styles = useThemedStyles();
  const router = useRouter();
  // With a null id, or one that isn't in the list, there is no lead and every post goes to the
  // strip. The separator needs both parts, so it never stands alone above or below a single one.
  const lead = posts.find(({ id }) => id === leadPostId);
  const others = posts.filter(({ id }) => id !== leadPostId);
  // Pushes a route, so going back returns the reader to the overview.
  const openPost = (post: Post) => router.push(getPostHref(post));

  return (
    <View style={styles.block}>
      {lead ? <LeadPost post={lead} onOpen={openPost} onOpenComments={onOpenComments} /> : null}
      {lead && others.length > 0 ? <View style={styles.separator} /> : null}
      {others.length > 0 ? (
        <FadedStrip
          fadeWidth={STRIP_FADE_WIDTH}
          snapToOffsets={getSnapOffsets(others.length, CARD_WIDTH + CARD_GAP)}
          style={styles.strip}
          contentContainerStyle={styles.cards}
        >
          {others.map((post) => (
            <PostCard key={post.id} post={post} onOpen={openPost} onOpenComments={onOpenComments} />
          ))}
        </FadedStrip>
      ) : null}
    </View>
  );
}

type PostProps = {
  post: Post;
  onOpen: (post: Post) => void;
  onOpenComments: (post: Post) => void;
};

/**
 * Shows the text above the first media item, if the post has one. The picture spans the window
 * less both gutters, and its height follows from that width: a width of 372 gives 209. The width
 * comes from the window dimensions, so it is worked out again on rotation or resize.
 */
function LeadPost({ post, onOpen, onOpenComments }: PostProps) {
  const styles = useThemedStyles();
  const width = useWindowDimensions().width - 2 * OVERVIEW_GUTTER;
  // Further media are left out here. For a post without media this is undefined, and both the tile
  // and the spoken word for video are skipped.
  const [media] = post.media;

  return (
    <View style={styles.lead}>
      <Pressable
        role="button"
        aria-label={describePost(post, media?.isVideo ? 'Видео' : null)}
        onPress={() => onOpen(post)}
        style={({ pressed }) => [styles.leadContent, pressed && styles.pressed]}
      >
        <PostText isLead post={post} />
        {media ? (
          <MediaTile {...media} width={width} height={Math.round(width * LEAD_MEDIA_RATIO)} />
        ) : null}
      </Pressable>
      <PostReactions feedPost={post} onOpenComments={onOpenComments} />
    </View>
  );
}

/**
 * A text-only card for the strip: media are neither drawn nor mentioned in its label, even if the
 * post has some.
 */
function PostCard({ post, onOpen, onOpenComments }: PostProps) {
  const styles = useThemedStyles();
  return (
    <View style={styles.card}>
      <Pressable
        role="button"
        aria-label={describePost(post)}
        onPress={() => onOpen(post)}
        style={({ pressed }) => [styles.cardContent, pressed && styles.pressed]}
      >
        <PostText post={post} />
      </Pressable>
      <PostReactions feedPost={post} onOpenComments={onOpenComments} />
    </View>
  );
}

/**
 * Builds one label for the whole pressable area, since that label is read in place of the texts
 * inside. It goes from author and date to media and a shortened body, so the listener learns whose
 * post it is before the long part. Media is null unless the lead post starts with a video.
 */
const describePost = ({ author, createdAt, html }: Post, media: string | null = null): string =>
  joinSentences([
    author.name,
    formatCardDate(createdAt),
    media,
    shortenSpokenText(htmlToPlainText(html)),
  ]);

/**
 * The author line and the plain text of a post, in a large and a small form: four lines of text
 * for the lead and two for a card. The name is held to one line so that a long one can't push the
 * date down.
 */
function PostText({ post, isLead = false }: { post: Post; isLead?: boolean }) {
  const styles = useThemedStyles();
  const { author, createdAt, html } = post;
  // A post may come out with no text once its markup is removed, for example when it is only a
  // picture. The text element is then left out, so no empty gap remains.
  const text = htmlToPlainText(html);

  return (
    <View style={styles.texts}>
      <View style={styles.author}>
        <UserAvatar name={author.name} imageKey={author.avatarKey} size={isLead ? 36 : 34} />
        <View style={styles.authorTexts}>
          <AppText
            variant={isLead ? 'contentName' : 'contentNameSmall'}
            numberOfLines={1}
            style={styles.name}
          >
            {author.name}
          </AppText>
          <AppText variant="contentMeta" style={styles.date}>
            {formatCardDate(createdAt)}
          </AppText>
        </View>
      </View>
      {text ? (
        <AppText
          variant={isLead ? 'contentBody' : 'contentBodySmall'}
          numberOfLines={isLead ? 4 : 2}
          style={styles.text}
        >
          {text}
        </AppText>
      ) : null}
    </View>
  );
}

/**
 * The negative bottom margins take back the space by which the reactions overhang, so the gap to
 * what follows looks the same as elsewhere. The growing content area pushes the reactions to the
 * bottom of each card, because cards in a row stretch to the height of the tallest.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  block: { gap: SPACE.xl },
  separator: {
    height: 1,
    marginHorizontal: OVERVIEW_GUTTER,
    backgroundColor: palette.contentSeparator,
  },
  strip: { marginBottom: -REACTIONS_OVERHANG },
  cards: { gap: CARD_GAP, paddingHorizontal: OVERVIEW_GUTTER },
  lead: { paddingHorizontal: OVERVIEW_GUTTER, marginBottom: -REACTIONS_OVERHANG },
  leadContent: { gap: SPACE.md },
  card: { width: CARD_WIDTH },
  // The reactions of all cards stand in one line.
  cardContent: { flexGrow: 1 },
  pressed: { opacity: OVERVIEW_PRESSED_OPACITY },
  texts: { gap: 10 },
  author: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  authorTexts: { flex: 1, gap: 2 },
  name: { color: palette.contentText },
  date: { color: palette.contentMuted },
  text: { color: palette.contentBody },
}));
