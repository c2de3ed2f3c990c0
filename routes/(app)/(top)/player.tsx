export { FullPlayerScreen as default } from '@/modules/player/components/full-player-screen';
