import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function PaymentsRoute() {
  return <UpcomingScreen title="Платежи" />;
}
