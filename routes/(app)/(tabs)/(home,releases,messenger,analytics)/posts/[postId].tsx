import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function PostsPostidRoute() {
  return <UpcomingScreen title="Пост" />;
}
