import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function NewsRoute() {
  return <UpcomingScreen title="Новости" />;
}
