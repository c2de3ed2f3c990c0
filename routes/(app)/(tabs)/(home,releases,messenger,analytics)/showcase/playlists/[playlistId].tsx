export { PlaylistScreen as default } from '@/modules/showcase/components/playlist-screen';
