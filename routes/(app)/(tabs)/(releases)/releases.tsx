/*
 * Shows the shared `UpcomingScreen` as a root, titled as the release catalogue.
 */
import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function ReleasesRoute() {
  return <UpcomingScreen title="Каталог релизов" isRoot />;
}
