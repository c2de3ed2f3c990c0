export { StoryViewerScreen as default } from '@/modules/stories/components/story-viewer-screen';
