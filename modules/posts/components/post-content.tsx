/*
 * Stacks the blocks of a member's post in a fixed order: repost label, author, text, link preview,
 * media, release, smart link, repeated post. The blocks tested here render null when missing, so
 * `gap` leaves no hole for them. `PostMedia` is mounted without a test and gets `media` as it is.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  AttachedRelease,
  AttachedSmartLink,
  LinkPreviewCard,
  RepostBlock,
  RepostLabel,
} from '@/modules/posts/components/post-attachments';
import { PostAuthorRow } from '@/modules/posts/components/post-author-row';
import { PostBody } from '@/modules/posts/components/post-body';
import { PostMedia } from '@/modules/posts/components/post-media';
import type { Post } from '@/modules/posts/lib/post';
import { formatPostTime } from '@/modules/posts/lib/post-format';
import { CONTENT_GUTTER, SPACE } from '@/shared/theme/tokens';

type PostContentProps = {
  post: Post;
  now: Date;
  /** On the post's own screen. */
  isFull?: boolean;
  /** Stands beside the author. */
  authorAction?: ReactNode;
  onOpenAuthor?: () => void;
  onMentionPress?: (handle: string) => void;
};

/** The body of a member's post. */
export function PostContent({
  post,
  now,
  isFull,
  authorAction,
  onOpenAuthor,
  onMentionPress,
}: PostContentProps) {
  // `trim` only decides whether there is a text at all; `PostBody` gets the HTML untouched. Markup
  // with no words in it still counts as text.
  const { author, html, isEdited, linkPreview, media, release, smartLink, repost } = post;
  // Worked out from the caller's `now`: the time moves on only when a new one is passed.
  const time = formatPostTime(post.createdAt, now);

  return (
    <View style={styles.blocks}>
      {repost ? <RepostLabel /> : null}
      <PostAuthorRow
        author={author}
        meta={isEdited ? `${time} · изменено` : time}
        action={authorAction}
        onOpenAuthor={onOpenAuthor}
      />
      {html.trim() ? (
        <PostBody html={html} isFull={isFull} onMentionPress={onMentionPress} />
      ) : null}
      {linkPreview ? <LinkPreviewCard preview={linkPreview} /> : null}
      <PostMedia isBleed media={media} />
      {release ? <AttachedRelease release={release} /> : null}
      {smartLink ? <AttachedSmartLink smartLink={smartLink} /> : null}
      {repost ? <RepostBlock repost={repost} now={now} /> : null}
    </View>
  );
}

/**
 * The same gutter that `PostActions` falls back to, which keeps the body and the actions in line.
 */
const styles = StyleSheet.create({
  blocks: { gap: SPACE.md, paddingHorizontal: CONTENT_GUTTER },
});
