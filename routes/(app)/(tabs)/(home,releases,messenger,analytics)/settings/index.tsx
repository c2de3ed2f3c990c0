export { SettingsScreen as default } from '@/modules/settings/components/settings-screen';
