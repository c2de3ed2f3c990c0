export { NotificationsScreen as default } from '@/modules/notifications/components/notifications-screen';
