import type { UseFormReturn } from 'react-hook-form';

import {
  isCoverBeingMade,
  waitForClipCovers,
} from '@/modules/release-editor/lib/clip-cover-choice';
import type { ReleaseDraft, ReleaseEditorValues } from '@/modules/release-editor/lib/release-form';
import {
  getTrackAudio,
  isAttemptActive,
  useTrackAudioStore,
  waitForAudioUploads,
} from '@/modules/release-editor/lib/track-audio-store';
import { RELEASE_VIDEO_SLOT } from '@/modules/release-editor/lib/video-form';
import {
  hasUploadingVideo,
  useVideoUploadStore,
  waitForVideoUploads,
} from '@/modules/release-editor/lib/video-upload-store';

export type EditorForm = UseFormReturn<ReleaseEditorValues, unknown, ReleaseDraft>;

export const listTrackIds = ({ getValues }: Pick<EditorForm, 'getValues'>): string[] =>
  getValues('tracks').map(({ trackId }) => trackId);

const releaseVideoSlots = new WeakMap<object, string>();
let slotCount = 0;

/** The place of an editor's release video. A link may open one editor over another. */
export function getReleaseVideoSlot({ control }: Pick<EditorForm, 'control'>): string {
  const known = releaseVideoSlots.get(control);
  if (known) return known;
  const slot = slotCount === 0 ? RELEASE_VIDEO_SLOT : `${RELEASE_VIDEO_SLOT}-${slotCount}`;
  slotCount += 1;
  releaseVideoSlots.set(control, slot);
  return slot;
}

/** All places for videos that an editor has. */
export const listVideoSlots = (form: Pick<EditorForm, 'control' | 'getValues'>): string[] => [
  getReleaseVideoSlot(form),
  ...listTrackIds(form),
];

/** Whether a file is still on its way into the form. */
export function hasRunningWork(form: Pick<EditorForm, 'control' | 'getValues'>): boolean {
  const { tracks } = useTrackAudioStore.getState();
  return (
    form.getValues('coverAttempt') !== null ||
    hasUploadingVideo(useVideoUploadStore.getState().attempts, listVideoSlots(form)) ||
    listTrackIds(form).some(
      (trackId) =>
        isCoverBeingMade(trackId) || isAttemptActive(getTrackAudio(tracks, trackId).attempt),
    )
  );
}

function waitForCover({ getValues, subscribe }: EditorForm): Promise<void> {
  if (getValues('coverAttempt') === null) return Promise.resolve();
  return new Promise((resolve) => {
    const unsubscribe = subscribe({
      name: 'coverAttempt',
      formState: { values: true },
      callback: ({ values }) => {
        if (values.coverAttempt !== null) return;
        unsubscribe();
        resolve();
      },
    });
  });
}

/** Resolves once nothing is on its way, what began during the wait included. */
export async function waitForWork(form: EditorForm): Promise<void> {
  while (hasRunningWork(form)) {
    await Promise.all([
      waitForAudioUploads(listTrackIds(form)),
      waitForCover(form),
      waitForClipCovers(listTrackIds(form)),
      waitForVideoUploads(listVideoSlots(form)),
    ]);
  }
}
