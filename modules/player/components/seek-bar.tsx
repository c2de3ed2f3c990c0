import { useRef, useState } from 'react';
import { type GestureResponderEvent, View } from 'react-native';

import { seekPlayback } from '@/modules/player/lib/player-controller';
import { clamp, formatPlaybackTime, getSeekPosition } from '@/modules/player/lib/player-gestures';
import { tellPlayer } from '@/modules/player/lib/tell-player';
import { usePlayerStore } from '@/modules/player/lib/use-player-store';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { AppText } from '@/shared/ui/app-text';
import { OWN_TOUCH } from '@/shared/ui/own-touch';

const STEP_MS = 10000;
const RAIL_HEIGHT = 4;
const TOUCH_HEIGHT = 32;
const THUMB_SIZE = 12;

/** Shows a sought position at once: the player's next report confirms or corrects it. */
function seek(positionMs: number): void {
  const { durationMs, applyPosition } = usePlayerStore.getState();
  applyPosition({ positionMs, durationMs });
  tellPlayer(seekPlayback(positionMs));
}

function seekBy(stepMs: number): void {
  const { positionMs, durationMs } = usePlayerStore.getState();
  seek(clamp(positionMs + stepMs, 0, durationMs));
}

/** The types of a view don't name this event yet: it is handed over among other props. */
const KEY_HANDLERS = {
  onKeyDown: ({ nativeEvent: { key } }: { nativeEvent: { key: string } }) => {
    if (key === 'ArrowRight') seekBy(STEP_MS);
    if (key === 'ArrowLeft') seekBy(-STEP_MS);
  },
};

export function SeekBar() {
  const styles = useThemedStyles();
  const positionMs = usePlayerStore((state) => state.positionMs);
  const durationMs = usePlayerStore((state) => state.durationMs);
  const [width, setWidth] = useState(0);
  /** The share of the bar under the finger. */
  const [preview, setPreview] = useState<number | null>(null);

  const hasDuration = durationMs > 0;
  const fill = preview ?? (hasDuration ? Math.min(positionMs / durationMs, 1) : 0);
  const shownPosition = preview === null ? positionMs : getSeekPosition(preview, durationMs);
  const position = formatPlaybackTime(shownPosition);
  const length = formatPlaybackTime(durationMs);

  // The phone places a touch within whatever view the finger has strayed to: only where it began is
  // that the bar.
  const left = useRef(0);
  const getFraction = ({ nativeEvent }: GestureResponderEvent) =>
    width === 0 ? 0 : clamp((nativeEvent.pageX - left.current) / width, 0, 1);
  const showTouch = (event: GestureResponderEvent) => setPreview(getFraction(event));

  return (
    <View style={styles.bar}>
      <View
        accessible
        tabIndex={0}
        role="slider"
        aria-label="Перемотка"
        aria-valuetext={`${position} из ${length}`}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) =>
          seekBy(nativeEvent.actionName === 'increment' ? STEP_MS : -STEP_MS)
        }
        {...KEY_HANDLERS}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        onStartShouldSetResponder={() => hasDuration}
        onMoveShouldSetResponder={() => hasDuration}
        onResponderTerminationRequest={() => false}
        onResponderGrant={(event) => {
          left.current = event.nativeEvent.pageX - event.nativeEvent.locationX;
          showTouch(event);
          // On the phone, what scrolls around the bar leaves the touch to it.
          return true;
        }}
        onResponderMove={showTouch}
        onResponderRelease={(event) => {
          setPreview(null);
          seek(getSeekPosition(getFraction(event), durationMs));
        }}
        onResponderTerminate={() => setPreview(null)}
        style={[styles.touchArea, OWN_TOUCH]}
      >
        <View style={styles.rail}>
          <View style={[styles.played, { transform: [{ scaleX: fill }] }]} />
        </View>
        {preview === null ? null : (
          <View style={[styles.thumb, { left: fill * width - THUMB_SIZE / 2 }]} />
        )}
      </View>
      <View style={styles.times}>
        <AppText variant="playerTime" style={styles.time}>
          {position}
        </AppText>
        <AppText variant="playerTime" style={styles.time}>
          {length}
        </AppText>
      </View>
    </View>
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  bar: { gap: 10 },
  touchArea: {
    height: TOUCH_HEIGHT,
    marginVertical: (RAIL_HEIGHT - TOUCH_HEIGHT) / 2,
    justifyContent: 'center',
    // Keeps the ring of the keyboard's focus off the times.
    outlineOffset: -8,
  },
  // A touch is placed within the view that it hits: the parts of the bar leave it to the whole.
  rail: {
    height: RAIL_HEIGHT,
    borderRadius: RAIL_HEIGHT / 2,
    backgroundColor: palette.playerRail,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  played: { flex: 1, backgroundColor: palette.playerRailFill, transformOrigin: 'left' },
  thumb: {
    position: 'absolute',
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    borderRadius: THUMB_SIZE / 2,
    backgroundColor: palette.textPrimary,
    pointerEvents: 'none',
  },
  times: { flexDirection: 'row', justifyContent: 'space-between' },
  time: { color: palette.playerMeta, fontVariant: ['tabular-nums'] },
}));
