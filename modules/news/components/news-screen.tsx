/*
 * Puts the news feed inside the cabinet screen, under a section header.
 */
import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { NewsFeed } from '@/modules/news/components/news-feed';

export const NewsScreen = () => (
  <CabinetScreen title="Новости" isSectionHeader>
    <NewsFeed />
  </CabinetScreen>
);
