import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function SettingsPublicProfileRoute() {
  return <UpcomingScreen title="Публичный профиль" />;
}
