/*
 * Shows a post in full above its discussion: the body by its kind, the actions and a divider.
 * Unlike in a list, the body can't be pressed as a whole, and a member's post links to its author
 * without a condition. `PostFooter` gets neither `onOpenComments` nor `onWriteRepost`, so the
 * comments button is disabled and a repost is written in a sheet that the footer opens itself.
 */
import { View } from 'react-native';

import { EcosystemPostContent } from '@/modules/posts/components/ecosystem-post-content';
import { PostContent } from '@/modules/posts/components/post-content';
import { PostFooter } from '@/modules/posts/components/post-footer';
import type { Post } from '@/modules/posts/lib/post';
import { usePostLinks } from '@/modules/posts/lib/use-post-links';
import { useCurrentTime } from '@/shared/lib/use-current-time';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';

/**
 * In milliseconds: 30000 is half a minute, the interval handed to `useCurrentTime`.
 */
const CLOCK_MS = 30000;

/** The whole post above its discussion. */
export function PostHeader({ post }: { post: Post }) {
  const styles = useThemedStyles();
  const now = useCurrentTime(CLOCK_MS);
  const { openAuthor, openMention } = usePostLinks(post);

  return (
    <View style={styles.header}>
      {post.kind === 'ecosystem' ? (
        <EcosystemPostContent
          isFull
          post={post}
          now={now}
          gutter={CONTENT_GUTTER}
          onMentionPress={openMention}
        />
      ) : (
        <PostContent
          isFull
          post={post}
          now={now}
          onOpenAuthor={openAuthor}
          onMentionPress={openMention}
        />
      )}
      <PostFooter post={post} />
      <View style={styles.divider} />
    </View>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  header: { paddingTop: SPACE.sm, paddingBottom: SPACE.md },
  divider: { height: 1, marginTop: SPACE.md, backgroundColor: palette.contentSeparator },
}));
