import { act, renderHook } from '@testing-library/react-native';
import * as DocumentPicker from 'expo-document-picker';
import { File, Paths } from 'expo-file-system';

import { useHeldScan } from '@/modules/verification/lib/use-held-scan';
import { showToast } from '@/shared/lib/show-toast';
import { useFileDraft } from '@/shared/lib/use-file-draft';

jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }));
jest.mock('@/shared/lib/show-toast');

const isSubmitting = jest.fn(() => false);

async function openForm() {
  const { result, unmount } = await renderHook(() => useHeldScan(useFileDraft(), isSubmitting));
  /** Yields the copy that the picker's file has become, or null when the form took none. */
  const pick = async (name: string, { mimeType = 'image/png', size = 1 } = {}) => {
    const file = new File(Paths.cache, name);
    file.writeSync('a');
    jest.mocked(DocumentPicker.getDocumentAsync).mockResolvedValueOnce({
      canceled: false,
      assets: [{ uri: file.uri, name, mimeType, size, lastModified: 0 }],
    });
    await act(() => result.current.pick());
    expect(file.exists).toBe(false);
    return result.current.scan && new File(result.current.scan.uri);
  };
  return { form: result, pick, close: unmount };
}

it('keeps one copy, and none after the form has closed', async () => {
  const { pick, close } = await openForm();
  const first = await pick('first.png');
  const second = await pick('second.png');
  expect([first?.exists, second?.exists]).toEqual([false, true]);
  await close();
  expect(second?.exists).toBe(false);
});

it('deletes a removed scan', async () => {
  const { form, pick } = await openForm();
  const scan = await pick('scan.png');
  await act(() => form.current.remove());
  expect(form.current.scan).toBeNull();
  expect(scan?.exists).toBe(false);
});

it('deletes a copy that it has no room for', async () => {
  jest.spyOn(File.prototype, 'move').mockRejectedValueOnce(new Error('No space left'));
  expect(await (await openForm()).pick('scan.png')).toBeNull();
});

it('leaves the scan alone that was sent while the picker opened', async () => {
  const { pick } = await openForm();
  const sent = await pick('sent.png');
  isSubmitting.mockReturnValueOnce(false).mockReturnValueOnce(true);
  await pick('late.png');
  expect(sent?.exists).toBe(true);
});

it('changes nothing during a submission', async () => {
  const { form, pick } = await openForm();
  const scan = await pick('scan.png');
  isSubmitting.mockReturnValueOnce(true);
  await act(() => form.current.remove());
  expect(scan?.exists).toBe(true);
});

const MAX_BYTES = 10 * 1024 * 1024;

it.each([
  [{ size: MAX_BYTES }, null],
  [{ size: MAX_BYTES + 1 }, 'Размер файла не должен превышать 10 МБ'],
  [{ mimeType: 'text/plain' }, 'Загрузите скан в формате JPG, PNG, GIF или PDF'],
])('answers a file of %j with %j', async (details, message) => {
  const { pick } = await openForm();
  const scan = await pick('scan', details);
  expect(scan === null).toBe(message !== null);
  if (message) expect(showToast).toHaveBeenCalledWith(message);
});
