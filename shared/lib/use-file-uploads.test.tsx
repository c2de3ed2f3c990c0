/*
 * Drives the upload hook with a sender whose promises the test settles by hand, so each stage of
 * an upload can be looked at while it lasts. Opening the form picks two files, and an upload then
 * adds an entry to a shared list in the order of the calls; progress, success and failure go
 * through that entry.
 */
import { act, renderHook } from '@testing-library/react-native';

import type { UploadWatch } from '@/shared/api/send-file';
import { useFileUploads } from '@/shared/lib/use-file-uploads';

type Sending = UploadWatch & { end: (address: string) => void; fail: () => void };

const photo = { id: 'photo', uri: 'content://photo.jpg' };
const film = { id: 'film', uri: 'content://film.mp4' };

/** A form with both files picked, and what it sends. */
async function openForm() {
  const sendings: Sending[] = [];
  // Doesn't react to the abort: a stopped sending stays pending, and only its signal tells that it
  // was stopped.
  const send = (file: typeof photo, { signal, onProgress }: UploadWatch) =>
    new Promise<string>((end, refuse) => {
      const fail = () => refuse(new Error(`No way for ${file.id}`));
      sendings.push({ signal, onProgress, end, fail });
    });
  const form = await renderHook(() => useFileUploads(send));
  await act(async () => {
    await form.result.current.choose(async () => [photo, film]);
  });
  // Not awaited, as `act` would otherwise wait for a sending that only the test itself can end.
  const upload = (file: typeof photo) =>
    act(async () => void form.result.current.upload(file).catch(() => undefined));
  return { ...form, sendings, upload, list: () => form.result.current.uploads };
}

it('tells of each file how far it is, also of one that failed and is sent once more', async () => {
  const { sendings, upload, list } = await openForm();
  expect(list()).toMatchObject([{ file: photo, progress: null }, { file: film }]);
  await upload(photo);
  await upload(film);
  await act(async () => sendings[0]?.fail());
  // Progress is cut to hundredths: 0.504 gives 50 whole percent, listed as 0.5.
  await act(async () => sendings[1]?.onProgress?.(0.504, 504));
  expect(list()).toMatchObject([
    { progress: null, error: new Error('No way for photo') },
    { progress: 0.5, error: null },
  ]);

  // Makes a third entry, `sendings[2]`, and clears the error of the first attempt at once.
  await upload(photo);
  expect(list()).toMatchObject([{ progress: 0, error: null }, { progress: 0.5 }]);
  await act(async () => sendings[2]?.end('/photo'));
  expect(list()).toMatchObject([{ progress: null, result: '/photo' }, { result: null }]);
});

it('sends nothing on for a file that was removed or a form that was closed', async () => {
  const { result, sendings, upload, list, unmount } = await openForm();
  const getStopped = () => sendings.map(({ signal }) => signal?.aborted);
  await upload(photo);
  await upload(film);
  await act(async () => result.current.remove(photo.id));
  expect(getStopped()).toEqual([true, false]);
  expect(list()).toMatchObject([{ file: film }]);
  await unmount();
  expect(getStopped()).toEqual([true, true]);
});
