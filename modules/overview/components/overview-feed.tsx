import { PostFeed } from '@/modules/feed/components/post-feed';
import { useLatestPosts } from '@/modules/overview/lib/latest-posts';

export const OverviewFeed = () => (
  <PostFeed
    feed={useLatestPosts()}
    header={<></>}
    emptyTitle="Пока нет постов"
    emptyText="Здесь появится всё самое интересное"
    errorMessage="Ошибка загрузки обзора"
  />
);
