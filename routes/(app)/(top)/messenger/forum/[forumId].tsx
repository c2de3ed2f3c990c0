import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function MessengerForumForumidRoute() {
  return <UpcomingScreen title="Форум" />;
}
