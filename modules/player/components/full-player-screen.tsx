/*
 * Draws the full-screen player as one scrolling list: the drag handle, cover, titles, seek bar and
 * transport form its header, and the queue its rows. What is shown comes from the player store,
 * and presses go to the player controller, whose results are handed to `tellPlayer`.
 * `FullPlayerScreen` owns the drag offset; the handle writes it and the page's animated style
 * reads it. The close button, a finished drag and an emptied player all leave through the same
 * guarded `close`.
 */
import { FlashList } from '@shopify/flash-list';
import { useIsFocused } from 'expo-router';
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';

import { MarqueeText } from '@/modules/player/components/marquee-text';
import { pageScroll, PageScrollView } from '@/modules/player/components/page-scroll-view';
import { PlayerCover } from '@/modules/player/components/player-cover';
import { PlayerTransport } from '@/modules/player/components/player-transport';
import { QueueTrackRow } from '@/modules/player/components/queue-track-row';
import { SeekBar } from '@/modules/player/components/seek-bar';
import { PAN_SLOP, SETTLE_TIMING } from '@/modules/player/lib/pan-settings';
import { playQueueTrackAt, togglePlayback } from '@/modules/player/lib/player-controller';
import { isSwipeToClose } from '@/modules/player/lib/player-gestures';
import type { QueueTrack } from '@/modules/player/lib/saved-queue';
import { tellPlayer } from '@/modules/player/lib/tell-player';
import { selectCurrentTrack, usePlayerStore } from '@/modules/player/lib/use-player-store';
import { pluralizeRu } from '@/shared/lib/plural-ru';
import { useGoBack } from '@/shared/navigation/use-go-back';
import { createThemedStyles } from '@/shared/theme/create-themed-styles';
import { ICON, PAGE_GUTTER, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { Handwriting } from '@/shared/ui/handwriting';
import { COMPACT_ICON_BUTTON_SIZE, IconButton } from '@/shared/ui/icon-button';
import { CloseIcon } from '@/shared/ui/icons/close-icon';

/** Leaves the screen once, whatever asks for it: the button, the drag and an empty player may meet. */
function useCloseOnce(): () => void {
  const goBack = useGoBack();
  // A ref, not state: it is set at once, so a second call before the next render already sees it.
  // It isn't reset, which means one closing for each mount.
  const isClosing = useRef(false);
  return () => {
    if (isClosing.current) return;
    isClosing.current = true;
    goBack();
  };
}

/** The current track large, over its queue. Closing the screen leaves playback alone. */
export function FullPlayerScreen() {
  const styles = useThemedStyles();
  const track = usePlayerStore(selectCurrentTrack);
  const close = useCloseOnce();
  // Shared with `DragHandle`, so the page follows the finger without a React render for each
  // movement.
  const offset = useSharedValue(0);
  const follow = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));

  // A saved queue may have come in since this was drawn.
  const closeEmptyPlayer = useEffectEvent(() => {
    // Reads the store anew instead of the `track` of this render, which may be out of date by the
    // time the effect runs.
    if (!selectCurrentTrack(usePlayerStore.getState())) close();
  });
  // While another screen covers this one, going back would close that.
  const isFocused = useIsFocused();
  // Runs again when the track changes or focus returns, so a player emptied while the screen was
  // covered closes it on return. As an effect event, `closeEmptyPlayer` stays out of the
  // dependencies.
  useEffect(() => {
    if (isFocused) closeEmptyPlayer();
  }, [track, isFocused]);

  // Has to stay below the hooks, which must run in the same order on each render, with or without
  // a track.
  if (!track) return null;
  return (
    <Animated.View style={[styles.page, follow]}>
      <PlayerQueue>
        <DragHandle offset={offset} onClose={close} />
        <PlayerCover track={track} />
        <View style={styles.titles}>
          <View accessible role="heading" aria-label={`${track.title}, ${track.artist}`}>
            <MarqueeText text={track.title} variant="playerTitle" style={styles.title} />
            <MarqueeText text={track.artist} variant="playerTitle" style={styles.artist} />
          </View>
          {track.releaseName !== null && track.releaseName !== track.title ? (
            <AppText variant="playerDetails" style={styles.release}>
              {`Из релиза «${track.releaseName}»`}
            </AppText>
          ) : null}
        </View>
        <SeekBar />
        <PlayerTransport />
      </PlayerQueue>
    </Animated.View>
  );
}

type DragHandleProps = {
  /** How far down the page is dragged. */
  offset: SharedValue<number>;
  onClose: () => void;
};

/** The top row: dragged down, it takes the page along and closes the screen. */
function DragHandle({ offset, onClose }: DragHandleProps) {
  const styles = useThemedStyles();
  const isPlaying = usePlayerStore((state) => state.isPlaying);
  // Screen height at which the finger went down. The handle moves along with the page, so the
  // distance is measured against the screen.
  const touchY = useSharedValue(0);

  // Only a downward pull past the slop starts the drag; moving up or sideways by as much fails it.
  // The page's scroll waits for that outcome, so the two don't move the page together. A finger
  // going from 100 to 160 shifts the page by 60, and one going up to 80 leaves it at 0.
  const drag = Gesture.Pan()
    .activeOffsetY(PAN_SLOP)
    .failOffsetY(-PAN_SLOP)
    .failOffsetX([-PAN_SLOP, PAN_SLOP])
    .blocksExternalGesture(pageScroll)
    .onBegin(({ absoluteY }) => touchY.set(absoluteY))
    .onUpdate(({ absoluteY }) => offset.set(Math.max(0, absoluteY - touchY.get())))
    .onEnd(({ absoluteY, velocityY }, hasSucceeded) => {
      const translation = absoluteY - touchY.get();
      // `hasSucceeded` is false for a drag that was cut short, and such a drag doesn't close the
      // screen however far it went.
      if (hasSucceeded && isSwipeToClose({ translation, velocity: velocityY })) {
        // Gesture callbacks run on the UI thread, while `onClose` uses navigation and a ref and
        // has to run on the React Native one. The offset is left as it is, so the page doesn't
        // jump up before it goes.
        scheduleOnRN(onClose);
      } else {
        offset.set(withTiming(0, SETTLE_TIMING));
      }
    });

  return (
    <GestureDetector gesture={drag}>
      <View style={styles.handle}>
        <View style={styles.room}>
          <Handwriting variant="sectionNote" color={styles.note.color}>
            {isPlaying ? 'сейчас играет' : 'на паузе'}
          </Handwriting>
        </View>
        <View style={styles.close}>
          <IconButton
            size="compact"
            tone="secondary"
            icon={CloseIcon}
            accessibilityLabel="Закрыть"
            onPress={onClose}
          />
        </View>
      </View>
    </GestureDetector>
  );
}

function pressTrack(index: number): void {
  // The index is read at the moment of the press, not taken from the render of the row. Pressing
  // the current track pauses or resumes it instead of starting it again.
  const { currentIndex } = usePlayerStore.getState();
  tellPlayer(index === currentIndex ? togglePlayback() : playQueueTrackAt(index));
}

/** The whole length in minutes; 0 when a track keeps its length to itself. */
function countMinutes(queue: readonly QueueTrack[]): number {
  // Missing lengths vanish in `flatMap`, so a shorter array means that at least one is unknown,
  // and a partial sum would understate the total.
  const lengths = queue.flatMap(({ durationSeconds }) => durationSeconds ?? []);
  if (lengths.length < queue.length) return 0;
  // Lengths of 200 and 190 seconds make 6.5 minutes, shown as 7. A sum below 30 seconds rounds to
  // 0, which hides the footer like an unknown length does.
  return Math.round(lengths.reduce((total, length) => total + length, 0) / 60);
}

/** The queue under the rest of the page, which scrolls with it. One track alone is no queue. */
export function PlayerQueue({ children }: { children: ReactNode }) {
  const styles = useThemedStyles();
  const { top, bottom } = useSafeAreaInsets();
  const queue = usePlayerStore((state) => state.queue);
  const queueTitle = usePlayerStore((state) => state.queueTitle);
  const currentIndex = usePlayerStore((state) => state.currentIndex);
  const isPlaying = usePlayerStore((state) => state.isPlaying);
  // Without rows the list still draws its header, and with it the whole player; the queue title,
  // count and footer are left out.
  const hasRows = queue.length > 1;
  const minutes = hasRows ? countMinutes(queue) : 0;

  // The index is part of the key so that two entries with the same id still get different keys.
  return (
    <FlashList
      data={hasRows ? queue : []}
      keyExtractor={({ id }, index) => `${id} ${index}`}
      maintainVisibleContentPosition={{ disabled: true }}
      renderScrollComponent={PageScrollView}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{
        paddingTop: top + SPACE.xl,
        paddingBottom: bottom + SPACE.xxl,
        paddingHorizontal: PAGE_GUTTER,
      }}
      ListHeaderComponent={
        <>
          {children}
          {hasRows ? (
            <View style={styles.queueHeader}>
              <AppText
                variant="playerListTitle"
                role="heading"
                numberOfLines={1}
                style={styles.queueTitle}
              >
                {queueTitle ?? 'Очередь'}
              </AppText>
              <AppText variant="playerListCount" style={styles.quiet}>
                {pluralizeRu(queue.length, ['трек', 'трека', 'треков'])}
              </AppText>
            </View>
          ) : null}
        </>
      }
      renderItem={({ item, index }) => (
        <QueueTrackRow
          track={item}
          position={index + 1}
          isCurrent={index === currentIndex}
          isPlaying={isPlaying}
          onPress={() => pressTrack(index)}
        />
      )}
      ListFooterComponent={
        minutes > 0 ? (
          <View style={styles.total}>
            <Handwriting variant="sectionNote" color={styles.quiet.color} isTilted={false}>
              {`…всего ${pluralizeRu(minutes, ['минута', 'минуты', 'минут'])} музыки`}
            </Handwriting>
          </View>
        ) : null
      }
    />
  );
}

const useThemedStyles = createThemedStyles((palette) => ({
  page: { flex: 1 },
  handle: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: SPACE.lg,
  },
  room: { flex: 1 },
  note: { color: palette.handwriting },
  // The cross lines up with the cover, its round button reaches beyond.
  close: { marginRight: (ICON.size - COMPACT_ICON_BUTTON_SIZE) / 2 },
  titles: { gap: SPACE.xs, marginVertical: SPACE.xl },
  title: { color: palette.playerTitle },
  artist: { color: palette.playerArtist },
  release: { color: palette.playerMeta },
  queueHeader: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: 10,
    marginTop: 56,
    marginBottom: 10,
  },
  queueTitle: { flexShrink: 1, color: palette.playerTitle },
  quiet: { flexShrink: 0, color: palette.playerQuiet },
  total: { marginTop: 14 },
}));
