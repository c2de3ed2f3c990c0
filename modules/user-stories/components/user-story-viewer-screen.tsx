/*
 * Opens the stories of the member named in the address. It finds the author's group in the shared
 * feed and shows the viewer once there are stories, and otherwise decides whether to wait or to
 * close.
 */
import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import { StoryFrame } from '@/modules/stories/components/story-frame';
import { useCloseViewer } from '@/modules/stories/lib/use-close-viewer';
import { useLastingStories } from '@/modules/stories/lib/use-lasting-stories';
import { UserStoryViewer } from '@/modules/user-stories/components/user-story-viewer';
import { findFirstUnseenIndex } from '@/modules/user-stories/lib/user-story-mappers';
import { useUserStoryGroups } from '@/modules/user-stories/lib/user-story-queries';
import { useAddressParams } from '@/shared/navigation/use-address-params';

/** The stories of one member, from the first that the reader hasn't seen. */
export function UserStoryViewerScreen() {
  const { authorId } = useAddressParams<{ authorId: string }>();
  // With a list at hand, an author without stories closes the screen only after fetching has
  // ended. Without a list, an error or unclear access closes it.
  const { data: groups, isError, isFetching } = useUserStoryGroups();
  const { isUnclear } = useCommunityAccess();
  // The argument is undefined both while the list loads and when this author has no group in it.
  const stories = useLastingStories(groups?.find(({ author }) => author.id === authorId)?.stories);
  // A story may be newer than the list that is there.
  const close = useCloseViewer(groups ? stories.length === 0 && !isFetching : isError || isUnclear);

  // The viewer requires at least one story, so it isn't mounted before that; the frame stands
  // meanwhile.
  return (
    <StoryFrame>
      {stories.length > 0 ? (
        <UserStoryViewer
          stories={stories}
          initialIndex={findFirstUnseenIndex(stories)}
          onClose={close}
        />
      ) : null}
    </StoryFrame>
  );
}
