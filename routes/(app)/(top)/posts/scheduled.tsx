import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function PostsScheduledRoute() {
  return <UpcomingScreen title="Отложенные посты" />;
}
