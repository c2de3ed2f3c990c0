import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function NewsNewsidRoute() {
  return <UpcomingScreen title="Новости" />;
}
