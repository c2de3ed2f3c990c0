/*
 * Lists the scheduled posts and opens an edit sheet or a confirmation over the list. A press in a
 * row stores the kind of overlay together with the post, the kind picks a component from a table,
 * and closing resets the state to null. The list comes from a query and is adapted to `PagedList`.
 * The overlays run their own commands, so this screen handles neither their progress nor their
 * errors.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { CabinetScreen } from '@/modules/cabinet/components/cabinet-screen';
import {
  DeleteScheduledDialog,
  PublishNowDialog,
} from '@/modules/scheduled-posts/components/scheduled-post-dialogs';
import { ScheduledPostEditSheet } from '@/modules/scheduled-posts/components/scheduled-post-edit-sheet';
import { ScheduledPostRow } from '@/modules/scheduled-posts/components/scheduled-post-row';
import { useScheduledPosts } from '@/modules/scheduled-posts/lib/scheduled-posts-queries';
import type { ScheduledPost } from '@/shared/api/generated/endpoints/scheduled-posts/scheduled-posts';
import { toPagedList } from '@/shared/api/whole-list';
import { PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { CalendarSolidIcon } from '@/shared/ui/icons/calendar-solid-icon';
import { PagedList } from '@/shared/ui/paged-list';
import { PillAction } from '@/shared/ui/pill-action';
import { QuietEmpty } from '@/shared/ui/quiet-empty';
import { Spinner } from '@/shared/ui/spinner';

/**
 * The three components accept the same `post` and `onClose`, which is what lets one JSX element
 * stand for any of them. A new overlay has to keep to these props.
 */
const OVERLAYS = {
  edit: ScheduledPostEditSheet,
  publish: PublishNowDialog,
  delete: DeleteScheduledDialog,
};

/** The posts of the signed-in user that wait for their time. */
export function ScheduledPostsScreen() {
  const router = useRouter();
  const posts = useScheduledPosts();
  // Kind and post sit in one state, so they can't disagree and two overlays can't be open at once.
  // The post is the object from the moment of the press; a later refetch of the list doesn't
  // replace it.
  const [opened, setOpened] = useState<{
    kind: keyof typeof OVERLAYS;
    post: ScheduledPost;
  } | null>(null);
  // The capital letter is needed: JSX would take a lower-case name for a built-in element. It is
  // null while nothing is open.
  const Overlay = opened && OVERLAYS[opened.kind];

  // The overlay is rendered beside the list and not inside a row, so it stays mounted when its
  // post drops out of the list, as after publishing or deleting. It unmounts on closing, so the
  // edit sheet starts from fresh values each time it opens.
  return (
    <CabinetScreen title="Запланированные посты" isSectionHeader gutter={PAGE_GUTTER}>
      <PagedList
        list={toPagedList(posts, posts.queryKey)}
        rows={posts.data}
        getKey={({ id }) => id}
        renderRow={(post) => (
          <ScheduledPostRow
            post={post}
            onEdit={() => setOpened({ kind: 'edit', post })}
            onPublish={() => setOpened({ kind: 'publish', post })}
            onDelete={() => setOpened({ kind: 'delete', post })}
          />
        )}
        waiting={<Spinner />}
        waitingDelay={0}
        empty={
          <QuietEmpty icon={CalendarSolidIcon} title="Запланированных постов нет">
            <PillAction
              isInline
              tone="accent"
              label="Создать пост"
              onPress={() => router.push('/posts/new')}
            />
          </QuietEmpty>
        }
        errorMessage="Не удалось загрузить запланированные посты"
        gutter={PAGE_GUTTER}
        rowGap={SPACE.md}
        topSpace={SPACE.md}
      />
      {opened && Overlay ? <Overlay post={opened.post} onClose={() => setOpened(null)} /> : null}
    </CabinetScreen>
  );
}
