/*
 * Drives the audio field of a track with the real form, attempt store and upload hook, while
 * picking, preparing and uploading are replaced. openEditor renders the hook inside a form that
 * holds one track; choose then queues a picked file and its prepared result and starts the field's
 * work. The outcome is read from the form's values or from the field's attempt. One track serves
 * the whole file, so its entry in the store is cleared after each test.
 */
import { zodResolver } from '@hookform/resolvers/zod';
import { act, renderHook } from '@testing-library/react-native';
import { File, Paths } from 'expo-file-system';
import type { ReactNode } from 'react';
import { FormProvider, useForm, useFormContext } from 'react-hook-form';

import {
  AudioFileProblem,
  pickAudioFile,
  prepareAudio,
  type PreparedAudio,
} from '@/modules/release-editor/lib/audio-file';
import { uploadPreparedAudio } from '@/modules/release-editor/lib/audio-upload';
import {
  createNewReleaseValues,
  releaseEditorSchema,
} from '@/modules/release-editor/lib/release-form';
import { useTrackAudioStore } from '@/modules/release-editor/lib/track-audio-store';
import { useTrackAudioUpload } from '@/modules/release-editor/lib/track-audio-upload';
import { createEmptyTrack } from '@/modules/release-editor/lib/track-form';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';

// Everything else in the module stays real: AudioFileProblem must remain the same class, or the
// instanceof check in the upload code would miss it.
jest.mock('@/modules/release-editor/lib/audio-file', () => ({
  ...jest.requireActual('@/modules/release-editor/lib/audio-file'),
  pickAudioFile: jest.fn(),
  prepareAudio: jest.fn(),
}));
jest.mock('@/modules/release-editor/lib/audio-upload', () => ({
  ...jest.requireActual('@/modules/release-editor/lib/audio-upload'),
  uploadPreparedAudio: jest.fn(),
}));

const upload = jest.mocked(uploadPreparedAudio);
const track = createEmptyTrack(null);

function Editor({ children }: { children: ReactNode }) {
  const form = useForm({
    defaultValues: { ...createNewReleaseValues('2025-05-01'), tracks: [track] },
    resolver: zodResolver(releaseEditorSchema),
  });
  return <FormProvider {...form}>{children}</FormProvider>;
}

/**
 * The three hooks share one provider, so a test changes, uploads and validates against the same
 * form.
 */
const openEditor = async () =>
  (
    await renderHook(
      () => ({
        form: useEditorForm(),
        field: useTrackAudioUpload(0),
        validate: useFormContext().trigger,
      }),
      { wrapper: Editor },
    )
  ).result;

type OpenEditor = Awaited<ReturnType<typeof openEditor>>;

/** Picks a file of that length; it is uploaded unless told otherwise. */
async function choose(editor: OpenEditor, name: string, durationSeconds: number) {
  const file = new File(Paths.cache, name);
  // Values for one call are queued, so each call of choose serves one pick and one preparation.
  jest.mocked(pickAudioFile).mockResolvedValueOnce({ file, name, mimeType: null });
  const prepared = { file, durationSeconds, convertedFrom: null, lossyFormat: null };
  jest.mocked(prepareAudio).mockResolvedValueOnce(prepared as PreparedAudio);
  // chooseAudio returns nothing to wait for; the async act lets the pending steps behind it run
  // before the test goes on.
  await act(async () => editor.current.field.chooseAudio());
}

const getTrack = (editor: OpenEditor) => editor.current.form.getValues('tracks.0');

// By default an upload succeeds at once and reports no length, so the prepared length is the one
// attached. It is set anew each time because some tests leave a pending or failing upload behind.
beforeEach(() =>
  upload.mockImplementation(async ({ file }) => ({
    processedFileId: file.name,
    durationSeconds: null,
    results: [],
  })),
);
// The store outlives the rendered hook; without this an attempt or a fitted start would leak into
// the next test.
afterEach(() => useTrackAudioStore.getState().clearTrack(track.trackId));

it('fits a preview start that nobody chose to the length of the track', async () => {
  const editor = await openEditor();
  await choose(editor, 'short.wav', 15);
  // The default start of 0:20 lies beyond 15 seconds, so it gives way to 0:00.
  expect(getTrack(editor)).toMatchObject({ hasAudio: true, previewStart: '0:00' });
  await choose(editor, 'long.wav', 180);
  // 0:00 was the app's own doing and still counts as unchosen, so with 180 seconds the default
  // comes back.
  expect(getTrack(editor)).toMatchObject({ durationSeconds: 180, previewStart: '0:20' });

  await act(async () => editor.current.form.change('tracks.0.previewStart', '1:05'));
  await choose(editor, 'short.wav', 15);
  // 1:05 is neither the default nor the fitted text, so it stays although the sound ends at 15
  // seconds.
  expect(getTrack(editor).previewStart).toBe('1:05');

  await act(async () => editor.current.field.removeAudio?.());
  expect(getTrack(editor)).toMatchObject({ hasAudio: false, processedAudioFileId: null });
  // The form is back at what it opened with, which leaves nothing to remove.
  expect(editor.current.field.removeAudio).toBeUndefined();
});

it('no longer calls a start wrong that lies within the new sound', async () => {
  const editor = await openEditor();
  const isWrong = () => editor.current.form.control.getFieldState('tracks.0.previewStart').invalid;
  await choose(editor, 'short.wav', 30);
  // 1:05 is 65 seconds: beyond a sound of 30, within one of 80.
  await act(async () => editor.current.form.change('tracks.0.previewStart', '1:05'));
  await act(async () => void (await editor.current.validate()));
  expect(isWrong()).toBe(true);
  await choose(editor, 'long.wav', 80);
  expect(isWrong()).toBe(false);
});

it('gives the sound to its track, wherever that stands by now, and to no other', async () => {
  const editor = await openEditor();
  let finish = () => {};
  // The upload stays pending until the test calls finish, which leaves time to move the track.
  upload.mockImplementation(
    ({ file }) =>
      new Promise((resolve) => {
        finish = () => resolve({ processedFileId: file.name, durationSeconds: 5, results: [] });
      }),
  );
  await choose(editor, 'late.wav', 5);
  const first = createEmptyTrack(null);
  // The track goes from place 0 to place 1 during its upload, so a result written by the old index
  // would land on the wrong one.
  await act(async () => editor.current.form.change('tracks', [first, track]));
  await act(async () => finish());
  const tracks = editor.current.form.getValues('tracks');
  expect(tracks.map(({ audioFileName }) => audioFileName)).toEqual([null, 'late.wav']);
});

it('stops an upload without touching what the track has, and forgets a failure on request', async () => {
  const editor = await openEditor();
  await choose(editor, 'good.wav', 5);
  // This upload ends only through its signal, as a cancelled request would.
  upload.mockImplementation(
    (_, { signal }) =>
      new Promise((_resolve, reject) =>
        signal.addEventListener('abort', () => reject(signal.reason)),
      ),
  );
  await choose(editor, 'next.wav', 5);
  expect(editor.current.field.attempt?.stage).toBe('uploading');
  // With an upload under way this cancels the new file alone; good.wav stays attached.
  await act(async () => editor.current.field.removeAudio?.());
  expect(editor.current.field).toMatchObject({ attempt: null, attached: { fileName: 'good.wav' } });

  upload.mockRejectedValue(new Error('Сеть недоступна'));
  await choose(editor, 'bad.wav', 5);
  expect(editor.current.field.attempt).toMatchObject({
    stage: 'failed',
    errorMessage: 'Сеть недоступна',
  });
  // A failed attempt counts as unfinished, so the first call clears the failure and leaves the
  // attached file.
  await act(async () => editor.current.field.removeAudio?.());
  expect(getTrack(editor).audioFileName).toBe('good.wav');
});

it('tells why a file was not taken', async () => {
  const editor = await openEditor();
  // The rejection is queued before choose adds its own prepared value, so preparation meets the
  // rejection first.
  jest
    .mocked(prepareAudio)
    .mockReset()
    .mockRejectedValueOnce(new AudioFileProblem('Трек короче секунды'));
  await choose(editor, 'short.wav', 0);
  expect(editor.current.field.attempt).toMatchObject({
    stage: 'rejected',
    errorMessage: 'Трек короче секунды',
  });
});
