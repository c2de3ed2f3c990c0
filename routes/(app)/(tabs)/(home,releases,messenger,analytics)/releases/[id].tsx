export { ReleaseScreen as default } from '@/modules/releases/components/release-screen';
