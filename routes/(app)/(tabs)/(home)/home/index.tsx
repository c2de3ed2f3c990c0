import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function HomeRoute() {
  return <UpcomingScreen title="Обзор" isRoot />;
}
