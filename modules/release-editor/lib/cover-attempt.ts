import {
  checkCover,
  COVER_CHECK_FAILURE,
  cropCover,
  describeCoverMeasurement,
  encodeCover,
} from '@/modules/release-editor/lib/cover-image';
import { getPremoderationResults } from '@/modules/release-editor/lib/save-errors';
import { type FieldForm, useEditorForm } from '@/modules/release-editor/lib/use-editor-form';
import type { PremoderationCheck } from '@/shared/api/generated/endpoints/release/premoderation';
import { getRequestErrorMessage } from '@/shared/api/http-client';
import { discardCachedFile } from '@/shared/lib/picker-files';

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
function resetAnswer({ getValues, change }: FieldForm): void {
  const { coverAttempt, cover, coverImageKey } = getValues();
  if (!coverAttempt && !cover && !coverImageKey) change('aiArtworkAnswer', null);
}

function dropAttempt(form: FieldForm): void {
  const attempt = form.getValues('coverAttempt');
  if (attempt) discardCachedFile(attempt.uri);
  form.change('coverAttempt', null);
  resetAnswer(form);
}

/** Counted for the whole app: two fields may show the same form. */
let attemptCount = 0;

async function chooseCover(form: FieldForm): Promise<void> {
  const { getValues, change, tell } = form;
  const fail = (notes: PremoderationCheck[]) => {
    dropAttempt(form);
    tell('coverNotes', notes);
  };

  let crop;
  try {
    crop = await cropCover();
  } catch {
    tell('coverNotes', [UNREADABLE]);
    return;
  }
  if (!crop) return;

  const id = ++attemptCount;
  const isCurrent = () => getValues('coverAttempt')?.id === id;
  const { uri, fileName } = crop;
  const previous = getValues('coverAttempt');
  // In one step: a save that waits for the cover must not find a moment without an attempt.
  change('coverAttempt', { id, uri, fileName });
  tell('coverNotes', []);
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
  change('coverAttempt', { id, ...encoded });
  try {
    const { measurement, results: notes } = await checkCover(encoded.uri);
    if (!isCurrent()) return;
    const replaced = getValues('cover');
    const summary = describeCoverMeasurement(measurement);
    change('cover', { ...encoded, summary, notes });
    tell('coverNotes', []);
    change('coverAttempt', null);
    if (replaced) discardCachedFile(replaced.uri);
  } catch (error) {
    if (isCurrent()) fail(describeRefusal(error));
  }
}

/** Takes back the newest thing: the cover on its way, or else the one that waits for a save. */
function removeCover(form: FieldForm): void {
  const { getValues, change, tell } = form;
  tell('coverNotes', []);
  if (getValues('coverAttempt')) {
    dropAttempt(form);
    return;
  }
  const cover = getValues('cover');
  if (cover) discardCachedFile(cover.uri);
  change('cover', null);
  resetAnswer(form);
}

/** The ways to change the cover of the release in the form. */
export function useCoverAttempt() {
  const form = useEditorForm();
  return {
    chooseCover: () => void chooseCover(form),
    removeCover: () => removeCover(form),
  };
}
