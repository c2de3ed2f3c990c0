import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function ProfilesSlugRoute() {
  return <UpcomingScreen title="Профиль" />;
}
