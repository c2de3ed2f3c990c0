import type { UseFormReturn } from 'react-hook-form';

import {
  clearClipCovers,
  isCoverBeingMade,
  listRefusedCovers,
  watchCoverChoices,
} from '@/modules/release-editor/lib/clip-cover-choice';
import type { ReleaseDraft, ReleaseEditorValues } from '@/modules/release-editor/lib/release-form';
import {
  getTrackAudio,
  isAttemptActive,
  listRefusedAttempts,
  useTrackAudioStore,
} from '@/modules/release-editor/lib/track-audio-store';
import type { TrackEntry } from '@/modules/release-editor/lib/track-form';
import { RELEASE_VIDEO_SLOT } from '@/modules/release-editor/lib/video-form';
import {
  hasUploadingVideo,
  listRefusedVideos,
  useVideoUploadStore,
} from '@/modules/release-editor/lib/video-upload-store';
import { discardCachedFile } from '@/shared/lib/picker-files';

export type EditorForm = UseFormReturn<ReleaseEditorValues, unknown, ReleaseDraft>;

/** What tells one editor from another: a link may open one over another. */
export type FormIdentity = Pick<EditorForm, 'control' | 'getValues'>;

export const listTrackIds = ({ getValues }: Pick<EditorForm, 'getValues'>): string[] =>
  getValues('tracks').map(({ trackId }) => trackId);

const releaseVideoSlots = new WeakMap<object, string>();
let slotCount = 0;

/** The place of an editor's release video. */
export function getReleaseVideoSlot({ control }: Pick<EditorForm, 'control'>): string {
  const known = releaseVideoSlots.get(control);
  if (known) return known;
  const slot = slotCount === 0 ? RELEASE_VIDEO_SLOT : `${RELEASE_VIDEO_SLOT}-${slotCount}`;
  slotCount += 1;
  releaseVideoSlots.set(control, slot);
  return slot;
}

/** All places for videos that an editor has. */
export const listVideoSlots = (form: FormIdentity): string[] => [
  getReleaseVideoSlot(form),
  ...listTrackIds(form),
];

/** A kind of file that goes its own way into the form, while the user writes on. */
type FileKind = {
  isOnItsWay: (form: FormIdentity) => boolean;
  /** Calls the listener whenever that may have changed; yields the way to stop it. */
  watch: (form: EditorForm, listener: () => void) => () => void;
  /** The refusals that the fields show now: whoever was away has not read the newest. */
  listRefusals: (form: FormIdentity) => unknown[];
  /** Ends what runs for a track that goes, and deletes what the app made for it. */
  clearTrack: (track: TrackEntry) => void;
  /** The same for what belongs to the release itself, when its editor closes. */
  clearRelease: (form: EditorForm) => void;
};

const nothing = () => {};

const cover: FileKind = {
  isOnItsWay: ({ getValues }) => getValues('coverAttempt') !== null,
  watch: ({ subscribe }, callback) =>
    subscribe({ name: 'coverAttempt', formState: { values: true }, callback }),
  // They stand in the form, where a save compares them with what it sent.
  listRefusals: () => [],
  clearTrack: nothing,
  clearRelease: ({ getValues, setValue }) => {
    for (const file of getValues(['cover', 'coverAttempt'])) if (file) discardCachedFile(file.uri);
    // A cover that is still being made finds out that nobody waits for it.
    setValue('coverAttempt', null);
  },
};

const sound: FileKind = {
  isOnItsWay: (form) => {
    const { tracks } = useTrackAudioStore.getState();
    return listTrackIds(form).some((id) => isAttemptActive(getTrackAudio(tracks, id).attempt));
  },
  watch: (_, listener) => useTrackAudioStore.subscribe(listener),
  listRefusals: (form) => listRefusedAttempts(listTrackIds(form)),
  clearTrack: ({ trackId }) => useTrackAudioStore.getState().clearTrack(trackId),
  clearRelease: nothing,
};

const video: FileKind = {
  isOnItsWay: (form) =>
    hasUploadingVideo(useVideoUploadStore.getState().attempts, listVideoSlots(form)),
  watch: (_, listener) => useVideoUploadStore.subscribe(listener),
  listRefusals: (form) =>
    listRefusedVideos(useVideoUploadStore.getState().attempts, listVideoSlots(form)),
  clearTrack: ({ trackId }) => useVideoUploadStore.getState().cancelAttempt(trackId),
  clearRelease: (form) => useVideoUploadStore.getState().cancelAttempt(getReleaseVideoSlot(form)),
};

const clipCover: FileKind = {
  isOnItsWay: (form) => listTrackIds(form).some(isCoverBeingMade),
  watch: (_, listener) => watchCoverChoices(listener),
  listRefusals: (form) => listRefusedCovers(listTrackIds(form)),
  clearTrack: ({ trackId, clip }) => clearClipCovers(trackId, clip),
  clearRelease: nothing,
};

/** Whoever waits for files, asks about them or clears them away reaches all kinds through this list. */
const FILE_KINDS = [cover, sound, video, clipCover];

/** Whether a file is still on its way into the form. */
export const hasRunningWork = (form: FormIdentity): boolean =>
  FILE_KINDS.some(({ isOnItsWay }) => isOnItsWay(form));

export function watchWork(form: EditorForm, listener: () => void): () => void {
  const unwatch = FILE_KINDS.map(({ watch }) => watch(form, listener));
  return () => unwatch.forEach((stop) => stop());
}

/** Resolves once nothing is on its way, what began during the wait included. */
export async function waitForWork(form: EditorForm): Promise<void> {
  while (hasRunningWork(form)) {
    await new Promise<void>((resolve) => {
      const unwatch = watchWork(form, () => {
        if (hasRunningWork(form)) return;
        unwatch();
        resolve();
      });
    });
  }
}

/** For a comparison with a later list: what is new there has not been read yet. */
export const listRefusals = (form: FormIdentity): unknown[] =>
  FILE_KINDS.flatMap((kind) => kind.listRefusals(form));

/** For a track that is taken out of its release. */
export const clearTrackWork = (track: TrackEntry): void =>
  FILE_KINDS.forEach(({ clearTrack }) => clearTrack(track));

/** For an editor that closes. */
export function clearWork(form: EditorForm): void {
  form.getValues('tracks').forEach(clearTrackWork);
  FILE_KINDS.forEach(({ clearRelease }) => clearRelease(form));
}
