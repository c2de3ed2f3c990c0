import { useState } from 'react';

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
  /** Opens a `RepostComposer`. Left out: it opens here, which a list doesn't do: its rows come and go. */
  onWriteRepost?: (post: Post) => void;
};

/** The actions of a post. */
export function PostFooter({ post, onWriteRepost, ...row }: PostFooterProps) {
  const { isLiked, toggleLike } = usePostLike(post);
  const { isAvailable, isReposting, takeBack } = usePostRepost(post);
  const [isWriting, setIsWriting] = useState(false);
  const write = onWriteRepost ?? (() => setIsWriting(true));

  return (
    <>
      <PostActions
        {...row}
        post={post}
        isLiked={isLiked}
        isRepostDisabled={isReposting || !isAvailable}
        onLike={toggleLike}
        onRepost={() => (post.isReposted ? takeBack() : write(post))}
      />
      {isWriting ? <RepostComposer post={post} onClose={() => setIsWriting(false)} /> : null}
    </>
  );
}

/** The sheet in which a repost is written. */
export function RepostComposer({ post, onClose }: { post: Post; onClose: () => void }) {
  const { isReposting, publishRepost } = usePostRepost(post);
  return (
    <RepostSheet
      post={post}
      isPublishing={isReposting}
      onPublish={publishRepost}
      onClose={onClose}
    />
  );
}
