/*
 * Shows posts as a sideways strip of cards of one width. A tap on a card's content opens the post,
 * while the reactions below it are a separate target and receive the callback that opens the
 * comments. A card shows at most one picture or film, and how much text it shows depends on
 * whether it has one.
 */
import { useRouter } from 'expo-router';
import { Pressable, View } from 'react-native';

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

/**
 * With the gap, the cards start 290 apart: the first at 0, the second at 290, the third at 580.
 * The snap step is computed from these same two constants, so the strip still stops at card edges
 * if either changes.
 */
const CARD_WIDTH = 260;
const CARD_GAP = 30;
/**
 * Together with CARD_WIDTH this fixes the media box, so a picture can't change the card's height
 * when it loads.
 */
const MEDIA_HEIGHT = 150;

type EcosystemCardsProps = { posts: readonly Post[]; onOpenComments: (post: Post) => void };

/** The service's latest posts in short. */
export function EcosystemCards({ posts, onOpenComments }: EcosystemCardsProps) {
  const styles = useThemedStyles();
  return (
    <FadedStrip
      fadeWidth={STRIP_FADE_WIDTH}
      snapToOffsets={getSnapOffsets(posts.length, CARD_WIDTH + CARD_GAP)}
      style={styles.strip}
      contentContainerStyle={styles.cards}
    >
      {posts.map((post) => (
        <EcosystemCard key={post.id} post={post} onOpenComments={onOpenComments} />
      ))}
    </FadedStrip>
  );
}

type EcosystemCardProps = { post: Post; onOpenComments: (post: Post) => void };

function EcosystemCard({ post, onOpenComments }: EcosystemCardProps) {
  const styles = useThemedStyles();
  const router = useRouter();
  const { title, html, createdAt } = post;
  // Taken out of the HTML once, for both the visible text and the spoken label; the label gets a
  // shortened copy.
  const text = htmlToPlainText(html);
  // Only the first item is shown. With no media this is undefined: the picture is left out and the
  // text may run to 9 lines instead of 2.
  const [media] = post.media;

  // The reactions stand outside the pressable. Inside it, its single label would hide them from a
  // screen reader.
  return (
    <View style={styles.card}>
      <Pressable
        role="button"
        aria-label={joinSentences([title, formatCardDate(createdAt), shortenSpokenText(text)])}
        onPress={() => router.push(getPostHref(post))}
        style={({ pressed }) => [styles.content, pressed && styles.pressed]}
      >
        <View style={styles.texts}>
          {title ? (
            <AppText variant="contentCardTitle" numberOfLines={1} style={styles.title}>
              {title}
            </AppText>
          ) : null}
          {text ? (
            <AppText variant="contentCardText" numberOfLines={media ? 2 : 9} style={styles.text}>
              {text}
            </AppText>
          ) : null}
        </View>
        {media ? (
          <View style={styles.media}>
            <MediaTile {...media} width={CARD_WIDTH} height={MEDIA_HEIGHT} />
          </View>
        ) : null}
      </Pressable>
      <PostReactions feedPost={post} onOpenComments={onOpenComments} />
    </View>
  );
}

/**
 * The negative margin draws what follows the strip up by the overhang of the reactions. In a card
 * stretched to the height of its neighbours, content grows to fill the spare height and the
 * automatic top margin pushes the picture to the bottom of it.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  strip: { marginBottom: -REACTIONS_OVERHANG },
  cards: { gap: CARD_GAP, paddingHorizontal: OVERVIEW_GUTTER },
  card: { width: CARD_WIDTH },
  // The pictures and the reactions of all cards stand in one line.
  content: { flexGrow: 1, gap: SPACE.lg },
  media: { marginTop: 'auto' },
  pressed: { opacity: OVERVIEW_PRESSED_OPACITY },
  texts: { gap: SPACE.xs },
  title: { color: palette.contentText },
  text: { color: palette.contentMuted },
}));
