import type { Family } from '@/server/core/family';
import { ecosystemPosts } from '@/server/posts/ecosystem-posts';
import { linkPreviews } from '@/server/posts/link-previews';
import { newPosts } from '@/server/posts/new-posts';
import { profilePosts } from '@/server/posts/profile-posts';
import { scheduledPosts } from '@/server/posts/scheduled-posts';

export const posts = {
  endpoints: {
    // Before the posts of members: its word stands where an id would.
    ...scheduledPosts,
    ...profilePosts,
    ...newPosts,
    ...ecosystemPosts,
    ...linkPreviews,
  },
} satisfies Family;
