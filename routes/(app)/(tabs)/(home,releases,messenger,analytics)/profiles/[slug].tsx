export { ProfileScreen as default } from '@/modules/public-profile/components/profile-screen';
