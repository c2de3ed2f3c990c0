/*
 * Renders one post of a list: a pressable body that opens the post's screen, and under it, outside
 * the pressable, the footer with the actions. `feedPost` only feeds `useListedPost`, and
 * everything drawn or passed on uses the post which that returns. The kind picks the body: an
 * 'ecosystem' post gets its own content and gutter, with neither a link to the author nor an
 * own-post menu. Both bodies stand inside `PostOnScreenContext`, which gives what they contain the
 * post's id and the list's `postsOnScreen`.
 */
import { useRouter } from 'expo-router';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useMyUserId } from '@/modules/messenger/lib/direct-queries';
import { EcosystemPostContent } from '@/modules/posts/components/ecosystem-post-content';
import { OwnPostMenu } from '@/modules/posts/components/own-post-menu';
import { PostContent } from '@/modules/posts/components/post-content';
import { PostFooter } from '@/modules/posts/components/post-footer';
import type { Post } from '@/modules/posts/lib/post';
import { getPostHref } from '@/modules/posts/lib/post-href';
import { isPostOwnedBy } from '@/modules/posts/lib/post-mappers';
import { useListedPost } from '@/modules/posts/lib/post-query';
import { PostOnScreenContext, type PostsOnScreen } from '@/modules/posts/lib/posts-on-screen';
import { usePostLinks } from '@/modules/posts/lib/use-post-links';
import { SPACE } from '@/shared/theme/tokens';
import { OVERVIEW_GUTTER } from '@/shared/ui/overview-layout';
import { OUTER_PRESS_ROLE } from '@/shared/ui/own-touch';

type PostCardProps = {
  /** The post as the list has it. */
  feedPost: Post;
  /**
   * `memo` compares props by identity, so a new `Date` redraws the card even if it holds the same
   * moment. Share one object between the rows and replace it only when the times should move on.
   * The callbacks below need stable references for the same reason.
   */
  now: Date;
  /** Tells what moves or plays in the post when it can be seen. */
  postsOnScreen: PostsOnScreen;
  /** Whether the author leads to their page: not in the list that stands there. */
  isAuthorLinked?: boolean;
  /** Left out: the post's screen opens. */
  onOpenComments?: (post: Post) => void;
  onWriteRepost?: (post: Post) => void;
  /**
   * Left out, the card holds the menu's sheets itself, and they go away if the row unmounts.
   */
  onOpenMenu?: (post: Post) => void;
};

/** A post in a list. */
export const PostCard = memo(function PostCard({
  feedPost,
  now,
  postsOnScreen,
  isAuthorLinked = false,
  onOpenComments,
  onWriteRepost,
  onOpenMenu,
}: PostCardProps) {
  const router = useRouter();
  const post = useListedPost(feedPost);
  // Mentions can be pressed in both bodies, but `openAuthor` is passed on only with
  // `isAuthorLinked`.
  const { openAuthor, openMention } = usePostLinks(post);
  const myId = useMyUserId();
  const isEditorial = post.kind === 'ecosystem';
  // Serves both the press on the body and the comments button when `onOpenComments` is left out.
  const openPost = () => router.push(getPostHref(post));

  return (
    <View style={styles.card}>
      <Pressable role={OUTER_PRESS_ROLE} accessibilityHint="Открыть публикацию" onPress={openPost}>
        <PostOnScreenContext value={{ id: post.id, list: postsOnScreen }}>
          {isEditorial ? (
            <EcosystemPostContent
              post={post}
              now={now}
              gutter={OVERVIEW_GUTTER}
              onMentionPress={openMention}
            />
          ) : (
            <PostContent
              post={post}
              now={now}
              authorAction={
                isPostOwnedBy(post, myId) ? <OwnPostMenu post={post} onOpen={onOpenMenu} /> : null
              }
              onOpenAuthor={isAuthorLinked ? openAuthor : undefined}
              onMentionPress={openMention}
            />
          )}
        </PostOnScreenContext>
      </Pressable>
      <PostFooter
        post={post}
        gutter={isEditorial ? OVERVIEW_GUTTER : undefined}
        onOpenComments={() => (onOpenComments ? onOpenComments(post) : openPost())}
        onWriteRepost={onWriteRepost}
      />
    </View>
  );
});

const styles = StyleSheet.create({ card: { paddingTop: SPACE.xl } });
