export { GeneralSettingsScreen as default } from '@/modules/settings/components/general-settings-screen';
