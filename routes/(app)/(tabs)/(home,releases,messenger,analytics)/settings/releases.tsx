import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function SettingsReleasesRoute() {
  return <UpcomingScreen title="Запросы на релизы" />;
}
