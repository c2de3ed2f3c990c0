import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function NotificationsRoute() {
  return <UpcomingScreen title="Уведомления" />;
}
