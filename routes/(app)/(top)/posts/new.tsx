import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function PostsNewRoute() {
  return <UpcomingScreen title="Новый пост" />;
}
