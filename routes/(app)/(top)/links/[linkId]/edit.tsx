import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function LinksLinkidEditRoute() {
  return <UpcomingScreen title="Dorudi Link" />;
}
