/*
 * Renders a shared screen under a fixed title and passes nothing else.
 */
import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function PlayerRoute() {
  return <UpcomingScreen title="Плеер" />;
}
