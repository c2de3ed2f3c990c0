import { useState } from 'react';

import { useIsScreenWatched } from '@/shared/navigation/use-is-screen-watched';

/** What holds a story besides its media and its sheets: a finger, the button, another window in front. */
export function useStoryPauses() {
  const isWatched = useIsScreenWatched();
  const [isHeld, setIsHeld] = useState(false);
  const [isPausedByButton, setIsPausedByButton] = useState(false);

  return {
    isPaused: !isWatched || isHeld || isPausedByButton,
    isPausedByButton,
    togglePause: () => setIsPausedByButton((isPaused) => !isPaused),
    hold: setIsHeld,
  };
}

export type StoryPauses = ReturnType<typeof useStoryPauses>;
