import { useState } from 'react';

import { useIsStoryShown } from '@/modules/stories/lib/use-story-sequence';

/** What holds a story besides its media and its sheets: a finger, the button, another window in front. */
export function useStoryPauses() {
  const isShown = useIsStoryShown();
  const [isHeld, setIsHeld] = useState(false);
  const [isPausedByButton, setIsPausedByButton] = useState(false);

  return {
    isPaused: !isShown || isHeld || isPausedByButton,
    isPausedByButton,
    togglePause: () => setIsPausedByButton((isPaused) => !isPaused),
    hold: setIsHeld,
  };
}

export type StoryPauses = ReturnType<typeof useStoryPauses>;
