import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function KnowledgeArticleidRoute() {
  return <UpcomingScreen title="База знаний" />;
}
