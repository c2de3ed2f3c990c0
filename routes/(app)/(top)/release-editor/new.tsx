import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function ReleaseEditorNewRoute() {
  return <UpcomingScreen title="Новый релиз" />;
}
