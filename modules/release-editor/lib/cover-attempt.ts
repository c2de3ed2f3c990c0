import { type UseFormReturn, useFormContext } from 'react-hook-form';

import {
  checkCover,
  COVER_CHECK_FAILURE,
  cropCover,
  describeCoverMeasurement,
  encodeCover,
} from '@/modules/release-editor/lib/cover-image';
import type { ReleaseEditorValues } from '@/modules/release-editor/lib/release-form';
import { getPremoderationResults } from '@/modules/release-editor/lib/save-errors';
import type { PremoderationCheck } from '@/shared/api/generated/endpoints/release/premoderation';
import { getRequestErrorMessage } from '@/shared/api/http-client';
import { discardCachedFile } from '@/shared/lib/picker-files';

type EditorForm = Pick<UseFormReturn<ReleaseEditorValues>, 'getValues' | 'setValue'>;

const AS_CHANGE = { shouldDirty: true } as const;

const createNote = (message: string): PremoderationCheck => ({
  check_code: 'cover.local.0',
  severity: 'error',
  subject_type: 'release',
  message,
  details: {},
});

const UNREADABLE = createNote('Не удалось открыть изображение. Подойдут JPEG, PNG и WebP');

const describeRefusal = (error: unknown): PremoderationCheck[] => {
  const notes = getPremoderationResults(error) ?? [
    createNote(getRequestErrorMessage(error, COVER_CHECK_FAILURE)),
  ];
  return notes.map((note) => ({ ...note, subject_label: 'Новая обложка' }));
};

/** The question about the cover needs a cover. */
function resetAnswer({ getValues, setValue }: EditorForm): void {
  const { coverAttempt, cover, coverImageKey } = getValues();
  if (!coverAttempt && !cover && !coverImageKey) setValue('aiArtworkAnswer', null, AS_CHANGE);
}

function dropAttempt(form: EditorForm): void {
  const attempt = form.getValues('coverAttempt');
  if (attempt) discardCachedFile(attempt.uri);
  form.setValue('coverAttempt', null);
  resetAnswer(form);
}

/** Counted for the whole app: two fields may show the same form. */
let attemptCount = 0;

async function chooseCover(form: EditorForm): Promise<void> {
  const { getValues, setValue } = form;
  const fail = (notes: PremoderationCheck[]) => {
    dropAttempt(form);
    setValue('coverNotes', notes);
  };

  let crop;
  try {
    crop = await cropCover();
  } catch {
    setValue('coverNotes', [UNREADABLE]);
    return;
  }
  if (!crop) return;

  const id = ++attemptCount;
  const isCurrent = () => getValues('coverAttempt')?.id === id;
  const { uri, fileName } = crop;
  const previous = getValues('coverAttempt');
  // In one step: a save that waits for the cover must not find a moment without an attempt.
  setValue('coverAttempt', { id, uri, fileName });
  setValue('coverNotes', []);
  if (previous) discardCachedFile(previous.uri);

  const encoded = await encodeCover(crop).catch(() => null);
  if (!isCurrent()) {
    if (encoded) discardCachedFile(encoded.uri);
    return;
  }
  if (!encoded) {
    fail([UNREADABLE]);
    return;
  }
  setValue('coverAttempt', { id, ...encoded });
  try {
    const { measurement, results: notes } = await checkCover(encoded.uri);
    if (!isCurrent()) return;
    const replaced = getValues('cover');
    const summary = describeCoverMeasurement(measurement);
    setValue('cover', { ...encoded, summary, notes }, AS_CHANGE);
    setValue('coverNotes', []);
    setValue('coverAttempt', null);
    if (replaced) discardCachedFile(replaced.uri);
  } catch (error) {
    if (isCurrent()) fail(describeRefusal(error));
  }
}

/** Takes back the newest thing: the cover on its way, or else the one that waits for a save. */
function removeCover(form: EditorForm): void {
  const { getValues, setValue } = form;
  setValue('coverNotes', []);
  if (getValues('coverAttempt')) {
    dropAttempt(form);
    return;
  }
  const cover = getValues('cover');
  if (cover) discardCachedFile(cover.uri);
  setValue('cover', null, AS_CHANGE);
  resetAnswer(form);
}

/** The ways to change the cover of the release in the form. */
export function useCoverAttempt() {
  const form = useFormContext<ReleaseEditorValues>();
  return {
    chooseCover: () => void chooseCover(form),
    removeCover: () => removeCover(form),
  };
}
