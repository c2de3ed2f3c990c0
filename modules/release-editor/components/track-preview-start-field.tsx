/*
 * Lets the user type where the excerpt of a track starts and listen from that point. The form
 * keeps the raw text; each render parses it into a number that drives the error, the reset chip
 * and the playback. Typing stores the text as it is, and leaving the field rewrites it in the
 * standard format. Playback needs a source, either the attached local file or the address in the
 * form.
 */
import { useState } from 'react';
import { useController, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { MediaPauseIcon } from '@/modules/release-editor/components/media-pause-icon';
import { MediaPlayIcon } from '@/modules/release-editor/components/media-play-icon';
import {
  describePreviewStartProblem,
  formatPreviewStart,
  parseClock,
  previewStartFits,
} from '@/modules/release-editor/lib/isrc-clock';
import { usePreviewPlayback } from '@/modules/release-editor/lib/preview-playback';
import { getTrackAudio, useTrackAudioStore } from '@/modules/release-editor/lib/track-audio-store';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import { PremoderationNote } from '@/modules/releases/components/premoderation-note';
import { SPACE } from '@/shared/theme/tokens';
import { UndoSolidIcon } from '@/shared/ui/icons/undo-solid-icon';
import { QuietChip } from '@/shared/ui/quiet-chip';
import { TextField } from '@/shared/ui/text-field';

const HINT =
  'Это кусочек трека, который люди слышат раньше, чем всю песню. Выберите, с какого места он начнётся. Лучше всего подходит припев или самый узнаваемый момент.';

/** Where the excerpt of a track begins, and how it sounds. */
export function TrackPreviewStartField({ index }: { index: number }) {
  const { control } = useEditorForm();
  const { field, fieldState } = useController({ control, name: `tracks.${index}.previewStart` });
  const [trackId, audioUrl, duration] = useWatch({
    control,
    name: [
      `tracks.${index}.trackId`,
      `tracks.${index}.audioUrl`,
      `tracks.${index}.durationSeconds`,
    ],
  });
  const localUri = useTrackAudioStore(
    ({ tracks }) => getTrackAudio(tracks, trackId).attached?.localUri,
  );
  // The local file wins over the form's address; without either, the listen chip is disabled
  // unless something is still playing.
  const source = localUri ?? audioUrl;
  const { isPlaying, isFailed, play, stop } = usePreviewPlayback(source);
  const [isListenAsked, setIsListenAsked] = useState(false);

  // Null means that the text can't be read as a time. Compare with null and not by truthiness,
  // since 0 is a proper start.
  const start = parseClock(field.value);
  // Unreadable text doesn't count as beyond the track, so it brings up no chip for going back to
  // 0:00.
  const isBeyondTrack = start !== null && !previewStartFits(start, duration);
  const isProblemShown =
    fieldState.isTouched || fieldState.invalid || isBeyondTrack || isListenAsked;
  // An untouched field shows no error until the form marks it invalid or the user asks to listen.
  // A start beyond the track is reported at once, because a change of the duration alone can cause
  // it.
  const problem = isProblemShown ? describePreviewStartProblem(field.value, duration) : null;

  const type = (text: string) => {
    // Typing withdraws the request to listen, so an error shown only because of it doesn't linger
    // during the correction.
    setIsListenAsked(false);
    // The start is the user's own from now on.
    useTrackAudioStore.getState().setPreviewStartFit(trackId, null);
    field.onChange(text);
  };
  const leave = () => {
    field.onBlur();
    // Unreadable text stays as typed for the user to correct. The form is written only when the
    // format differs, so merely leaving the field changes no value.
    const text = start === null ? field.value : formatPreviewStart(start);
    if (text !== field.value) field.onChange(text);
  };
  // While playing, a press stops whatever the text says. With an unreadable start nothing is
  // played, and the press brings up the error instead.
  const listen = () => {
    if (isPlaying) stop();
    else if (start === null) setIsListenAsked(true);
    else play(start);
  };

  return (
    <View style={styles.field}>
      <TextField
        label="Начало отрывка"
        placeholder="0:20"
        keyboardType="decimal-pad"
        maxLength={5}
        value={field.value}
        hint={HINT}
        error={problem ?? undefined}
        inputRef={field.ref}
        onChangeText={type}
        onBlur={leave}
      />
      <View style={styles.chips}>
        <QuietChip
          isInline
          icon={isPlaying ? MediaPauseIcon : MediaPlayIcon}
          label={isPlaying ? 'Остановить' : 'Послушать отсюда'}
          isDisabled={!source && !isPlaying}
          onPress={listen}
        />
        {isBeyondTrack ? (
          <QuietChip
            isInline
            icon={UndoSolidIcon}
            label="Начать с 0:00"
            onPress={() => type('0:00')}
          />
        ) : null}
      </View>
      {isFailed ? (
        <PremoderationNote
          note={{ severity: 'error', message: 'Не получилось включить трек. Попробуйте ещё раз' }}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: SPACE.sm },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
});
