export { HomeScreen as default } from '@/modules/home/components/home-screen';
