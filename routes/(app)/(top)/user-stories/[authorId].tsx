export { UserStoryViewerScreen as default } from '@/modules/user-stories/components/user-story-viewer-screen';
