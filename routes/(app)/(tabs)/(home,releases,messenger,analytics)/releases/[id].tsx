import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function ReleasesIdRoute() {
  return <UpcomingScreen title="Релиз" />;
}
