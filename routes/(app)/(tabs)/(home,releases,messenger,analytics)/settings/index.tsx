import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function SettingsRoute() {
  return <UpcomingScreen title="Настройки" />;
}
