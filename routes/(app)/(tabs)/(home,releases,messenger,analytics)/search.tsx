import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function SearchRoute() {
  return <UpcomingScreen title="Поиск" />;
}
