/*
 * Checks how useVideoSaving drops uploads that the server no longer has, using a real form and a
 * mocked status request. The status answer is held back or never given, because what matters is
 * what happens to the form while the server is being asked.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useForm } from 'react-hook-form';

import {
  createNewReleaseValues,
  type ReleaseDraft,
  type ReleaseEditorValues,
} from '@/modules/release-editor/lib/release-form';
import { useVideoSaving } from '@/modules/release-editor/lib/video-saving';
import { releaseGetVideoUploadStatus } from '@/shared/api/generated/endpoints/release/release';

jest.mock('@/shared/api/generated/endpoints/release/release', () => ({
  ...jest.requireActual('@/shared/api/generated/endpoints/release/release'),
  releaseGetVideoUploadStatus: jest.fn(),
}));

jest.mock('@/shared/api/query-client', () => ({ queryClient: { removeQueries: jest.fn() } }));

type StatusAnswer = Awaited<ReturnType<typeof releaseGetVideoUploadStatus>>;

const GONE: StatusAnswer = { success: true, data: { alive: false } };
const status = jest.mocked(releaseGetVideoUploadStatus);

const createVideo = (s3Key: string): ReleaseEditorValues['releaseVideo'] => ({
  isOpen: true,
  saved: null,
  upload: { s3Key, uri: `file:///${s3Key}.mov`, fileName: `${s3Key}.mov`, sizeBytes: 1 },
});

/**
 * Hands out the values of the first render. That is enough here, because getValues reads the
 * form's current state and not that of the render.
 */
const openEditor = async () =>
  (
    await renderHook(() => {
      const form = useForm<ReleaseEditorValues, unknown, ReleaseDraft>({
        defaultValues: {
          ...createNewReleaseValues('2025-05-01'),
          releaseVideo: createVideo('old'),
        },
      });
      return { form, saving: useVideoSaving(form) };
    })
  ).result.current;

it('takes a deleted video out of the form, but not the one that was uploaded since', async () => {
  const { form, saving } = await openEditor();
  let answer = () => {};
  status.mockReturnValueOnce(
    new Promise((resolve) => {
      // Keeps the resolver, so the test decides when the server answers.
      answer = () => resolve(GONE);
    }),
  );
  const search = saving.dropGoneUploads();
  // The swap has to happen before the answer: the search asked about "old", finds "newer" in the
  // form afterwards, and leaves it alone.
  await act(async () => form.setValue('releaseVideo', createVideo('newer')));
  await act(async () => answer());
  expect(await search).toBe(false);
  expect(form.getValues('releaseVideo.upload.s3Key')).toBe('newer');

  // Now the key is the same before and after the question, so the upload is taken out and the
  // caller learns of it.
  status.mockResolvedValueOnce(GONE);
  await act(async () => expect(await saving.dropGoneUploads()).toBe(true));
  expect(form.getValues('releaseVideo.upload')).toBeNull();
});

it('lets a save go on when nobody tells whether the video is still there', async () => {
  const { saving } = await openEditor();
  jest.useFakeTimers();
  status.mockReturnValueOnce(new Promise(() => {}));
  const search = saving.dropGoneUploads();
  // Runs out the time limit of the status request. No answer does not count as gone, so the result
  // is false.
  await jest.runAllTimersAsync();
  expect(await search).toBe(false);
  jest.useRealTimers();
});
