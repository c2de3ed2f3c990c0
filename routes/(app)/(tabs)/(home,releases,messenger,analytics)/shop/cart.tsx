import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function ShopCartRoute() {
  return <UpcomingScreen title="Корзина" />;
}
