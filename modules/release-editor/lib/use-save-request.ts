import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import type { FieldErrors } from 'react-hook-form';

import { listRefusedCovers } from '@/modules/release-editor/lib/clip-cover-choice';
import {
  type EditorForm,
  hasRunningWork,
  listTrackIds,
  waitForWork,
} from '@/modules/release-editor/lib/editor-work';
import {
  getSentPlatformIds,
  type ReleaseEditorValues,
} from '@/modules/release-editor/lib/release-form';
import {
  type DraftSaveResult,
  type SavedReleaseInfo,
  useSaveReleaseDraft,
} from '@/modules/release-editor/lib/save-release-draft';
import {
  listFailedAttemptIds,
  listRefusedAttemptIds,
  useTrackAudioStore,
} from '@/modules/release-editor/lib/track-audio-store';
import type { useVideoSaving } from '@/modules/release-editor/lib/video-saving';
import { getReleaseGetPlatformsQueryOptions } from '@/shared/api/generated/endpoints/release/release';
import type { PlatformGroup } from '@/shared/api/generated/endpoints/release/release-records';
import { isSameValue } from '@/shared/lib/is-same-value';
import { holdCachedFiles } from '@/shared/lib/picker-files';

/** "submit": the release goes to moderation once it is saved. */
export type SaveIntent = 'save' | 'submit';

export type FinishedSave = {
  result: DraftSaveResult;
  /** The form's values as they stood when the sending began. */
  sent: ReleaseEditorValues;
  /** Nothing was typed, picked or uploaded since then. */
  isUpToDate: boolean;
  intent: SaveIntent;
};

type SaveRequestOptions = {
  form: EditorForm;
  savedRelease: SavedReleaseInfo | null;
  videoSaving: ReturnType<typeof useVideoSaving>;
  onInvalid: (errors: FieldErrors<ReleaseEditorValues>) => void;
  onSaved: (save: FinishedSave) => void;
};

const loadPlatformGroups = (client: QueryClient): Promise<PlatformGroup[]> =>
  client.ensureQueryData(getReleaseGetPlatformsQueryOptions()).then(
    ({ data }) => data,
    () => [],
  );

/** Saves once every file has arrived in the form, and only if all of them have. */
export function useSaveRequest({
  form,
  savedRelease,
  videoSaving,
  onInvalid,
  onSaved,
}: SaveRequestOptions) {
  const client = useQueryClient();
  const { mutateAsync, isPending, error } = useSaveReleaseDraft(savedRelease);
  const [stage, setStage] = useState<'idle' | 'waiting' | 'checking'>('idle');
  const [failedAudioIds, setFailedAudioIds] = useState<number[]>([]);
  const isRunning = useRef(false);
  const isClosed = useRef(false);

  useEffect(() => {
    isClosed.current = false;
    return () => {
      isClosed.current = true;
    };
  }, []);

  const areFilesReady = async () => {
    videoSaving.clearNotice();
    setStage('waiting');
    await waitForWork(form);
    setStage('checking');
    const failedIds = listFailedAttemptIds(listTrackIds(form));
    setFailedAudioIds(failedIds);
    const hasFailedVideos = videoSaving.reportFailedUploads();
    return failedIds.length === 0 && !hasFailedVideos && !(await videoSaving.dropGoneUploads());
  };

  const save = async (intent: SaveIntent) => {
    // A file that is refused while the save waits for it keeps its note: nobody has read it yet.
    const seenCoverNotes = form.getValues('coverNotes');
    const seenRefusals = listRefusedAttemptIds(listTrackIds(form));
    const seenClipCovers = listRefusedCovers(listTrackIds(form));
    if (!(await areFilesReady())) return;
    // An unknown catalogue would turn the choice of platforms into another one; a live one stays.
    const platformGroups = savedRelease?.isLive ? [] : await loadPlatformGroups(client);
    // Whoever left meanwhile chose to leave without saving, and the files are gone.
    if (isClosed.current) return;

    await form.handleSubmit((draft) => {
      const sent = structuredClone({ ...form.getValues(), coverNotes: seenCoverNotes });
      useTrackAudioStore.getState().noteSentTracks(listTrackIds(form), seenRefusals);
      const finish = (result: DraftSaveResult) => {
        const trackIds = listTrackIds(form);
        const isEveryRefusalSeen =
          listRefusedAttemptIds(trackIds).every((id) => seenRefusals.includes(id)) &&
          listRefusedCovers(trackIds).every((cover) => seenClipCovers.includes(cover));
        const isUpToDate =
          isSameValue(form.getValues(), sent) && !hasRunningWork(form) && isEveryRefusalSeen;
        onSaved({ result, sent, isUpToDate, intent });
      };
      const platformIds = getSentPlatformIds(draft, platformGroups);
      // The editor may be left, and its files replaced, before they have gone out. The footer shows
      // the failure.
      void holdCachedFiles(() => mutateAsync({ draft, platformIds }, { onSuccess: finish })).catch(
        () => undefined,
      );
    }, onInvalid)();
  };

  const request = (intent: SaveIntent) => {
    // The button still takes a second press before it is drawn as busy.
    if (isRunning.current || isPending) return;
    isRunning.current = true;
    void save(intent).finally(() => {
      isRunning.current = false;
      setStage('idle');
    });
  };

  return {
    request,
    isBusy: stage !== 'idle' || isPending,
    isWaiting: stage === 'waiting',
    failedAudioIds,
    error,
  };
}
