import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function PromoPitchReleaseidRoute() {
  return <UpcomingScreen title="Питчинг" />;
}
