import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function MessengerDirectConversationidRoute() {
  return <UpcomingScreen title="Директ" />;
}
