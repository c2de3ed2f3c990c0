export { StudioScreen as default } from '@/modules/studio/components/studio-screen';
