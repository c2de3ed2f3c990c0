/*
 * Drives `useHeldScan` with a mocked document picker and a stubbed `isSubmitting`, so that a test
 * decides at which moment a submission begins. `openForm` renders the hook and returns `pick`,
 * which queues one answer of the picker, runs the hook's own `pick` and reports which scan is held
 * afterwards.
 */
import { act, renderHook } from '@testing-library/react-native';
import * as DocumentPicker from 'expo-document-picker';

import { useHeldScan } from '@/modules/verification/lib/use-held-scan';
import { showToast } from '@/shared/lib/show-toast';

jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }));
jest.mock('@/shared/lib/show-toast');

/**
 * No submission is under way unless a test queues other answers. They are used up in the order of
 * the calls: `pick` asks before and after the picker, `remove` asks once.
 */
const isSubmitting = jest.fn(() => false);

async function openForm() {
  const { result: form } = await renderHook(() => useHeldScan(isSubmitting));
  /** Yields the name of the scan that the form holds afterwards. */
  const pick = async (name: string, { mimeType = 'image/png', size = 1 } = {}) => {
    jest.mocked(DocumentPicker.getDocumentAsync).mockResolvedValueOnce({
      canceled: false,
      assets: [{ uri: `content://documents/${name}`, name, mimeType, size, lastModified: 0 }],
    });
    await act(() => form.current.pick());
    return form.current.scan?.name;
  };
  return { form, pick };
}

it('keeps what was sent, whatever is picked or pressed meanwhile', async () => {
  const { form, pick } = await openForm();
  await pick('sent.png');
  // The form was sent while the picker opened.
  isSubmitting.mockReturnValueOnce(false).mockReturnValueOnce(true);
  // The first answer, false, lets the picker open; the second, true, drops the file that it
  // brought.
  expect(await pick('late.png')).toBe('sent.png');
  isSubmitting.mockReturnValueOnce(true);
  await act(() => form.current.remove());
  expect(form.current.scan?.name).toBe('sent.png');
});

/**
 * 10 * 1024 * 1024 = 10485760 bytes. A file of exactly this size is taken, and one more byte is
 * refused.
 */
const MAX_BYTES = 10 * 1024 * 1024;

it.each([
  [{ size: MAX_BYTES }, null],
  [{ size: MAX_BYTES + 1 }, 'Размер файла не должен превышать 10 МБ'],
  [{ mimeType: 'text/plain' }, 'Загрузите скан в формате JPG, PNG, GIF или PDF'],
])('answers a file of %j with %j', async (details, message) => {
  const { pick } = await openForm();
  await pick('first');
  // A refused file doesn't empty the form: the scan picked before it stays.
  expect(await pick('scan', details)).toBe(message ? 'first' : 'scan');
  if (message) expect(showToast).toHaveBeenCalledWith(message);
});
