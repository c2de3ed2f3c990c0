/*
 * Plays one member's stories in sequence, photos by a timer and films by their own clock, and lays
 * the header, caption, reactions and overlays over them. `useStorySequence` holds the position and
 * the progress, and everything else is derived from the story at that position. Pauses by the
 * reader, an open overlay and unfinished loading are merged into one flag that stops both kinds of
 * playback. A finished story calls `showNext`, whichever clock ran it.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useMyUserId } from '@/modules/messenger/lib/direct-queries';
import { getProfileHref } from '@/modules/public-profile/lib/profile-href';
import { StoryCommentsSheet } from '@/modules/stories/components/story-comments-sheet';
import { StoryReaction, StoryReactions } from '@/modules/stories/components/story-reactions';
import { StoryStage } from '@/modules/stories/components/story-stage';
import { getStoryImageUrl, prefetchStoryImages } from '@/modules/stories/lib/story-images';
import { useStoryImageLayers } from '@/modules/stories/lib/use-story-image-layers';
import { useStoryPauses } from '@/modules/stories/lib/use-story-pauses';
import { useStorySequence, useStoryTimer } from '@/modules/stories/lib/use-story-sequence';
import { OwnStoryMenu } from '@/modules/user-stories/components/own-story-menu';
import { StoryVideo } from '@/modules/user-stories/components/story-video';
import { UserStoryHeader } from '@/modules/user-stories/components/user-story-header';
import { UserStoryViewersSheet } from '@/modules/user-stories/components/user-story-viewers-sheet';
import type { UserStoryView } from '@/modules/user-stories/lib/user-story-mappers';
import {
  useUserStoryComments,
  useUserStoryLike,
  useUserStoryViewRecord,
} from '@/modules/user-stories/lib/user-story-queries';
import { getApiFileUrl } from '@/shared/api/file-url';
import { useCurrentTime } from '@/shared/lib/use-current-time';
import { useDelayedFlag } from '@/shared/lib/use-delayed-flag';
import { useOpenInTab } from '@/shared/navigation/use-focus-layer';
import { CONTENT_GUTTER } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { EyeOpenIcon } from '@/shared/ui/icons/eye-open-icon';

/**
 * How often `now` moves on for the age in the header: every half minute.
 */
const CLOCK_MS = 30000;
const NEXT_COUNT = 3;
/**
 * A film that gets ready within this time shows no waiting sign, which avoids a flicker between
 * stories.
 */
const WAITING_DELAY_MS = 300;

/** It stays with the story that it was opened for, also when that is gone meanwhile. */
type Overlay = { kind: 'comments' | 'compose' | 'viewers' | 'menu'; story: UserStoryView };

type UserStoryViewerProps = {
  /** At least one. */
  stories: readonly UserStoryView[];
  /**
   * Must be a valid position in `stories`, since the current story is read by index without a
   * check.
   */
  initialIndex: number;
  onClose: () => void;
};

/** Plays the stories of one member. */
export function UserStoryViewer({ stories, initialIndex, onClose }: UserStoryViewerProps) {
  const openInTab = useOpenInTab();
  const now = useCurrentTime(CLOCK_MS);
  const myId = useMyUserId();
  // Kept here and not in the film, so the choice of sound carries over to the following stories.
  const [isMuted, setIsMuted] = useState(false);
  const [overlay, setOverlay] = useState<Overlay | null>(null);
  // Holds an id and not a flag, so it needs no reset. With film "a" ready, moving to film "b"
  // compares "a" with "b" and counts as not ready until "b" reports.
  const [readyFilmId, setReadyFilmId] = useState<string | null>(null);
  // Remembers the last failure only. Coming back to a film after another one has failed tries it
  // again.
  const [failedFilmId, setFailedFilmId] = useState<string | null>(null);
  const pauses = useStoryPauses();
  // `onClose` goes in as well, because the sequence may have to close the viewer itself.
  const sequence = useStorySequence({ ids: stories.map((each) => each.id), initialIndex, onClose });

  const { index, playCycle, progress, showNext } = sequence;
  // The assertion rests on `stories` having at least one entry and on `index` staying within it.
  const story = stories[index]!;
  const { id, author, mediaUrl, isVideo, caption, durationMs } = story;
  const isOwn = author.id === myId;
  const description = `История ${author.name}`;
  // A film passes null, as it has no picture to load here.
  const images = useStoryImageLayers(id, isVideo ? null : getStoryImageUrl(mediaUrl));
  // Null for a photo and also for a film that failed; the stage then shows a failure text for the
  // latter. Everything below treats a failed film like a photo, so the timer runs it for
  // `durationMs` and the sequence doesn't get stuck.
  const filmUrl = isVideo && failedFilmId !== id ? getApiFileUrl(mediaUrl) : null;
  // Without a film there is nothing to wait for, so this is true at once.
  const isFilmReady = filmUrl === null || readyFilmId === id;
  const isFilmSlow = useDelayedFlag(!isFilmReady, WAITING_DELAY_MS);
  // Loading counts as a pause, so no time of a story is spent before it can be seen.
  const isPaused = pauses.isPaused || overlay !== null || !isFilmReady || !images.isSettled;

  // Timer and film move the same `progress`. The timer therefore stands still as long as there is
  // a film, or the two would overwrite each other and `showNext` could come from both.
  useStoryTimer({
    ...sequence,
    durationMs,
    // A film tells the time itself.
    isPaused: isPaused || filmUrl !== null,
    onFinish: showNext,
  });
  // One's own views aren't recorded, so null goes in. The hook itself is still called on each
  // render, as React requires.
  useUserStoryViewRecord(isOwn ? null : story);
  // Prepares the pictures of the next three stories, leaving films out. At index 2 of 10 the slice
  // is positions 3, 4 and 5; if 4 is a film, two pictures are fetched. Near the end the slice is
  // shorter, and at the last story it is empty.
  useEffect(() => {
    const next = stories.slice(index + 1, index + 1 + NEXT_COUNT);
    prefetchStoryImages(next.filter((each) => !each.isVideo).map((each) => each.mediaUrl));
  }, [stories, index]);

  const openProfile = (profileKey: string) => openInTab(getProfileHref(profileKey));
  // Stores the story on show now, so the overlay keeps its subject. Setting any overlay also
  // pauses playback.
  const open = (kind: Overlay['kind']) => setOverlay({ kind, story });
  const closeOverlay = () => setOverlay(null);

  // The film's key joins the id and `playCycle`, so both another story and a replay of the same
  // one mount a new player. The caption is keyed by id to start from its top for each story. Since
  // all stories here are by one author, `isOwn` also holds for the overlay's story. Deleting a
  // story closes the whole viewer, while closing the menu only removes the overlay and lets
  // playback go on.
  return (
    <>
      <StoryStage
        sequence={sequence}
        count={stories.length}
        storyId={id}
        description={description}
        images={images}
        film={
          filmUrl ? (
            <StoryVideo
              key={`${id} ${playCycle}`}
              url={filmUrl}
              description={description}
              isPaused={isPaused}
              isMuted={isMuted}
              onSettled={() => setReadyFilmId(id)}
              onFailed={() => setFailedFilmId(id)}
              onProgress={(share) => progress.set(share)}
              onEnded={showNext}
            />
          ) : isVideo ? (
            <View style={styles.failure}>
              <AppText style={styles.failureText}>Не получилось включить видео</AppText>
            </View>
          ) : null
        }
        isWaiting={images.isSlow || isFilmSlow}
        header={
          <UserStoryHeader
            story={story}
            now={now}
            pauses={pauses}
            isMuted={filmUrl ? isMuted : null}
            onOpenAuthor={() => openProfile(author.profileKey)}
            onToggleSound={() => setIsMuted(!isMuted)}
            onOpenMenu={isOwn ? () => open('menu') : undefined}
            onClose={onClose}
          />
        }
        onHold={pauses.hold}
      >
        {caption ? (
          <ScrollView key={id} style={styles.caption}>
            <AppText selectable>{caption}</AppText>
          </ScrollView>
        ) : null}
        <UserStoryActions
          story={story}
          isOwnStory={isOwn}
          onOpenComments={(isWriting) => open(isWriting ? 'compose' : 'comments')}
          onOpenViewers={() => open('viewers')}
        />
      </StoryStage>
      {overlay?.kind === 'comments' || overlay?.kind === 'compose' ? (
        <UserStoryComments
          storyId={overlay.story.id}
          isComposerFocused={overlay.kind === 'compose'}
          canDeleteAnyComment={isOwn}
          onClose={closeOverlay}
        />
      ) : null}
      {overlay?.kind === 'viewers' ? (
        <UserStoryViewersSheet
          storyId={overlay.story.id}
          viewsCount={overlay.story.viewsCount}
          onOpenProfile={openProfile}
          onClose={closeOverlay}
        />
      ) : null}
      {overlay?.kind === 'menu' ? (
        <OwnStoryMenu storyId={overlay.story.id} onDeleted={onClose} onClose={closeOverlay} />
      ) : null}
    </>
  );
}

type UserStoryActionsProps = {
  story: UserStoryView;
  isOwnStory: boolean;
  /**
   * True when the reader asked to write, which opens the same sheet with its composer focused.
   */
  onOpenComments: (isWriting: boolean) => void;
  onOpenViewers: () => void;
};

function UserStoryActions({
  story,
  isOwnStory,
  onOpenComments,
  onOpenViewers,
}: UserStoryActionsProps) {
  // Asked for here already, so the comments of the current story are loading before the sheet is
  // opened.
  const { comments } = useUserStoryComments(story.id);
  // The length of the loaded list is preferred; until it is there, the count that came with the
  // story stands in. A loaded empty list gives 0 and doesn't fall back. The count of viewers is
  // added for the author only.
  return (
    <StoryReactions
      like={story}
      commentsCount={comments.data?.length ?? story.commentsCount}
      onLike={useUserStoryLike(story)}
      onOpenComments={onOpenComments}
    >
      {isOwnStory ? (
        <StoryReaction
          icon={EyeOpenIcon}
          label="Кто смотрел"
          count={story.viewsCount}
          onPress={onOpenViewers}
        />
      ) : null}
    </StoryReactions>
  );
}

type UserStoryCommentsProps = {
  storyId: string;
  isComposerFocused: boolean;
  canDeleteAnyComment: boolean;
  onClose: () => void;
};

/**
 * A component of its own, so that the hook runs only while the sheet is open and for the overlay's
 * story. The remaining props pass to the sheet unchanged.
 */
const UserStoryComments = ({ storyId, ...sheet }: UserStoryCommentsProps) => (
  <StoryCommentsSheet {...sheet} controller={useUserStoryComments(storyId)} />
);

/**
 * A caption takes the height of its text up to 140 and scrolls beyond that, so a long one doesn't
 * cover the story.
 */
const styles = StyleSheet.create({
  failure: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    paddingHorizontal: CONTENT_GUTTER,
  },
  failureText: { textAlign: 'center' },
  caption: { flexGrow: 0, maxHeight: 140 },
});
