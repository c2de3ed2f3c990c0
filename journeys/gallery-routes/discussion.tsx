export { DiscussionScreen as default } from '@/journeys/gallery/discussion-screen';
