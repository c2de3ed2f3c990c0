import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import {
  Easing,
  ReduceMotion,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { getStorySwipe, type StorySwipe } from '@/modules/stories/lib/story-view';

/** How far a finger travels before it drags. */
export const DRAG_START = 20;
const DRAG_RETURN = { duration: 200, easing: Easing.out(Easing.cubic) };

type StorySequenceOptions = {
  /** Of all stories in their order: at least one. */
  ids: readonly string[];
  /** Read once. */
  initialIndex: number;
  /** Leaves the viewer. */
  onClose: () => void;
};

/** Which of several stories is on show, and the ways from one to another. */
export function useStorySequence({ ids, initialIndex, onClose }: StorySequenceOptions) {
  const { width } = useWindowDimensions();
  const [position, setPosition] = useState({
    storyId: ids[initialIndex]!,
    index: initialIndex,
    playCycle: 0,
  });
  const progress = useSharedValue(0);
  const dragOffset = useSharedValue(0);
  // Stories come and go while the viewer is open. The one on show stays, or the next takes its place.
  const place = ids.indexOf(position.storyId);
  const index = place < 0 ? Math.min(position.index, ids.length - 1) : place;
  const storyId = ids[index]!;
  const { playCycle } = position;

  const show = (next: number) =>
    setPosition({
      storyId: ids[next]!,
      index: next,
      playCycle: next === index ? playCycle + 1 : playCycle,
    });
  const showNext = () => (index >= ids.length - 1 ? onClose() : show(index + 1));
  const showPrevious = () => show(Math.max(0, index - 1));

  const finishSwipe = (swipe: StorySwipe) => {
    if (swipe === 'close') onClose();
    if (swipe === 'next') showNext();
    if (swipe === 'previous') showPrevious();
  };

  // Not at the press: a film that is about to go may still report how far it has played.
  useLayoutEffect(() => progress.set(0), [storyId, playCycle, progress]);

  const swipe = Gesture.Pan()
    .activeOffsetX([-DRAG_START, DRAG_START])
    .activeOffsetY([-DRAG_START, DRAG_START])
    .onUpdate(({ translationY }) => dragOffset.set(Math.max(0, translationY)))
    .onEnd((pan) => {
      dragOffset.set(withTiming(0, DRAG_RETURN));
      scheduleOnRN(finishSwipe, getStorySwipe(pan));
    });

  return {
    index,
    storyId,
    /** Counts how often the same story began anew: what plays by itself begins anew with it. */
    playCycle,
    /** The share of the story that has run, for the UI thread. */
    progress,
    showNext,
    swipe,
    dragStyle: useAnimatedStyle(() => ({ transform: [{ translateY: dragOffset.get() }] })),
    /** `x` counts from the left edge of the window; without a place the next story follows. */
    switchByTap: (x?: number) => (x !== undefined && x < width / 3 ? showPrevious() : showNext()),
  };
}

export type StorySequence = ReturnType<typeof useStorySequence>;

type StoryTimerOptions = {
  progress: SharedValue<number>;
  storyId: string;
  playCycle: number;
  durationMs: number;
  isPaused: boolean;
  onFinish: () => void;
};

/** Runs the time of a story. A pause keeps what has run. */
export function useStoryTimer({
  progress,
  storyId,
  playCycle,
  durationMs,
  isPaused,
  onFinish,
}: StoryTimerOptions): void {
  const finish = useEffectEvent(onFinish);

  useEffect(() => {
    if (isPaused) return undefined;
    let isCurrent = true;
    // The report comes from another thread: the user may have moved on meanwhile.
    const finishStory = () => {
      if (isCurrent) finish();
    };
    // Read over there: here the value may still be that of the last story.
    progress.modify((done) => {
      'worklet';
      const rest = {
        duration: (1 - done) * durationMs,
        easing: Easing.linear,
        // It tells the time: without motion, all stories would be over at once.
        reduceMotion: ReduceMotion.Never,
      };
      return withTiming(1, rest, (hasEnded) => {
        'worklet';
        if (hasEnded) scheduleOnRN(finishStory);
      });
    });
    return () => {
      isCurrent = false;
      // Over there as well: `cancelAnimation` would bring back what it last read here.
      progress.modify((done) => {
        'worklet';
        return done;
      });
    };
  }, [isPaused, storyId, playCycle, durationMs, progress]);
}
