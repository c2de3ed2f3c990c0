import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function LinksRoute() {
  return <UpcomingScreen title="Dorudi Link" />;
}
