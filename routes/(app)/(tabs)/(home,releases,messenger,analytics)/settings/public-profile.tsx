export { PublicProfileSettingsScreen as default } from '@/modules/settings/components/public-profile-settings-screen';
