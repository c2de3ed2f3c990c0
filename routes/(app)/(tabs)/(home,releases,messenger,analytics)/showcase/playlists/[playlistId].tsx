import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function ShowcasePlaylistsPlaylistidRoute() {
  return <UpcomingScreen title="Плейлист" />;
}
