import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import { useLatestPosts } from '@/modules/home/lib/latest-posts';
import { PostCard } from '@/modules/posts/components/post-card';
import { useCurrentTime } from '@/shared/lib/use-current-time';
import { PagedList } from '@/shared/ui/paged-list';
import { Spinner } from '@/shared/ui/spinner';

const CLOCK_MS = 30000;

export function HomeScreen() {
  const list = useLatestPosts();
  const now = useCurrentTime(CLOCK_MS);

  return (
    <CabinetScreen title="Обзор" isRoot>
      <PagedList
        list={list}
        rows={list.data}
        getKey={({ id }) => id}
        renderRow={(post) => <PostCard feedPost={post} now={now} isAuthorLinked />}
        waiting={<Spinner />}
        empty={null}
        errorMessage="Не удалось загрузить публикации"
      />
    </CabinetScreen>
  );
}
