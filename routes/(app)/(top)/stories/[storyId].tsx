import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function StoriesStoryidRoute() {
  return <UpcomingScreen title="История" />;
}
