/*
 * Follows picked files from the picker's cache folder through a draft: what is taken, what is
 * refused, and when the copies are deleted. Each test puts its own copies into that folder and has
 * to leave it empty.
 */
import { Directory, File, Paths } from 'expo-file-system';

import { discardForgottenDrafts, FileDraft } from '@/shared/lib/file-draft';
import { openPicker } from '@/shared/lib/open-picker';

const pickerFolder = new Directory(Paths.cache, 'ImagePicker');

function createCopy(name: string) {
  const file = new File(pickerFolder, name);
  file.create({ intermediates: true, overwrite: true });
  return { uri: file.uri, name };
}

const countCopies = () => (pickerFolder.exists ? pickerFolder.list().length : 0);

afterEach(() => {
  // Counted before the clean-up, which would hide a copy that a test left behind.
  expect(countCopies()).toBe(0);
  discardForgottenDrafts();
});

it('takes what may be sent out of the folder that others empty, and leaves nothing of the rest', async () => {
  const draft = new FileDraft();
  // The check answers with the item to take, which may be a new copy, or with a text that refuses
  // it. Here 'a.heic' is replaced, 'b.pdf' refused and 'c.jpg' taken as it is.
  const { taken, problems } = await draft.choose(
    async () => [createCopy('a.heic'), createCopy('b.pdf'), createCopy('c.jpg')],
    async (item) => {
      if (item.name === 'a.heic') return createCopy('a.jpg');
      return item.name === 'b.pdf' ? 'Нужно фото' : item;
    },
  );
  expect(problems).toEqual(['Нужно фото']);
  expect(taken).toMatchObject([{ name: 'a.jpg' }, { name: 'c.jpg' }]);
  expect(countCopies()).toBe(0);

  const files = taken.map(({ uri }) => new File(uri));
  expect(files.map(({ exists }) => exists)).toEqual([true, true]);
  draft.close();
  expect(files.map(({ exists }) => exists)).toEqual([false, false]);
});

it("neither moves nor deletes the user's own file", async () => {
  // It lies outside the cache, so its address comes back unchanged and it outlives both a refusal
  // and the closing.
  const own = new File(Paths.document, 'video.mov');
  own.writeSync('a');
  const draft = new FileDraft();
  const pick = async () => ({ uri: own.uri });

  expect((await draft.choose(pick)).taken).toEqual([{ uri: own.uri }]);
  await draft.choose(pick, () => 'Слишком большой');
  draft.close();
  expect(own.exists).toBe(true);
  own.delete();
});

it('keeps the files of a closed form until their upload has ended', async () => {
  const draft = new FileDraft();
  const { taken } = await draft.choose(async () => createCopy('a.jpg'));
  const file = new File(taken[0]?.uri ?? '');
  let end = () => {};
  // The work has to start at once: otherwise `end` would still be the empty function below, and
  // the upload would never settle.
  const upload = draft.hold(() => new Promise<void>((resolve) => (end = resolve)));
  draft.close();
  expect(file.exists).toBe(true);
  end();
  await upload;
  expect(file.exists).toBe(false);
});

it('takes nothing once the form has closed', async () => {
  const draft = new FileDraft();
  const choice = draft.choose(async () => createCopy('a.jpg'));
  // Closes while the choice is still under way; the copy that it brings has to go too.
  draft.close();
  expect((await choice).taken).toEqual([]);
});

it('finds at the next start what a killed app left', async () => {
  // This draft is never closed, as when the app is killed. The second file still lies in the
  // picker's folder.
  const { taken } = await new FileDraft().choose(async () => createCopy('a.jpg'));
  const halfCopied = createCopy('b.jpg');
  discardForgottenDrafts();
  const left = [...taken, halfCopied].filter(({ uri }) => new File(uri).exists);
  expect(left).toEqual([]);
});

it('opens one chooser at a time, also after one that failed, and keeps to the limit', async () => {
  const open = jest.fn(async () => ({ assets: [createCopy('a.jpg'), createCopy('b.jpg')] }));
  await expect(openPicker(() => Promise.reject(new Error('No picker')))).rejects.toThrow();

  // The second call comes while the first chooser is open and gets an empty list. Of the two
  // copies the limit of 1 keeps one and the other is deleted, hence 1, 0, 1.
  const [first, second] = await Promise.all([openPicker(open, 1), openPicker(open, 1)]);
  expect([first.length, second.length, countCopies()]).toEqual([1, 0, 1]);
  expect(open).toHaveBeenCalledTimes(1);
  // The copy that was kept belongs to the caller, so the test removes it itself.
  pickerFolder.delete();
});
