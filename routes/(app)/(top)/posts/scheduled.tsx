export { ScheduledPostsScreen as default } from '@/modules/scheduled-posts/components/scheduled-posts-screen';
