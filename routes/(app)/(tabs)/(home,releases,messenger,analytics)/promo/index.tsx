import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function PromoRoute() {
  return <UpcomingScreen title="Промо" />;
}
