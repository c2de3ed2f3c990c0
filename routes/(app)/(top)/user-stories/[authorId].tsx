import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function UserStoriesAuthoridRoute() {
  return <UpcomingScreen title="История" />;
}
