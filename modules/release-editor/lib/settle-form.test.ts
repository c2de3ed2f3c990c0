/*
 * Checks what a form holds once a save is settled into it: its current values and the clean state
 * that they are compared with. Each case goes through save, which copies the values as the sent
 * ones, applies a change as if it were made meanwhile, and settles with a report in which nothing
 * failed. Clip covers lie in the cache folder, so that two cases can write them and see which
 * files are deleted.
 */
import { act, renderHook } from '@testing-library/react-native';
import { File, Paths } from 'expo-file-system';
import { useForm } from 'react-hook-form';

import type { EditorForm } from '@/modules/release-editor/lib/editor-work';
import {
  createNewReleaseValues,
  type ReleaseDraft,
  type ReleaseEditorValues,
} from '@/modules/release-editor/lib/release-form';
import { settleForm } from '@/modules/release-editor/lib/settle-form';
import { createEmptyTrack } from '@/modules/release-editor/lib/track-form';
import { CLOSED_CLIP } from '@/modules/release-editor/lib/video-form';
import { discardCachedFile, holdCachedFiles } from '@/shared/lib/picker-files';

const upload = { s3Key: 'k', uri: 'file:///a.mov', fileName: 'a.mov', sizeBytes: 1 };
/**
 * The clip has both a cover saved earlier and a newly picked one, so settling has one to replace
 * and one to show.
 */
const clip = {
  ...CLOSED_CLIP,
  isOpen: true,
  upload,
  savedCoverUri: new File(Paths.cache, 'first-clip.jpg').uri,
  cover: { uri: new File(Paths.cache, 'next-clip.jpg').uri, fileName: 'next-clip.jpg' },
};
const newerClip = { ...clip, upload: { ...upload, s3Key: 'newer', uri: 'file:///b.mov' } };
const cover = { uri: 'file:///cover.jpg', fileName: 'cover.jpg', summary: '', notes: [] };

/** A form that was saved as it stood, and changed while the save was on its way. */
async function save(change: (form: EditorForm) => void) {
  const form = await openForm();
  // A deep copy keeps the later setValue calls from changing what counts as sent.
  const sent = structuredClone(form.getValues());
  await act(async () => {
    change(form);
    settleForm(form, {
      sent,
      result: {
        releaseId: 'r',
        coverImageKey: 'covers/new.jpg',
        videoReport: {
          failures: [],
          isReleaseVideoSaved: true,
          unsavedClipTrackIds: [],
          unsavedClipCoverTrackIds: [],
        },
      },
    });
  });
  // The reset in settleForm replaces the default values but keeps the current ones, so the two are
  // read apart here.
  return { values: form.getValues(), clean: form.control._defaultValues as ReleaseEditorValues };
}

async function openForm(): Promise<EditorForm> {
  const defaultValues = {
    ...createNewReleaseValues('2025-05-01'),
    name: 'Берег',
    cover,
    tracks: ['a', 'b'].map((trackId) => ({ ...createEmptyTrack(null), trackId, clip })),
  };
  const { result } = await renderHook(() =>
    useForm<ReleaseEditorValues, unknown, ReleaseDraft>({ defaultValues }),
  );
  return result.current;
}

it('has nothing left to save after a quiet save', async () => {
  const { values, clean } = await save(() => undefined);
  expect(values).toEqual(clean);
  expect(values).toMatchObject({ cover: null, coverImageKey: 'covers/new.jpg', name: 'Берег' });
  expect(values.tracks[0]?.clip).toMatchObject({ upload: null, saved: { fileName: 'a.mov' } });
});

it('keeps as a change what changed meanwhile', async () => {
  const { values, clean } = await save(({ getValues, setValue }) => {
    const [first, second] = getValues('tracks');
    // The tracks swap places, so settling must pair them by trackId and not by index. The newer
    // clip at index 0 belongs to 'b' and stays a change, while the clip of 'a', now at index 1, is
    // as it was sent and becomes saved.
    setValue('tracks', [second!, first!]);
    setValue('tracks.0.clip', newerClip);
    setValue('name', 'Другой берег');
    setValue('cover', { ...cover, uri: 'file:///newer.jpg' });
  });
  // The clean state keeps the order that was sent, with 'a' first, so the swap also remains a
  // change.
  expect(clean).toMatchObject({ name: 'Берег', cover: null, tracks: [{ trackId: 'a' }, {}] });
  expect(values).toMatchObject({ name: 'Другой берег', cover: { uri: 'file:///newer.jpg' } });
  expect(values.tracks).toMatchObject([
    { trackId: 'b', clip: { upload: newerClip.upload } },
    { trackId: 'a', clip: { upload: null, saved: { fileName: 'a.mov' } } },
  ]);
});

it('deletes the cover of a clip that a saved one has replaced', async () => {
  // Here first is the cover saved before and next is the one being sent.
  const [first, next] = [clip.savedCoverUri, clip.cover.uri].map((uri) => new File(uri));
  first!.writeSync('first');
  next!.writeSync('next');
  const { values } = await save(() => undefined);
  expect(values.tracks[0]?.clip.savedCoverUri).toBe(next!.uri);
  expect([first!.exists, next!.exists]).toEqual([false, true]);
});

it('still shows a saved cover of a clip that was replaced during the save', async () => {
  const sent = new File(clip.cover.uri);
  sent.writeSync('next');
  const newer = { uri: new File(Paths.cache, 'newer-clip.jpg').uri, fileName: 'newer-clip.jpg' };
  // As in a real save, the files are held: the sent cover is discarded while the save runs, yet it
  // must outlast that, because settling makes it the saved cover to show.
  const { values } = await holdCachedFiles(() =>
    save(({ setValue }) => {
      setValue('tracks.0.clip.cover', newer);
      discardCachedFile(sent.uri);
    }),
  );
  expect(values.tracks[0]?.clip).toMatchObject({ cover: newer, savedCoverUri: sent.uri });
  expect(sent.exists).toBe(true);
});
