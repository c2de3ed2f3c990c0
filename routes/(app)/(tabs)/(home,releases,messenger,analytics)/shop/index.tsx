import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function ShopRoute() {
  return <UpcomingScreen title="Магазин" />;
}
