import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function SettingsVerificationRoute() {
  return <UpcomingScreen title="Верификация" />;
}
