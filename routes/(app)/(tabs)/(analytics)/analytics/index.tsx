import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function AnalyticsRoute() {
  return <UpcomingScreen title="Статистика" isRoot />;
}
