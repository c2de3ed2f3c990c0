import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function MessengerRoute() {
  return <UpcomingScreen title="Сообщения" isRoot />;
}
