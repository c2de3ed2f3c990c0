export { ReleasesScreen as default } from '@/modules/releases/components/releases-screen';
