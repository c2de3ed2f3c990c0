/*
 * Checks how the choice of a clip's cover ends when it overlaps with another choice, a save, a
 * removal or a failure. pick begins a choice whose encoding stays pending until finish is called,
 * so each test sets the order of events itself. The covers are files written to the cache, which
 * lets a test see whether an unwanted one was discarded.
 */
import { act, renderHook } from '@testing-library/react-native';
import { File, Paths } from 'expo-file-system';
import type { ReactNode } from 'react';
import { FormProvider, useForm, useFormContext } from 'react-hook-form';

import { ClipCoverProblem, pickClipCover } from '@/modules/release-editor/lib/clip-cover';
import { isCoverBeingMade } from '@/modules/release-editor/lib/clip-cover-choice';
import { type EditorForm, waitForWork } from '@/modules/release-editor/lib/editor-work';
import { createNewReleaseValues } from '@/modules/release-editor/lib/release-form';
import { useTrackClip } from '@/modules/release-editor/lib/track-clip';
import { createEmptyTrack } from '@/modules/release-editor/lib/track-form';
import { CLOSED_CLIP } from '@/modules/release-editor/lib/video-form';

jest.mock('@/modules/release-editor/lib/clip-cover', () => ({
  ...jest.requireActual('@/modules/release-editor/lib/clip-cover'),
  pickClipCover: jest.fn(),
}));

/**
 * The clip is open from the start, so closing it in a test is a visible change.
 */
const track = { ...createEmptyTrack(null), clip: { ...CLOSED_CLIP, isOpen: true } };

function Editor({ children }: { children: ReactNode }) {
  const form = useForm({
    defaultValues: { ...createNewReleaseValues('2025-05-01'), tracks: [track] },
  });
  return <FormProvider {...form}>{children}</FormProvider>;
}

const useField = () => ({ ...useTrackClip(0), form: useFormContext() as EditorForm });

const openField = async () => (await renderHook(useField, { wrapper: Editor })).result;

/** Picks a cover that is encoded until the yielded function is called. */
async function pick(field: Awaited<ReturnType<typeof openField>>, fileName: string) {
  const file = new File(Paths.cache, fileName);
  // The file has to exist first, or its absence later would prove nothing about discarding.
  file.writeSync('picture');
  let finish = () => {};
  jest.mocked(pickClipCover).mockImplementationOnce((onPicked) => {
    // Reporting the pick is what makes the hook register the choice; the encoding that follows is
    // still pending.
    onPicked();
    return new Promise((resolve) => {
      finish = () => resolve({ uri: file.uri, fileName });
    });
  });
  await act(async () => field.current.chooseCover());
  return { file, finish: () => act(async () => finish()) };
}

it('keeps the cover that was picked last, however long the one before takes', async () => {
  const field = await openField();
  const slow = await pick(field, 'slow.jpg');
  // The second choice begins while the first is being encoded, and the two then finish in reverse
  // order.
  const quick = await pick(field, 'quick.jpg');
  expect(isCoverBeingMade(track.trackId)).toBe(true);
  await quick.finish();
  expect(isCoverBeingMade(track.trackId)).toBe(false);
  await slow.finish();
  expect(field.current.clip.cover?.fileName).toBe('quick.jpg');
  // The late cover is no longer awaited, so its file is discarded, while the file that the form
  // refers to stays.
  expect([slow.file.exists, quick.file.exists]).toEqual([false, true]);
});

it('lets a save wait until the form has the cover', async () => {
  const field = await openField();
  const late = await pick(field, 'late.jpg');
  // Left without await on purpose: the wait has to begin before the cover is finished, and the
  // form is read only once the wait is over.
  const sent = waitForWork(field.current.form).then(() =>
    field.current.form.getValues('tracks.0.clip.cover'),
  );
  await late.finish();
  expect(await sent).toMatchObject({ fileName: 'late.jpg' });
});

it('takes no cover for a clip that was removed meanwhile', async () => {
  const field = await openField();
  const late = await pick(field, 'late.jpg');
  // Removing the clip also drops the pending choice, so the cover that arrives afterwards finds
  // nobody waiting and its file goes.
  await act(async () => field.current.remove());
  await late.finish();
  expect(field.current.clip).toEqual(CLOSED_CLIP);
  expect(late.file.exists).toBe(false);
});

it('waits no longer for a cover that could not be made', async () => {
  const field = await openField();
  jest.mocked(pickClipCover).mockImplementationOnce(async (onPicked) => {
    // The choice has begun by the time it fails, so the failure must end the wait as well as leave
    // a message.
    onPicked();
    throw new ClipCoverProblem('Обложка клипа больше 20 МБ');
  });
  await act(async () => field.current.chooseCover());
  expect(field.current.coverProblem).toBe('Обложка клипа больше 20 МБ');
  expect(isCoverBeingMade(track.trackId)).toBe(false);

  // The card may have been closed and opened since.
  const reopened = await openField();
  // This is a second form with the same track id: the problem is remembered by track, outside the
  // hook, until the clip is removed.
  expect(reopened.current.coverProblem).toBe('Обложка клипа больше 20 МБ');
  await act(async () => reopened.current.remove());
  expect(reopened.current.coverProblem).toBeNull();
});
