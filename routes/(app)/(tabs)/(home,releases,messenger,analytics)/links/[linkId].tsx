import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function LinksLinkidRoute() {
  return <UpcomingScreen title="Dorudi Link" />;
}
