/*
 * Runs the cover hook inside a real form and checks what a choice, a refusal and a removal leave
 * in the form's values. Cropping, encoding and the server's check are mocked, so each test decides
 * when and how they end. The rendered hook exposes the form, its dirty flag and the cover actions
 * together, and `choose` drives one pick through it.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { FormProvider, useForm, useFormState } from 'react-hook-form';

import { useCoverAttempt } from '@/modules/release-editor/lib/cover-attempt';
import { checkCover, cropCover, encodeCover } from '@/modules/release-editor/lib/cover-image';
import { createNewReleaseValues } from '@/modules/release-editor/lib/release-form';
import { useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import { ApiError } from '@/shared/api/http-client';

// The rest of the module stays real, so the summary expected below comes from the actual
// `describeCoverMeasurement`.
jest.mock('@/modules/release-editor/lib/cover-image', () => ({
  ...jest.requireActual('@/modules/release-editor/lib/cover-image'),
  checkCover: jest.fn(),
  cropCover: jest.fn(),
  encodeCover: jest.fn(),
}));

const ANSWER = {
  imageKey: 'key',
  results: [],
  measurement: { size_bytes: 1048576, format: 'jpeg', width: 2000, height: 2000 },
};

function Editor({ children }: { children: ReactNode }) {
  const form = useForm({ defaultValues: createNewReleaseValues('2025-05-01') });
  return <FormProvider {...form}>{children}</FormProvider>;
}

/**
 * Reading `isDirty` during render subscribes to it; without that the flag would not be kept up to
 * date.
 */
function useOpenEditor() {
  const form = useEditorForm();
  const { isDirty } = useFormState({ control: form.control });
  return { form, isDirty, ...useCoverAttempt() };
}

const openEditor = async () => (await renderHook(useOpenEditor, { wrapper: Editor })).result;

type OpenEditor = Awaited<ReturnType<typeof openEditor>>;

/**
 * `chooseCover` returns no promise to await, so the async `act` lets the mocked crop and encoding
 * settle. Each choice queues its own pair of answers, used up once.
 */
async function choose(editor: OpenEditor, fileName: string): Promise<void> {
  jest.mocked(cropCover).mockResolvedValueOnce({ uri: `content://${fileName}`, fileName, side: 9 });
  jest.mocked(encodeCover).mockResolvedValueOnce({ uri: `blob:${fileName}`, fileName });
  await act(async () => editor.current.chooseCover());
}

it('takes the newest cover only, however late the checks of the others end', async () => {
  const editor = await openEditor();
  const answers: (() => void)[] = [];
  // Every check hangs until its resolver in `answers` is called, in the order the checks began.
  jest
    .mocked(checkCover)
    .mockImplementation(() => new Promise((resolve) => answers.push(() => resolve(ANSWER))));
  await choose(editor, 'first.jpg');
  await choose(editor, 'second.jpg');

  // The second cover's check ends first and fills the form. The first one then ends late, finds
  // its attempt id gone and must change nothing.
  await act(async () => answers[1]?.());
  await act(async () => answers[0]?.());
  expect(editor.current.form.getValues()).toMatchObject({
    coverAttempt: null,
    cover: { fileName: 'second.jpg', summary: 'JPEG · 2000×2000 px · 1,0 МБ' },
  });
});

it('keeps the earlier cover when the next one is refused, and says why', async () => {
  const editor = await openEditor();
  jest.mocked(checkCover).mockResolvedValueOnce(ANSWER);
  await choose(editor, 'good.jpg');
  // The answer belongs to the good cover, so the refusal must leave it alone; only removing the
  // last cover resets it.
  await act(async () => editor.current.form.change('aiArtworkAnswer', 'no'));

  jest.mocked(checkCover).mockRejectedValueOnce(new ApiError(422, undefined, 'Чужой логотип'));
  await choose(editor, 'bad.jpg');
  expect(editor.current.form.getValues()).toMatchObject({
    coverAttempt: null,
    cover: { fileName: 'good.jpg' },
    coverNotes: [{ subject_label: 'Новая обложка', message: 'Чужой логотип' }],
    aiArtworkAnswer: 'no',
  });

  await act(async () => editor.current.removeCover());
  expect(editor.current.form.getValues()).toMatchObject({
    cover: null,
    coverNotes: [],
    aiArtworkAnswer: null,
  });
});

it('has nothing to save after a refusal alone', async () => {
  const editor = await openEditor();
  // Refuses both covers of this test, before and after the name makes the form dirty.
  jest.mocked(checkCover).mockRejectedValue(new ApiError(422, undefined, 'Чужой логотип'));
  await choose(editor, 'bad.jpg');
  expect(editor.current.form.getValues('coverNotes')).toHaveLength(1);
  expect(editor.current.isDirty).toBe(false);

  await act(async () => editor.current.form.change('name', 'Берег'));
  expect(editor.current.isDirty).toBe(true);
  await choose(editor, 'worse.jpg');
  expect(editor.current.isDirty).toBe(true);
});
