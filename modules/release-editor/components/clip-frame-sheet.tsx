/*
 * Shows frames of a clip in a strip, previews the chosen one and turns it into a cover file on
 * request. `useClipFrames` supplies the frames, `position` picks one by index, and `take` captures
 * a picture at that frame's time and passes it to `onPick`. Capturing is asynchronous and the
 * sheet can be closed meanwhile, so every way out goes through `leave`, which records that the
 * result is no longer wanted.
 */
import { Image } from 'expo-image';
import { useRef, useState } from 'react';
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { captureClipFrame, formatFrameTime } from '@/modules/release-editor/lib/clip-cover';
import { useClipFrames } from '@/modules/release-editor/lib/clip-frames';
import type { TrackClipValue } from '@/modules/release-editor/lib/video-form';
import { discardCachedFile } from '@/shared/lib/picker-files';
import type { VideoFrame } from '@/shared/lib/video-files';
import { usePalette } from '@/shared/theme/appearance';
import { RADIUS, SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { BottomSheet, SHEET_CONTENT_INSET } from '@/shared/ui/bottom-sheet';
import { LiveRegion } from '@/shared/ui/live-region';
import { PillAction } from '@/shared/ui/pill-action';
import { PillRow } from '@/shared/ui/pill-row';
import { scrollerRole } from '@/shared/ui/scroller-role';
import { useOverlayTransition } from '@/shared/ui/use-overlay-transition';

type ClipFrameSheetProps = {
  videoUri: string;
  durationSeconds: number;
  /**
   * Receives the captured cover along with its cached file, which the sheet doesn't delete after
   * handing it over.
   */
  onPick: (cover: NonNullable<TrackClipValue['cover']>) => void;
  onClose: () => void;
};

/** Lets the user take a frame of the clip as its cover. */
export function ClipFrameSheet({
  videoUri,
  durationSeconds,
  onPick,
  onClose,
}: ClipFrameSheetProps) {
  const palette = usePalette();
  // `dismiss` is split off so that the sheet can be given `leave` in its place; closing by the
  // sheet's own means then sets the flag too.
  const { dismiss, ...motion } = useOverlayTransition({ isVisible: true, onClose });
  // A ref rather than state: `take` reads it after an await, when a state value from its closure
  // would still be the old one.
  const isLeft = useRef(false);
  const leave = () => {
    isLeft.current = true;
    dismiss();
  };
  const { frames, hasFailed } = useClipFrames(videoUri, durationSeconds);
  // An index into `frames`, starting at the first.
  const [position, setPosition] = useState(0);
  const [isTaking, setIsTaking] = useState(false);
  const [hasTakeFailed, setHasTakeFailed] = useState(false);
  // Undefined until the frames are there, and also for an empty list; the accept button is
  // disabled for as long.
  const selected = frames?.[position];

  // Takes one cover from the selected frame. Success hands it over and closes the sheet; failure
  // shows a message and leaves the sheet open for another try.
  const take = async () => {
    if (!selected) return;
    setIsTaking(true);
    // Removes the message of an earlier attempt while the new one runs.
    setHasTakeFailed(false);
    try {
      // The picture is captured from the video at the frame's requested time; the frame in the
      // strip only serves as a preview.
      const cover = await captureClipFrame(videoUri, selected.requestedTime);
      // The user left during the capture, so nobody will take over the new file and it has to be
      // deleted here.
      if (isLeft.current) {
        discardCachedFile(cover.uri);
        return;
      }
      onPick(cover);
      leave();
    } catch {
      setHasTakeFailed(true);
    }
    // Reached after success and failure alike, so the button doesn't stay in its loading state
    // when the user may try again.
    setIsTaking(false);
  };

  return (
    <BottomSheet
      transition={{ ...motion, dismiss: leave }}
      title="Выберите кадр для обложки"
      footer={
        <PillRow>
          <PillAction
            tone="accent"
            label="Взять этот кадр"
            isLoading={isTaking}
            isDisabled={!selected}
            onPress={() => void take()}
          />
          <PillAction tone="quiet" label="Отмена" onPress={leave} />
        </PillRow>
      }
    >
      <View style={styles.content}>
        {!frames && !hasFailed ? (
          <View style={styles.picture}>
            <ActivityIndicator color={palette.accent} />
          </View>
        ) : null}
        {selected ? <Image source={selected} contentFit="contain" style={styles.picture} /> : null}
        {frames ? <FrameStrip frames={frames} selected={position} onSelect={setPosition} /> : null}
        {hasFailed || hasTakeFailed ? (
          <LiveRegion role="alert">
            <AppText variant="callout" tone="danger">
              {hasFailed
                ? 'Не получилось открыть клип. Загрузите обложку картинкой'
                : 'Не получилось взять кадр. Попробуйте другой момент или загрузите картинку'}
            </AppText>
          </LiveRegion>
        ) : null}
      </View>
    </BottomSheet>
  );
}

type FrameStripProps = {
  frames: VideoFrame[];
  /**
   * The index of the chosen frame, not its time.
   */
  selected: number;
  onSelect: (position: number) => void;
};

/**
 * Draws the frames as a horizontal radio group. It keeps no selection of its own: a press reports
 * the index, and the parent passes it back as `selected`.
 */
function FrameStrip({ frames, selected, onSelect }: FrameStripProps) {
  const palette = usePalette();
  return (
    <ScrollView
      horizontal
      role={scrollerRole('radiogroup')}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.strip}
    >
      {frames.map((frame, position) => {
        // Decides only the colour of the border. Other thumbnails have a transparent one of the
        // same width, so nothing shifts when the selection moves.
        const isSelected = position === selected;
        const time = formatFrameTime(frame.requestedTime);
        return (
          <Pressable
            key={frame.requestedTime}
            role="radio"
            aria-label={`Кадр ${time}`}
            aria-checked={isSelected}
            onPress={() => onSelect(position)}
            style={styles.frame}
          >
            <Image
              source={frame}
              contentFit="cover"
              style={[
                styles.thumbnail,
                { borderColor: isSelected ? palette.accent : 'transparent' },
              ]}
            />
            <AppText variant="caption" tone={isSelected ? 'accent' : 'tertiary'}>
              {time}
            </AppText>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

/**
 * The spinner and the preview share `picture`, so the content keeps its height when the frames
 * arrive.
 */
const styles = StyleSheet.create({
  content: { gap: SPACE.md, paddingHorizontal: SHEET_CONTENT_INSET },
  picture: { height: 200, justifyContent: 'center' },
  strip: { gap: SPACE.sm },
  frame: { alignItems: 'center', gap: SPACE.xs },
  thumbnail: { width: 88, height: 56, borderWidth: 2, borderRadius: RADIUS.sm },
});
