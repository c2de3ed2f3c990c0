import { useEffect, useState } from 'react';
import { Easing, useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { blurFieldBehind } from '@/shared/lib/blur-field-behind';
import { OVERLAY_ENTER_MS, OVERLAY_EXIT_MS } from '@/shared/theme/motion';

const ENTER = { duration: OVERLAY_ENTER_MS, easing: Easing.out(Easing.cubic) };
const EXIT = { duration: OVERLAY_EXIT_MS, easing: Easing.in(Easing.cubic) };

export type OverlayTransition = {
  /** From 0, hidden, to 1, fully shown. */
  progress: SharedValue<number>;
  /** Moves the overlay out, then tells its owner by `onClose`. */
  dismiss: () => void;
  /** The overlay's window exists exactly while this is true. */
  isShown: boolean;
};

type OverlayTransitionOptions = {
  isVisible: boolean;
  /** Follows a `dismiss` only; an owner that closes the overlay itself knows it already. */
  onClose: () => void;
};

export function useOverlayTransition({
  isVisible,
  onClose,
}: OverlayTransitionOptions): OverlayTransition {
  const progress = useSharedValue(0);
  const [lastVisible, setLastVisible] = useState(isVisible);
  const [isLeaving, setIsLeaving] = useState(false);
  // Takes the window away even when the owner leaves its flag on: it would lie over the screen
  // unseen and take every touch.
  const [isDismissed, setIsDismissed] = useState(false);

  if (isVisible !== lastVisible) {
    setLastVisible(isVisible);
    setIsLeaving(!isVisible && !isDismissed);
    setIsDismissed(false);
  }

  useEffect(() => {
    if (isVisible) {
      blurFieldBehind();
      progress.set(withTiming(1, ENTER));
    } else {
      progress.set(
        withTiming(0, EXIT, (hasEnded) => {
          if (hasEnded) scheduleOnRN(setIsLeaving, false);
        }),
      );
    }
  }, [isVisible, progress]);

  const reportClose = () => {
    setIsDismissed(true);
    onClose();
  };

  const dismiss = () => {
    // The owner closed it already: taking over that exit would leave the window behind.
    if (!isVisible) return;
    progress.set(
      withTiming(0, EXIT, (hasEnded) => {
        if (hasEnded) scheduleOnRN(reportClose);
      }),
    );
  };

  return { progress, dismiss, isShown: (isVisible && !isDismissed) || isLeaving };
}
