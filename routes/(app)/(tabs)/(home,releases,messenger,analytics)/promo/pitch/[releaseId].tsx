export { PitchingScreen as default } from '@/modules/promo/components/pitching-screen';
