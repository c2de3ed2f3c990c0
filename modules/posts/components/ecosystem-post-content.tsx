/*
 * Lays out an editorial post from top to bottom: time or author, title, text, link preview and
 * media. One component serves both the feed and the post's own screen; isFull switches between
 * them. Parts without content are left out entirely, so they leave no empty gap between their
 * neighbours.
 */
import { View } from 'react-native';

import { LinkPreviewCard } from '@/modules/posts/components/post-attachments';
import { PostAuthorRow } from '@/modules/posts/components/post-author-row';
import { PostBody } from '@/modules/posts/components/post-body';
import { PostMedia } from '@/modules/posts/components/post-media';
import type { Post } from '@/modules/posts/lib/post';
import { formatPostTime } from '@/modules/posts/lib/post-format';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';

type EcosystemPostContentProps = {
  post: Post;
  now: Date;
  /**
   * Side padding of the whole column; the media receive it too, since they are drawn inside that
   * padding.
   */
  gutter: number;
  /** On the post's own screen. */
  isFull?: boolean;
  onMentionPress?: (handle: string) => void;
};

/** The body of an editorial post. */
export function EcosystemPostContent({
  post,
  now,
  gutter,
  isFull = false,
  onMentionPress,
}: EcosystemPostContentProps) {
  const styles = useThemedStyles();
  const { author, title, html, linkPreview, media } = post;
  // Shown in exactly one place: in the author row on the post's own screen, otherwise on a line of
  // its own above the title.
  const meta = formatPostTime(post.createdAt, now);

  return (
    <View style={[styles.blocks, { paddingHorizontal: gutter }]}>
      {isFull ? <PostAuthorRow author={author} meta={meta} /> : null}
      <View style={styles.texts}>
        {isFull ? null : (
          <AppText variant="contentMeta" style={styles.meta}>
            {meta}
          </AppText>
        )}
        {title ? (
          <AppText role="heading" variant="contentPostTitle" style={styles.title}>
            {title}
          </AppText>
        ) : null}
        {html.trim() ? (
          <PostBody html={html} isFull={isFull} onMentionPress={onMentionPress} />
        ) : null}
      </View>
      {linkPreview ? <LinkPreviewCard preview={linkPreview} /> : null}
      <PostMedia isBleed media={media} gutter={gutter} />
    </View>
  );
}

/**
 * Defined below the component that uses it, which works because the component runs only after the
 * module has loaded.
 */
const useThemedStyles = createThemedStyles((palette) => ({
  blocks: { gap: SPACE.md },
  texts: { gap: SPACE.sm },
  meta: { color: palette.contentMuted },
  title: { color: palette.contentText },
}));
