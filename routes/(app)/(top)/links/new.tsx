/*
 * Shows the shared `UpcomingScreen` under its own title, without `isRoot`.
 */
import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function LinksNewRoute() {
  return <UpcomingScreen title="Dorudi Link" />;
}
