import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function UserStoriesNewRoute() {
  return <UpcomingScreen title="Новая история" />;
}
