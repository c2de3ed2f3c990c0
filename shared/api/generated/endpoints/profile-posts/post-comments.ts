import type { NumberedPage } from '@/shared/api/envelope';
import type { PostAuthorDto } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import { page } from '@/shared/api/promised-answer';

/** A comment with all replies under it, to any depth. */
export type PostCommentDto = {
  id: string;
  /** HTML. */
  content: string;
  createdAt: string;
  isEdited: boolean;
  likesCount: number;
  isLiked: boolean;
  mediaUrl: string | null;
  author: PostAuthorDto;
  replies: PostCommentDto[];
};

export type PostCommentsPage = NumberedPage<'comments', PostCommentDto>;

/** Of members' and of editorial posts alike. */
export const commentsPage = page<PostCommentsPage>(
  'comments[].id',
  'comments[].author',
  'comments[].replies?[].author',
  'comments[].replies?[].replies?[]',
);
