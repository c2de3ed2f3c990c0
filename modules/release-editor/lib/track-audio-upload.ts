/*
 * Takes a picked audio file through preparation and upload and writes the result into both the
 * audio store and the form. The hook gives the field its state and two actions; each chosen file
 * gets an AudioWork of its own, whose attempt id decides whether its reports still count. Tracks
 * are found by trackId at the moment of writing, because their places can change while work is
 * pending. The store holds the attempt, the attached file and the fitted preview start, the form
 * holds the track's values, so attaching and removing have to update both.
 */
import { useFormState, useWatch } from 'react-hook-form';

import {
  AudioFileProblem,
  discardPreparedAudio,
  type PickedAudio,
  pickAudioFile,
  prepareAudio,
  type PreparedAudio,
} from '@/modules/release-editor/lib/audio-file';
import {
  describeUploadFailure,
  uploadPreparedAudio,
} from '@/modules/release-editor/lib/audio-upload';
import {
  DEFAULT_PREVIEW_START,
  formatClock,
  parseClock,
  previewStartFits,
} from '@/modules/release-editor/lib/isrc-clock';
import { getPremoderationResults } from '@/modules/release-editor/lib/save-errors';
import {
  getTrackAudio,
  isAttemptActive,
  isCurrentAttempt,
  type TrackAudioAttempt,
  useTrackAudioStore,
} from '@/modules/release-editor/lib/track-audio-store';
import type { TrackEntry } from '@/modules/release-editor/lib/track-form';
import { type FieldForm, useEditorForm } from '@/modules/release-editor/lib/use-editor-form';

type TrackAudioValues = Pick<
  TrackEntry,
  'audioUrl' | 'processedAudioFileId' | 'hasAudio' | 'durationSeconds' | 'audioFileName'
>;

/**
 * Stands for the saved sound of a track that the form's defaults don't contain, such as one added
 * since the form was opened.
 */
const NO_AUDIO: TrackAudioValues = {
  audioUrl: null,
  processedAudioFileId: null,
  hasAudio: false,
  durationSeconds: null,
  audioFileName: null,
};

/** Tracks may have moved or gone since the work on them began. */
const findTrackIndex = ({ getValues }: FieldForm, trackId: string) =>
  getValues('tracks').findIndex((track) => track.trackId === trackId);

/**
 * Writes field by field, so the track's other values keep whatever was typed meanwhile. The length
 * goes in before the start, because the start is checked against it. A track that is gone is
 * passed over.
 */
function setTrackAudio(form: FieldForm, trackId: string, values: TrackAudioValues): void {
  const index = findTrackIndex(form, trackId);
  if (index < 0) return;
  form.change(`tracks.${index}.audioUrl`, values.audioUrl);
  form.change(`tracks.${index}.processedAudioFileId`, values.processedAudioFileId);
  form.change(`tracks.${index}.hasAudio`, values.hasAudio);
  form.change(`tracks.${index}.durationSeconds`, values.durationSeconds);
  form.change(`tracks.${index}.audioFileName`, values.audioFileName);
  // A start that was marked as lying beyond the old sound may lie within the new one.
  form.change(`tracks.${index}.previewStart`, form.getValues(`tracks.${index}.previewStart`));
}

/** A start that nobody chose follows the length of the track. */
function fitPreviewStart(form: FieldForm, trackId: string, durationSeconds: number): void {
  const index = findTrackIndex(form, trackId);
  if (index < 0) return;
  const { tracks, setPreviewStartFit } = useTrackAudioStore.getState();
  const { previewStartFit: fit } = getTrackAudio(tracks, trackId);
  const text = form.getValues(`tracks.${index}.previewStart`);
  // The default is compared as a parsed time, the app's earlier fit as text. Anything else was
  // chosen by the user and stays, even if it lies beyond the sound.
  if (parseClock(text) !== DEFAULT_PREVIEW_START && text !== fit?.to) return;

  const isDefaultInside = previewStartFits(DEFAULT_PREVIEW_START, durationSeconds);
  // With a default of 0:20, a track of 15 seconds gets 0:00 and one of 180 seconds gets 0:20.
  const fitted = formatClock(isDefaultInside ? DEFAULT_PREVIEW_START : 0);
  if (text === fitted) return;
  form.change(`tracks.${index}.previewStart`, fitted);
  // The first replaced text is kept through later fits: after 0:20, 0:00 and 0:20 again, from is
  // still the 0:20 that stood there before the app touched it.
  setPreviewStartFit(trackId, { from: fit?.from ?? text, to: fitted });
}

/** Puts back the start that the app had replaced, unless the user has changed it since. */
function undoPreviewStartFit(form: FieldForm, trackId: string): void {
  const { tracks, setPreviewStartFit } = useTrackAudioStore.getState();
  const { previewStartFit: fit } = getTrackAudio(tracks, trackId);
  if (!fit) return;
  const index = findTrackIndex(form, trackId);
  if (index >= 0 && form.getValues(`tracks.${index}.previewStart`) === fit.to) {
    form.change(`tracks.${index}.previewStart`, fit.from);
  }
  // The record goes even when the user's own start was left in place; otherwise a later fit would
  // carry on from an outdated one.
  setPreviewStartFit(trackId, null);
}

/** One file on its way: what it reports is lost once the track has another. */
class AudioWork {
  private readonly attemptId: number;

  constructor(
    private readonly form: FieldForm,
    private readonly trackId: string,
    private readonly picked: PickedAudio,
  ) {
    // The attempt starts before anything is awaited, so older work on the same track finds itself
    // outdated at its next check.
    this.attemptId = useTrackAudioStore.getState().startAttempt(trackId, picked.name);
  }

  async run(): Promise<void> {
    const audio = await this.prepare();
    if (!audio) return;
    // Another file may have been picked, or this one cancelled, during preparation. The prepared
    // file is then discarded instead of being sent.
    if (this.isCurrent()) await this.upload(audio);
    else discardPreparedAudio(audio);
  }

  private isCurrent = () => isCurrentAttempt(this.trackId, this.attemptId);

  private update(changes: Partial<TrackAudioAttempt>): void {
    useTrackAudioStore.getState().updateAttempt(this.trackId, this.attemptId, changes);
  }

  /**
   * Turns a failure into a rejected attempt and null, so run needs no error handling of its own.
   * The message of an AudioFileProblem is shown as it is; other errors get a general text.
   */
  private async prepare(): Promise<PreparedAudio | null> {
    try {
      return await prepareAudio(this.picked, {
        trackId: this.trackId,
        onConversionStart: () => this.update({ stage: 'converting' }),
      });
    } catch (error) {
      const errorMessage =
        error instanceof AudioFileProblem ? error.message : 'Не удалось загрузить аудиофайл';
      this.update({ stage: 'rejected', errorMessage });
      return null;
    }
  }

  private async upload(audio: PreparedAudio): Promise<void> {
    const { convertedFrom, lossyFormat } = audio;
    const controller = new AbortController();
    const { signal } = controller;
    const cancel = () => controller.abort();
    // The attempt carries the means to abort its own request, which lets the store stop an upload
    // without knowing this object.
    this.update({ stage: 'uploading', convertedFrom, lossyFormat, cancel });
    try {
      const { processedFileId, durationSeconds, results } = await uploadPreparedAudio(audio, {
        trackId: this.trackId,
        signal,
        onProgress: (progress) => this.update({ progress }),
        onUploaded: () => this.update({ stage: 'checking' }),
      });
      // An upload can still succeed after its attempt was replaced. Its result must then reach
      // neither the store nor the form.
      if (!this.isCurrent()) {
        discardPreparedAudio(audio);
        return;
      }
      // The length reported by the upload wins; the one measured in preparation fills in for null.
      this.attach(audio, processedFileId, durationSeconds ?? audio.durationSeconds, results);
    } catch (error) {
      // This comes before the check for an abort, so a cancelled upload discards its prepared file
      // too.
      discardPreparedAudio(audio);
      if (signal.aborted) return;
      const notes = getPremoderationResults(error);
      // Premoderation results mean that the sound itself was refused, so the attempt is rejected
      // with notes. Other errors make it failed, which isUnfinished treats as something that can
      // be cleared without losing the attached file.
      this.update(
        notes
          ? { stage: 'rejected', notes, cancel: null }
          : { stage: 'failed', errorMessage: describeUploadFailure(error), cancel: null },
      );
    }
  }

  private attach(
    { file, convertedFrom, lossyFormat }: PreparedAudio,
    processedAudioFileId: string,
    durationSeconds: number,
    notes: TrackAudioAttempt['notes'],
  ): void {
    const { trackId, form } = this;
    const { name: fileName } = this.picked;
    useTrackAudioStore.getState().attachAudio(trackId, this.attemptId, {
      fileName,
      localUri: file.uri,
      durationSeconds,
      sizeBytes: file.size,
      convertedFrom,
      lossyFormat,
      notes,
    });
    // The address of the saved sound is emptied because it belongs to the sound being replaced.
    setTrackAudio(form, trackId, {
      audioUrl: null,
      processedAudioFileId,
      hasAudio: true,
      durationSeconds,
      audioFileName: fileName,
    });
    // Fitting comes last, since setTrackAudio has just written the old start back.
    fitPreviewStart(form, trackId, durationSeconds);
  }
}

const isUnfinished = (attempt: TrackAudioAttempt | null) =>
  isAttemptActive(attempt) || attempt?.stage === 'failed';

/**
 * Does one of two things: with unfinished work it drops just that work, otherwise it returns the
 * track to its saved sound and undoes the fitted start.
 */
function removeAudio(form: FieldForm, trackId: string, saved: TrackAudioValues): void {
  const { tracks, cancelAttempt, detachAudio } = useTrackAudioStore.getState();
  // Read from the state as it was before cancelling, because the attempt found there decides
  // whether the attached file goes as well.
  const { attempt } = getTrackAudio(tracks, trackId);
  cancelAttempt(trackId);
  // That only stops the new file: the one before it stays.
  if (isUnfinished(attempt)) return;
  detachAudio(trackId);
  setTrackAudio(form, trackId, saved);
  undoPreviewStartFit(form, trackId);
}

/** The sound of the track that stands at this place of the form. */
export function useTrackAudioUpload(index: number) {
  const form = useEditorForm();
  const { control } = form;
  const [trackId, processedAudioFileId] = useWatch({
    control,
    name: [`tracks.${index}.trackId`, `tracks.${index}.processedAudioFileId`],
  });
  const { defaultValues } = useFormState({ control });
  const { attempt, attached } = useTrackAudioStore((state) => getTrackAudio(state.tracks, trackId));

  // Looked up by id, since the saved order may differ from the order in the form now.
  const savedTrack = defaultValues?.tracks?.find((track) => track?.trackId === trackId);
  const saved = { ...NO_AUDIO, ...savedTrack };
  // Saved sound alone can't be removed: without unfinished work, the file id has to differ from
  // the saved one. A track with null in both places offers no removal.
  const isRemovable = isUnfinished(attempt) || processedAudioFileId !== saved.processedAudioFileId;

  const chooseAudio = async () => {
    // The picker's own failure starts nothing and tells nothing.
    const picked = await pickAudioFile().catch(() => null);
    // Checked before AudioWork is created, because creating one already starts an attempt. The
    // track may have been deleted while the picker was open.
    if (!picked || findTrackIndex(form, trackId) < 0) return;
    await new AudioWork(form, trackId, picked).run();
  };

  return {
    attempt,
    attached,
    chooseAudio: () => void chooseAudio(),
    removeAudio: isRemovable ? () => removeAudio(form, trackId, saved) : undefined,
  };
}
