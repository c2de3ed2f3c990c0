import { PostActions } from '@/modules/posts/components/post-actions';
import { RepostSheet } from '@/modules/posts/components/repost-sheet';
import type { Post } from '@/modules/posts/lib/post';
import { usePostLike } from '@/modules/posts/lib/use-post-like';
import { usePostRepost } from '@/modules/posts/lib/use-post-repost';

type PostFooterProps = {
  post: Post;
  gutter?: number;
  /** Absent where the discussion stands right below. */
  onOpenComments?: () => void;
};

/** The actions of a post, and the sheet in which a repost is written. */
export function PostFooter({ post, ...row }: PostFooterProps) {
  const { isLiked, toggleLike } = usePostLike(post);
  const { isAvailable, isReposting, isComposerOpen, startRepost, publishRepost, closeComposer } =
    usePostRepost(post);

  return (
    <>
      <PostActions
        {...row}
        post={post}
        isLiked={isLiked}
        isRepostDisabled={isReposting || !isAvailable}
        onLike={toggleLike}
        onRepost={startRepost}
      />
      {isComposerOpen ? (
        <RepostSheet
          post={post}
          isPublishing={isReposting}
          onPublish={publishRepost}
          onClose={closeComposer}
        />
      ) : null}
    </>
  );
}
