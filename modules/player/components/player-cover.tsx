/*
 * Shows the track's artwork as a square as wide as the window less both gutters, and turns a
 * sideways drag into a change of track. While the finger moves, the gesture writes a damped offset
 * that the animated style reads. On release the offset settles back to zero, and the distance and
 * speed go to getCoverSwipe, whose answer switchTrack carries out.
 */
import { useWindowDimensions } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { pageScroll } from '@/modules/player/components/page-scroll-view';
import { PAN_SLOP, SETTLE_TIMING } from '@/modules/player/lib/pan-settings';
import { skipToNextTrack, skipToPreviousTrack } from '@/modules/player/lib/player-controller';
import { getCoverSwipe, type TrackSwitch } from '@/modules/player/lib/player-gestures';
import type { QueueTrack } from '@/modules/player/lib/saved-queue';
import { tellPlayer } from '@/modules/player/lib/tell-player';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { PAGE_GUTTER } from '@/shared/theme/tokens';
import { CoveringPicture } from '@/shared/ui/covering-picture';
import { MusicNoteSolidIcon } from '@/shared/ui/icons/music-note-solid-icon';
import { InnerStroke } from '@/shared/ui/inner-stroke';

/** The share of the finger's way that the cover follows. */
const COVER_SWIPE_TRAVEL = 0.35;
const COVER_RADIUS = 18;

/**
 * A value that is neither direction leaves playback as it is.
 */
function switchTrack(direction: TrackSwitch): void {
  if (direction === 'next') tellPlayer(skipToNextTrack());
  if (direction === 'previous') tellPlayer(skipToPreviousTrack());
}

/** The current track's cover; a swipe to a side switches tracks. */
export function PlayerCover({ track }: { track: QueueTrack }) {
  const styles = useThemedStyles();
  const size = useWindowDimensions().width - 2 * PAGE_GUTTER;
  // Where the finger came down. Both the drag and the final distance are measured from here, so
  // the way covered before the pan activates counts too.
  const touchX = useSharedValue(0);
  const offset = useSharedValue(0);

  // Twelve points sideways activate the pan and twelve up or down fail it; the page's scroll waits
  // for that outcome.
  const swipe = Gesture.Pan()
    .activeOffsetX([-PAN_SLOP, PAN_SLOP])
    .failOffsetY([-PAN_SLOP, PAN_SLOP])
    .blocksExternalGesture(pageScroll)
    .onBegin(({ absoluteX }) => touchX.set(absoluteX))
    .onUpdate(({ absoluteX }) => offset.set((absoluteX - touchX.get()) * COVER_SWIPE_TRAVEL))
    .onEnd(({ absoluteX, velocityX }, hasSucceeded) => {
      // This comes before the success check so that an interrupted drag also brings the cover
      // back.
      offset.set(withTiming(0, SETTLE_TIMING));
      if (!hasSucceeded) return;
      // The finger's full way decides, not the damped offset: from 200 to 100 is -100 here, while
      // the cover has moved by -35.
      const translation = absoluteX - touchX.get();
      scheduleOnRN(switchTrack, getCoverSwipe({ translation, velocity: velocityX }));
    });

  const follow = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  // In a browser, pan-y leaves vertical scrolling to the page and sideways movement to the
  // gesture.
  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <Animated.View style={[styles.cover, { width: size, height: size }, follow]}>
        <MusicNoteSolidIcon size={48} color={styles.note.color} />
        <CoveringPicture
          isCrossFaded
          imageKey={track.artworkUrl}
          size={size}
          fadeInMs={150}
          label={`Обложка: ${track.title}`}
        />
        <InnerStroke color={styles.edge.color} radius={COVER_RADIUS} />
      </Animated.View>
    </GestureDetector>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  cover: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: COVER_RADIUS,
    backgroundColor: palette.neutralFill,
    overflow: 'hidden',
  },
  note: { color: palette.playerQuiet },
  edge: { color: palette.coverEdge },
}));
