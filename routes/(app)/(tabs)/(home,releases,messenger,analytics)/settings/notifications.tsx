import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function SettingsNotificationsRoute() {
  return <UpcomingScreen title="Уведомления" />;
}
