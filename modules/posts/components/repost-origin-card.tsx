/*
 * Shows the original of a repost as a compact card: author and time, then title, text and a single
 * piece of media. The stored HTML is turned into plain text once and used for both the visible
 * excerpt and the spoken label. Each part below the author is left out when empty, and the whole
 * card leads to the original.
 */
import { Image } from 'expo-image';
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { PlayBadge } from '@/modules/posts/components/play-badge';
import { PostFrame } from '@/modules/posts/components/post-frame';
import type { PostMediaItem, RepostOrigin } from '@/modules/posts/lib/post';
import { formatPostTime } from '@/modules/posts/lib/post-format';
import { getPostHref } from '@/modules/posts/lib/post-href';
import { getImageUrlForSize } from '@/shared/api/image-url';
import { htmlToPlainText } from '@/shared/lib/html-text';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { UserAvatar } from '@/shared/ui/user-avatar';

/**
 * Fixed, so the card has its full height before the picture loads and nothing moves when it does.
 */
const MEDIA_HEIGHT = 180;
/**
 * The size requested from the image service, not the one laid out: the picture stretches to the
 * card's width.
 */
const IMAGE_SIZE = 360;

/** The reposted post in short; a tap opens it. */
export function RepostOriginCard({ origin, now }: { origin: RepostOrigin; now: Date }) {
  const styles = useThemedStyles();
  const router = useRouter();
  const { author, title, media } = origin;
  // Without tags the excerpt can be cut to three lines by the text component, and HTML that holds
  // no text gives no empty paragraph.
  const text = htmlToPlainText(origin.html);

  return (
    <PostFrame
      role="button"
      label={`Оригинал: ${author.name}. ${title ?? text}`}
      onPress={() => router.push(getPostHref(origin))}
    >
      <View style={styles.content}>
        <View style={styles.author}>
          <UserAvatar name={author.name} imageKey={author.avatarKey} size={20} />
          <AppText variant="contentNameSmall" numberOfLines={1} style={styles.name}>
            {author.name}
          </AppText>
          <AppText variant="contentMeta" style={styles.time}>
            {formatPostTime(origin.createdAt, now)}
          </AppText>
        </View>
        {title ? (
          <AppText variant="contentNameSmall" style={styles.title}>
            {title}
          </AppText>
        ) : null}
        {text ? (
          <AppText variant="contentCardText" numberOfLines={3} style={styles.text}>
            {text}
          </AppText>
        ) : null}
        {media[0] ? <OriginMedia item={media[0]} /> : null}
      </View>
    </PostFrame>
  );
}

/**
 * Gets the first item alone; further media of the original aren't hinted at here.
 */
function OriginMedia({ item }: { item: PostMediaItem }) {
  const styles = useThemedStyles();
  // A film is a black box with a badge and loads nothing. It doesn't play in place either: a tap
  // falls to the card and opens the post.
  if (item.isVideo) {
    return (
      <View style={[styles.media, styles.film]}>
        <PlayBadge size={44} />
      </View>
    );
  }
  // With no usable address nothing is drawn, so the fixed height isn't left as a gap.
  const url = getImageUrlForSize(item.url, IMAGE_SIZE);
  return url ? (
    <Image source={url} contentFit="cover" transition={150} style={styles.media} />
  ) : null;
}

/**
 * The name may shrink and the time may not, so a long name is shortened while the time stays
 * whole.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  content: { gap: SPACE.sm, padding: SPACE.md },
  author: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  name: { flexShrink: 1, color: palette.contentText },
  time: { flexShrink: 0, color: palette.contentMuted },
  title: { color: palette.contentText },
  text: { color: palette.contentBody },
  media: { height: MEDIA_HEIGHT, borderRadius: RADIUS.sm },
  film: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'black' },
}));
