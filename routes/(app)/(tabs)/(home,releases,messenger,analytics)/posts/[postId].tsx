export { PostScreen as default } from '@/modules/posts/components/post-screen';
