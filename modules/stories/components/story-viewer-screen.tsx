/*
 * Opens the story that the address names and plays on from there through the list of active
 * stories. The outer screen waits until that story turns up in the list, and only then mounts the
 * viewer, which stays mounted from then on. The viewer ties together the sequence, the timer, the
 * pauses and the picture layers: the index from the sequence picks the story, and the timer moves
 * the sequence on when it finishes. Comments open as a sheet above the stage and hold the timer
 * while they are there.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useCommunityAccess } from '@/modules/account/lib/use-community-access';
import { getMentionedProfileHref } from '@/modules/public-profile/lib/profile-href';
import { StoryButton, StoryPauseButton } from '@/modules/stories/components/story-buttons';
import { StoryCommentsSheet } from '@/modules/stories/components/story-comments-sheet';
import { StoryFrame } from '@/modules/stories/components/story-frame';
import { StoryReactions } from '@/modules/stories/components/story-reactions';
import { StoryStage } from '@/modules/stories/components/story-stage';
import { getStoryImageUrl, prefetchStoryImages } from '@/modules/stories/lib/story-images';
import {
  useActiveStories,
  useStoryComments,
  useStoryLike,
  useStoryViewRecord,
} from '@/modules/stories/lib/story-queries';
import type { StoryView } from '@/modules/stories/lib/story-view';
import { useCloseViewer } from '@/modules/stories/lib/use-close-viewer';
import { useLastingStories } from '@/modules/stories/lib/use-lasting-stories';
import { useStoryImageLayers } from '@/modules/stories/lib/use-story-image-layers';
import { useStoryPauses } from '@/modules/stories/lib/use-story-pauses';
import { useStorySequence, useStoryTimer } from '@/modules/stories/lib/use-story-sequence';
import { formatRelativeTime } from '@/shared/lib/format-relative-time';
import { useCurrentTime } from '@/shared/lib/use-current-time';
import { useAddressParams } from '@/shared/navigation/use-address-params';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';
import { AppText } from '@/shared/ui/app-text';
import { ArrowUpRightIcon } from '@/shared/ui/icons/arrow-up-right-icon';
import { XmarkSolidIcon } from '@/shared/ui/icons/xmark-solid-icon';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { RichText } from '@/shared/ui/rich-text';

const CLOCK_MS = 30000;
/**
 * How many coming stories have their pictures fetched ahead.
 */
const NEXT_COUNT = 3;

/** The house's stories, from the one that the address names. */
export function StoryViewerScreen() {
  // The value "1" for comments opens the discussion together with the story.
  const { storyId, comments } = useAddressParams<{ storyId: string; comments?: string }>();
  // With a list at hand, the viewer gives up only when the story is missing and no fetch is
  // running that might still bring it. Without a list, only an error makes it give up.
  const { data, isError, isFetching } = useActiveStories();
  const stories = useLastingStories(data);
  // It is -1 while the list is loading and when the story isn't in it.
  const index = stories.findIndex(({ id }) => id === storyId);
  // Once open, the viewer goes on whatever becomes of the story that it was opened with.
  const [isOpened, setIsOpened] = useState(false);
  // Set during render, so React renders again at once instead of first showing the spinner. The
  // check for isOpened stops this from looping, and nothing sets it back to false.
  if (index >= 0 && !isOpened) setIsOpened(true);
  // A story may be newer than the list that is there.
  const close = useCloseViewer(data ? !isOpened && !isFetching : isError);

  // Until the viewer opens, the frame gets null and shows its spinner. Afterwards the named story
  // may leave the list and the index become -1, which Math.max turns into 0 to keep it a valid
  // position.
  return (
    <StoryFrame>
      {isOpened ? (
        <StoryViewer
          stories={stories}
          initialIndex={Math.max(0, index)}
          isCommentsOpenAtStart={comments === '1'}
          onClose={close}
        />
      ) : null}
    </StoryFrame>
  );
}

type StoryViewerProps = {
  /** At least one. */
  stories: readonly StoryView[];
  /**
   * Must point at an existing story, as it is used without a check.
   */
  initialIndex: number;
  isCommentsOpenAtStart: boolean;
  onClose: () => void;
};

/** It stays with the story that it was opened for, also when that is gone meanwhile. */
type OpenComments = { storyId: string; isWriting: boolean };

/**
 * Reads the current story from the list on every render, so a refreshed list shows at once. The
 * comments keep their own story id and don't follow the sequence.
 */
function StoryViewer({ stories, initialIndex, isCommentsOpenAtStart, onClose }: StoryViewerProps) {
  const openInTab = useOpenInTab();
  const now = useCurrentTime(CLOCK_MS);
  const { isBlocked } = useCommunityAccess();
  // The initial value counts on the first render only: closing the sheet doesn't bring it back,
  // although the address still asks for it.
  const [comments, setComments] = useState<OpenComments | null>(
    isCommentsOpenAtStart ? { storyId: stories[initialIndex]!.id, isWriting: false } : null,
  );
  const pauses = useStoryPauses();
  const sequence = useStorySequence({ ids: stories.map(({ id }) => id), initialIndex, onClose });
  const { index } = sequence;
  // Relies on the sequence keeping its index within the list, which is never empty here.
  const story = stories[index]!;
  const { title, description, linkedPostId, durationMs } = story;
  const images = useStoryImageLayers(story.id, getStoryImageUrl(story.imageUrl));

  // Time stands still for any of three reasons: a pause from the button or a hold, an open comment
  // sheet, or a picture that hasn't settled yet. Without the last one a slow picture would use up
  // its time before it is seen.
  useStoryTimer({
    ...sequence,
    durationMs,
    isPaused: pauses.isPaused || comments !== null || !images.isSettled,
    onFinish: sequence.showNext,
  });
  useStoryViewRecord(story);
  useEffect(() => {
    // With 10 stories and index 5 this takes 6, 7 and 8, then 4 from the line below. Near the end
    // slice simply returns fewer.
    const next = stories.slice(index + 1, index + 1 + NEXT_COUNT);
    // At index 0 both bounds are 0 and the result is empty. Without Math.max the start would be
    // -1, which slice counts from the end.
    const previous = stories.slice(Math.max(0, index - 1), index);
    prefetchStoryImages([...next, ...previous].map(({ imageUrl }) => imageUrl));
  }, [stories, index]);

  // The sheet is a sibling of the stage, so touches on it don't reach the gestures that switch
  // stories. The description is keyed by story, which makes each one start scrolled to the top.
  // Blocked readers get no handler for mentions.
  return (
    <>
      <StoryStage
        sequence={sequence}
        count={stories.length}
        storyId={story.id}
        description={title}
        images={images}
        isWaiting={images.isSlow}
        header={
          <>
            <View style={styles.time}>
              <AppText variant="captionStrong">{formatRelativeTime(story.createdAt, now)}</AppText>
            </View>
            <StoryPauseButton {...pauses} />
            <StoryButton icon={XmarkSolidIcon} accessibilityLabel="Закрыть" onPress={onClose} />
          </>
        }
        onHold={pauses.hold}
      >
        <View style={styles.title}>
          <AppText role="heading" variant="cardTitle">
            {title}
          </AppText>
        </View>
        {description ? (
          <ScrollView key={story.id} style={styles.description}>
            <RichText
              html={description}
              variant="callout"
              tone="secondary"
              keepsLineBreaks
              highlightsPlainText
              onMentionPress={
                isBlocked ? undefined : (handle) => openInTab(getMentionedProfileHref(handle))
              }
            />
          </ScrollView>
        ) : null}
        {linkedPostId ? (
          <QuietChip
            isInline
            isOnCover
            icon={ArrowUpRightIcon}
            label="Перейти к посту"
            onPress={() =>
              openInTab({
                pathname: '/posts/[postId]',
                params: { postId: linkedPostId, type: 'ecosystem' },
              })
            }
            style={styles.chip}
          />
        ) : null}
        <StoryActions
          story={story}
          onOpenComments={(isWriting) => setComments({ storyId: story.id, isWriting })}
        />
      </StoryStage>
      {comments ? (
        <EditorialStoryComments
          storyId={comments.storyId}
          isComposerFocused={comments.isWriting}
          onClose={() => setComments(null)}
        />
      ) : null}
    </>
  );
}

type StoryActionsProps = { story: StoryView; onOpenComments: (isWriting: boolean) => void };

/**
 * Both hooks depend on the story on show, so the like and the count change with it. The like
 * handler comes from a hook called within the JSX; it must stay unconditional.
 */
function StoryActions({ story, onOpenComments }: StoryActionsProps) {
  const { isBlocked } = useCommunityAccess();
  // Used for the count alone, which is 0 until the comments have loaded.
  const { comments } = useStoryComments(story.id);
  return (
    <StoryReactions
      like={story}
      commentsCount={comments.data?.length ?? 0}
      isReadOnly={isBlocked}
      onLike={useStoryLike(story)}
      onOpenComments={onOpenComments}
    />
  );
}

type EditorialStoryCommentsProps = {
  /**
   * The story that the sheet was opened for, which may differ from the one on show.
   */
  storyId: string;
  isComposerFocused: boolean;
  onClose: () => void;
};

/**
 * Mounted only while the sheet is open, and that gives the hook a fixed place to run with the
 * sheet's own story id. canDeleteAnyComment isn't passed, so readers can delete only their own
 * comments here.
 */
function EditorialStoryComments({ storyId, ...sheet }: EditorialStoryCommentsProps) {
  const { isBlocked } = useCommunityAccess();
  return (
    <StoryCommentsSheet {...sheet} controller={useStoryComments(storyId)} isReadOnly={isBlocked} />
  );
}

/**
 * A long description scrolls within 140, and flexGrow 0 keeps a short one from taking more height
 * than its text.
 */
const styles = StyleSheet.create({
  // Taps go through what can't be pressed.
  time: { flex: 1, pointerEvents: 'none' },
  title: { pointerEvents: 'none' },
  description: { flexGrow: 0, maxHeight: 140 },
  chip: { alignSelf: 'flex-start' },
});
