export { NotificationSettingsScreen as default } from '@/modules/settings/components/notification-settings-screen';
