/*
 * Shows the like, comment and view counts under a post card and handles the first two as buttons.
 * The post handed in by the block is first looked up through useListedPost, and the result feeds
 * the counts, the like state and the callback alike. Liking is handled here through its hook,
 * while opening comments is left to the parent.
 */
import { StyleSheet, View } from 'react-native';

import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import { PostAction, PostViews } from '@/modules/posts/components/post-actions';
import type { Post } from '@/modules/posts/lib/post';
import { useListedPost } from '@/modules/posts/lib/post-query';
import { usePostLike } from '@/modules/posts/lib/use-post-like';
import { SPACE } from '@/shared/theme/tokens';
import { CommentIcon } from '@/shared/ui/icons/comment-icon';
import { HeartIcon } from '@/shared/ui/icons/heart-icon';
import { HeartSolidIcon } from '@/shared/ui/icons/heart-solid-icon';

type PostReactionsProps = {
  /** The post as the block has it. */
  feedPost: Post;
  /**
   * Receives the looked-up post, not the feedPost that came in as a prop.
   */
  onOpenComments: (post: Post) => void;
};

/** The reactions below a post in short. */
export function PostReactions({ feedPost, onOpenComments }: PostReactionsProps) {
  // Everything below must read from this value. Taking one count from feedPost instead could make
  // it disagree with the like state, which is worked out from this post.
  const post = useListedPost(feedPost);
  const { isLiked, toggleLike } = usePostLike(post);
  // A blocked reader can't press the like button, but the comments button stays enabled and the
  // counts stay visible.
  const { isBlocked } = useCommunityAccess();

  return (
    <View style={styles.row}>
      <View style={styles.actions}>
        <PostAction
          icon={isLiked ? HeartSolidIcon : HeartIcon}
          count={post.likesCount}
          label="Нравится"
          isActive={isLiked}
          isDisabled={isBlocked}
          onPress={toggleLike}
        />
        <PostAction
          icon={CommentIcon}
          count={post.commentsCount}
          label="Комментарии"
          onPress={() => onOpenComments(post)}
        />
      </View>
      <PostViews count={post.viewsCount} />
    </View>
  );
}

const styles = StyleSheet.create({
  // Large numbers and large texts take two lines: a card is narrow.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: SPACE.md,
  },
  actions: { flexDirection: 'row', alignItems: 'center', gap: SPACE.lg },
});
