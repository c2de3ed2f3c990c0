import { UpcomingScreen } from '@/modules/cabinet/components/upcoming-screen';

export default function KnowledgeRoute() {
  return <UpcomingScreen title="База знаний" />;
}
