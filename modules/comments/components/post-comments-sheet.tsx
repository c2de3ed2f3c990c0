/*
 * Connects one post to its panel: the post that useListedPost gives for the list's copy supplies
 * the title count, the discussion and the id for the writing state.
 */
import { PostDiscussion } from '@/modules/comments/components/post-discussion';
import { useCommentWriting } from '@/modules/comments/lib/use-comment-writing';
import type { Post } from '@/modules/posts/lib/post';
import { useListedPost } from '@/modules/posts/lib/post-query';
import { PANEL_GUTTER, PanelSheet } from '@/shared/ui/panel-sheet';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

type PostCommentsSheetProps = {
  /** The post as the list has it. */
  feedPost: Post;
  onClose: () => void;
};

/** The discussion of a post over the list in which it stands. */
export function PostCommentsSheet({ feedPost, onClose }: PostCommentsSheetProps) {
  const post = useListedPost(feedPost);
  const writing = useCommentWriting(post.id);
  // isVisible does not change here: the owner opens the sheet by mounting it and hears through
  // onClose when to take it away.
  const transition = useOverlayTransition({ isVisible: true, onClose });

  return (
    <PanelSheet title="Комментарии" count={post.commentsCount} transition={transition}>
      <PostDiscussion post={post} writing={writing} gutter={PANEL_GUTTER} onLeave={onClose} />
    </PanelSheet>
  );
}
