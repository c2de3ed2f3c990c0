import { useRouter } from 'expo-router';
import { Pressable, StyleSheet, View } from 'react-native';

import { useMyUserId } from '@/modules/messenger/lib/direct-queries';
import { EcosystemPostContent } from '@/modules/posts/components/ecosystem-post-content';
import { OwnPostMenu } from '@/modules/posts/components/own-post-menu';
import { PostActions } from '@/modules/posts/components/post-actions';
import { PostContent } from '@/modules/posts/components/post-content';
import type { Post } from '@/modules/posts/lib/post';
import { getPostHref } from '@/modules/posts/lib/post-href';
import { isPostOwnedBy } from '@/modules/posts/lib/post-mappers';
import { useListedPost } from '@/modules/posts/lib/post-query';
import { usePostLike } from '@/modules/posts/lib/use-post-like';
import { usePostLinks } from '@/modules/posts/lib/use-post-links';
import { SPACE } from '@/shared/theme/tokens';
import { OVERVIEW_GUTTER } from '@/shared/ui/overview-layout';

type PostCardProps = {
  /** The post as the list has it. */
  feedPost: Post;
  now: Date;
  isOnScreen?: boolean;
  /** Whether the author leads to their page: not in the list that stands there. */
  isAuthorLinked?: boolean;
  /** Left out: the post's screen opens. */
  onOpenComments?: (post: Post) => void;
};

/** A post in a list. */
export function PostCard({
  feedPost,
  now,
  isOnScreen = true,
  isAuthorLinked = false,
  onOpenComments,
}: PostCardProps) {
  const router = useRouter();
  const post = useListedPost(feedPost);
  const { isLiked, toggleLike } = usePostLike(post);
  const { openAuthor, openMention } = usePostLinks(post);
  const myId = useMyUserId();
  const isEditorial = post.kind === 'ecosystem';
  const openPost = () => router.push(getPostHref(post));

  return (
    <View style={styles.card}>
      <Pressable role="button" accessibilityHint="Открыть публикацию" onPress={openPost}>
        {isEditorial ? (
          <EcosystemPostContent
            post={post}
            now={now}
            gutter={OVERVIEW_GUTTER}
            isMediaActive={isOnScreen}
            onMentionPress={openMention}
          />
        ) : (
          <PostContent
            post={post}
            now={now}
            isMediaActive={isOnScreen}
            authorAction={isPostOwnedBy(post, myId) ? <OwnPostMenu post={post} /> : null}
            onOpenAuthor={isAuthorLinked ? openAuthor : undefined}
            onMentionPress={openMention}
          />
        )}
      </Pressable>
      <PostActions
        post={post}
        isLiked={isLiked}
        isRepostDisabled
        gutter={isEditorial ? OVERVIEW_GUTTER : undefined}
        onLike={toggleLike}
        onRepost={() => undefined}
        onOpenComments={() => (onOpenComments ? onOpenComments(post) : openPost())}
      />
    </View>
  );
}

const styles = StyleSheet.create({ card: { paddingTop: SPACE.xl } });
