/*
 * Draws a small card for a post that is about to be repeated: its author, then whichever of title,
 * text, picture and release it has. The post is first reduced by toRepostedPostPreview, and the
 * card reads nothing else of it. Both components take their styles from one themed hook declared
 * at the end of the module, which works because they call it while rendering, after the module has
 * loaded.
 */
import { Image } from 'expo-image';
import { View } from 'react-native';

import type { Post } from '@/modules/posts/lib/post';
import { toRepostedPostPreview } from '@/modules/posts/lib/repost';
import type { PostRelease } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import { getImageUrlForSize } from '@/shared/api/image-url';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { InnerStroke } from '@/shared/ui/inner-stroke';
import { ReleaseCover } from '@/shared/ui/release-cover';
import { UserAvatar } from '@/shared/ui/user-avatar';

/**
 * The size asked of the image address, not a drawn width: the picture stretches across the card.
 */
const IMAGE_SIZE = 280;
/**
 * A fixed height keeps the card from jumping when the picture arrives; what doesn't fit is cropped
 * by "cover".
 */
const IMAGE_HEIGHT = 140;

/** What a repost will repeat, in short. */
export function RepostedPost({ post }: { post: Post }) {
  const styles = useThemedStyles();
  const { author, title, text, imageUrl, release } = toRepostedPostPreview(post);
  // The result, not imageUrl, decides below whether a picture is drawn, so an address that yields
  // nothing leaves no empty box.
  const image = getImageUrlForSize(imageUrl, IMAGE_SIZE);

  return (
    <View style={styles.card}>
      <View style={styles.line}>
        <UserAvatar name={author.name} imageKey={author.avatarKey} size={24} />
        <AppText variant="contentNameSmall" numberOfLines={1} style={styles.name}>
          {author.name}
        </AppText>
      </View>
      {title ? (
        <AppText variant="contentNameSmall" numberOfLines={2} style={styles.title}>
          {title}
        </AppText>
      ) : null}
      {text ? (
        <AppText variant="composerText" numberOfLines={3} style={styles.text}>
          {text}
        </AppText>
      ) : null}
      {image ? <Image source={image} contentFit="cover" style={styles.image} /> : null}
      {release ? <ReleaseLine release={release} /> : null}
      <InnerStroke color={styles.edge.borderColor} radius={RADIUS.lg} />
    </View>
  );
}

/**
 * An empty title falls back to the general word as a missing one does, since || catches '' too.
 */
function ReleaseLine({ release }: { release: PostRelease }) {
  const styles = useThemedStyles();
  return (
    <View style={styles.line}>
      <ReleaseCover imageKey={release.coverUrl} size={36} radius={RADIUS.xs} />
      <View style={styles.texts}>
        <AppText variant="contentNameSmall" numberOfLines={1} style={styles.title}>
          {release.title || 'Релиз'}
        </AppText>
        <AppText variant="composerChip" numberOfLines={1} style={styles.quiet}>
          {release.artistName}
        </AppText>
      </View>
    </View>
  );
}

/**
 * The edge entry styles no view: it carries a palette colour to InnerStroke, which takes it as a
 * prop.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  card: {
    gap: SPACE.sm,
    padding: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: palette.framedFill,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  name: { flexShrink: 1, color: palette.contentText },
  title: { color: palette.contentText },
  text: { color: palette.contentBody },
  image: { height: IMAGE_HEIGHT, borderRadius: RADIUS.sm, backgroundColor: palette.neutralFill },
  texts: { flex: 1, gap: SPACE.xxs },
  quiet: { color: palette.composerQuiet },
  edge: { borderColor: palette.composerEdge },
}));
