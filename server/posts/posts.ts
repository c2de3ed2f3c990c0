import type { Family } from '@/server/core/family';
import { ecosystemPosts } from '@/server/posts/ecosystem-posts';
import { profilePosts } from '@/server/posts/profile-posts';

export const posts = { endpoints: { ...profilePosts, ...ecosystemPosts } } satisfies Family;
