export { PostComposerScreen as default } from '@/modules/post-composer/components/post-composer-screen';
