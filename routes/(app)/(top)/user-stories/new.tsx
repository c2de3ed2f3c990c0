export { UserStoryComposerScreen as default } from '@/modules/user-stories/components/user-story-composer-screen';
