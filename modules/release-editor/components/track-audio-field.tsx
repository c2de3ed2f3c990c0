/*
 * Shows and changes the sound of the track at one form index: the file picker, the cards about
 * conversion and lossy sources, and the notes. The upload hook supplies a running attempt and the
 * attached audio, while the form values stand in for a file uploaded earlier of which no attached
 * record is at hand. With no attempt, or a rejected one, the field describes the attached file or
 * the form values; at any other stage it describes the attempt.
 */
import { useState } from 'react';
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { ConvertedAudioCard } from '@/modules/release-editor/components/converted-audio-card';
import { LossyAudioCard } from '@/modules/release-editor/components/lossy-audio-card';
import { LossyAudioSheet } from '@/modules/release-editor/components/lossy-audio-sheet';
import { describeUploadedAudio, toPercent } from '@/modules/release-editor/lib/audio-describe';
import { formatClock } from '@/modules/release-editor/lib/isrc-clock';
import type {
  AttachedAudio,
  TrackAudioAttempt,
} from '@/modules/release-editor/lib/track-audio-store';
import { useTrackAudioUpload } from '@/modules/release-editor/lib/track-audio-upload';
import type { TrackEntry } from '@/modules/release-editor/lib/track-form';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import { PremoderationNote } from '@/modules/releases/components/premoderation-note';
import { type CheckNote, toPremoderationNotes } from '@/modules/releases/lib/premoderation-notes';
import { SPACE } from '@/shared/theme/tokens';
import { AppText } from '@/shared/ui/app-text';
import { FilePickField } from '@/shared/ui/file-pick-field';
import { FileMusicSolidIcon } from '@/shared/ui/icons/file-music-solid-icon';

/** The sound of one track: picked, converted, uploaded and explained. */
export function TrackAudioField({ index }: { index: number }) {
  const { control } = useEditorForm();
  const [hasAudio, audioFileName, durationSeconds] = useWatch({
    control,
    name: [
      `tracks.${index}.hasAudio`,
      `tracks.${index}.audioFileName`,
      `tracks.${index}.durationSeconds`,
    ],
  });
  const { attempt, attached, chooseAudio, removeAudio } = useTrackAudioUpload(index);
  // Keeps the format itself rather than a flag, so an open sheet still has its text if the shown
  // audio changes underneath it.
  const [explainedFormat, setExplainedFormat] = useState<string | null>(null);

  // A rejected attempt counts as idle, so the attached file comes back into view beside the notes
  // on the refusal. A failed one does not: its file name stays, with a prompt to pick again.
  const isIdle = !attempt || attempt.stage === 'rejected';
  const isOnItsWay = attempt?.stage === 'uploading' || attempt?.stage === 'checking';
  // Stays null while reading, converting or failed, so neither card appears then. At 'uploading'
  // the cards describe the new attempt and not the attached file it may replace.
  const shown = isIdle ? attached : isOnItsWay ? attempt : null;
  // The empty object lets the destructuring work when nothing is shown, and the defaults turn
  // missing properties into null.
  const { convertedFrom = null, lossyFormat = null } = shown ?? {};
  const form = { hasAudio, audioFileName, durationSeconds };

  return (
    <View style={styles.field}>
      <AppText variant="callout" tone="secondary">
        Аудиофайл
      </AppText>
      <FilePickField
        icon={FileMusicSolidIcon}
        title="Нажмите, чтобы выбрать аудиофайл"
        hint="WAV, FLAC, MP3 или другой формат. В WAV мы переведём сами"
        file={isIdle ? describeIdleFile(attached, form) : describeRunningFile(attempt)}
        onPick={chooseAudio}
        onRemove={removeAudio}
      />
      <Notes notes={listAttemptNotes(attempt)} />
      {convertedFrom && !lossyFormat ? <ConvertedAudioCard source={convertedFrom} /> : null}
      {lossyFormat ? (
        <LossyAudioCard format={lossyFormat} onMore={() => setExplainedFormat(lossyFormat)} />
      ) : null}
      {isIdle ? <Notes notes={toPremoderationNotes(attached?.notes ?? [])} /> : null}
      {explainedFormat ? (
        <LossyAudioSheet format={explainedFormat} onClose={() => setExplainedFormat(null)} />
      ) : null}
    </View>
  );
}

type AudioValues = Pick<TrackEntry, 'hasAudio' | 'audioFileName' | 'durationSeconds'>;

/**
 * The attached record wins because it can describe the audio in full. Without it hasAudio decides:
 * false gives null and an empty picker, true gives the stored name or a general phrase. A missing
 * or zero duration leaves the hint blank.
 */
function describeIdleFile(
  attached: AttachedAudio | null,
  { hasAudio, audioFileName, durationSeconds }: AudioValues,
) {
  if (attached) return { name: attached.fileName, hint: describeUploadedAudio(attached) };
  if (!hasAudio) return null;
  return {
    name: audioFileName ?? 'Аудиофайл загружен ранее',
    hint: durationSeconds ? formatClock(durationSeconds) : '',
  };
}

const STAGE_TEXTS: Record<TrackAudioAttempt['stage'], string> = {
  reading: 'Проверяем файл…',
  converting: 'Переводим в WAV…',
  uploading: 'Сохраняем файл…',
  checking: 'Сохраняем файл…',
  failed: 'Не удалось загрузить. Нажмите, чтобы выбрать файл снова',
  rejected: '',
};

/**
 * Progress is a fraction. At 0.4 the hint is the percentage line; at 1 it falls through to the
 * saving text, which 'checking' shares, so the words do not change between those stages.
 */
const describeRunningFile = ({ stage, progress, fileName }: TrackAudioAttempt) => ({
  name: fileName,
  hint:
    stage === 'uploading' && progress < 1
      ? `Загружаем — ${toPercent(progress)}%`
      : STAGE_TEXTS[stage],
});

type ShownNote = Pick<CheckNote, 'key' | 'severity' | 'message'>;

/** A refused file is no longer shown above, so its notes name it. */
function listAttemptNotes(attempt: TrackAudioAttempt | null): ShownNote[] {
  if (!attempt) return [];
  const { attemptId, errorMessage, stage, fileName } = attempt;
  // The attempt's own error goes before the premoderation notes, and its key carries the attempt
  // id so that errors of two attempts are told apart.
  const problem: ShownNote[] = errorMessage
    ? [{ key: `audio-error-${attemptId}`, severity: 'error', message: errorMessage }]
    : [];
  // For a rejected "song.mp3" each message starts with "song.mp3: "; at other stages the prefix is
  // empty because the picker already shows the name.
  const prefix = stage === 'rejected' ? `${fileName}: ` : '';
  return [...problem, ...toPremoderationNotes(attempt.notes)].map((note) => ({
    ...note,
    message: prefix + note.message,
  }));
}

/**
 * Returns a bare array without a wrapper, so the notes take the gap of the surrounding field, and
 * an empty list adds no blank space.
 */
const Notes = ({ notes }: { notes: ShownNote[] }) =>
  notes.map((note) => <PremoderationNote key={note.key} note={note} />);

const styles = StyleSheet.create({ field: { gap: SPACE.sm } });
