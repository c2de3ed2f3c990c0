import type { PostCommentsPage } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import { page } from '@/shared/api/promised-answer';

/** Of members' and of editorial posts alike. */
export const commentsPage = page<PostCommentsPage>(
  'comments[].id',
  'comments[].author',
  'comments[].replies?[*].id',
  'comments[].replies?[*].author',
);
