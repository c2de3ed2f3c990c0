/*
 * Renders a shared screen under a fixed title; the id isn't read here.
 */
import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function ReleaseEditorIdRoute() {
  return <UpcomingScreen title="Редактор релиза" />;
}
