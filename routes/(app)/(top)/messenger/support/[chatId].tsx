import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function MessengerSupportChatidRoute() {
  return <UpcomingScreen title="Поддержка" />;
}
