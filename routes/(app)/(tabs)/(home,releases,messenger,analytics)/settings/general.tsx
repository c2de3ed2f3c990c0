import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function SettingsGeneralRoute() {
  return <UpcomingScreen title="Основные" />;
}
