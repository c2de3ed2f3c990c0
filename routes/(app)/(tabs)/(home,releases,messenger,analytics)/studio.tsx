import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function StudioRoute() {
  return <UpcomingScreen title="Студия" />;
}
