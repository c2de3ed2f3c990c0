import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { FieldErrors } from 'react-hook-form';

import {
  type EditorForm,
  hasRunningWork,
  listRefusals,
  listTrackIds,
  waitForWork,
} from '@/modules/release-editor/lib/editor-work';
import { isCatalogNeeded } from '@/modules/release-editor/lib/platform-presets';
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
  useTrackAudioStore,
} from '@/modules/release-editor/lib/track-audio-store';
import type { useVideoSaving } from '@/modules/release-editor/lib/video-saving';
import { getAnswerInTime } from '@/shared/api/answer-in-time';
import { getReleaseGetPlatformsQueryOptions } from '@/shared/api/generated/endpoints/release/release';
import type { PlatformGroup } from '@/shared/api/generated/endpoints/release/release-records';
import { isSameValue } from '@/shared/lib/is-same-value';
import { useShownCommand } from '@/shared/lib/use-command';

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

const PLATFORMS_LIMIT_MS = 10000;

/** Waits for the catalogue only where nothing else tells what the choice stands for. */
async function getPlatformGroups(client: QueryClient, isNeeded: boolean): Promise<PlatformGroup[]> {
  const options = getReleaseGetPlatformsQueryOptions();
  const known = client.getQueryData<{ data: PlatformGroup[] }>(options.queryKey);
  if (known || !isNeeded) return known?.data ?? [];
  return getAnswerInTime(client.ensureQueryData(options), PLATFORMS_LIMIT_MS).then(
    ({ data }) => data,
    () => [],
  );
}

/** Saves once every file has arrived in the form, and only if all of them have. */
export function useSaveRequest({
  form,
  savedRelease,
  videoSaving,
  onInvalid,
  onSaved,
}: SaveRequestOptions) {
  const client = useQueryClient();
  const command = useSaveReleaseDraft(savedRelease);
  useShownCommand(command);
  const [stage, setStage] = useState<'idle' | 'waiting' | 'checking'>('idle');
  const [failedAudioIds, setFailedAudioIds] = useState<number[]>([]);
  const isPreparing = useRef(false);
  const isClosed = useRef(false);
  const begun = useRef<Pick<FinishedSave, 'sent' | 'intent'> & { seenRefusals: unknown[] }>(null);

  useEffect(() => {
    isClosed.current = false;
    return () => {
      isClosed.current = true;
    };
  }, []);

  const { isDone, result } = command;
  const finish = useEffectEvent(() => {
    if (!result || !begun.current) return;
    const { sent, intent, seenRefusals } = begun.current;
    const isUpToDate =
      isSameValue(form.getValues(), sent) &&
      !hasRunningWork(form) &&
      listRefusals(form).every((refusal) => seenRefusals.includes(refusal));
    command.forget();
    onSaved({ result, sent, isUpToDate, intent });
  });
  useEffect(() => {
    if (isDone) finish();
  }, [isDone]);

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
    const seenRefusals = listRefusals(form);
    if (!(await areFilesReady())) return;

    await form.handleSubmit(async (draft) => {
      const sent = structuredClone({ ...form.getValues(), coverNotes: seenCoverNotes });
      useTrackAudioStore.getState().noteSentTracks(listTrackIds(form), seenRefusals);
      // A live release keeps its platforms.
      const isNeeded = !savedRelease?.isLive && isCatalogNeeded(draft);
      const platformIds = getSentPlatformIds(draft, await getPlatformGroups(client, isNeeded));
      // Whoever left meanwhile chose to leave without saving, and the files are gone.
      if (isClosed.current) return;
      begun.current = { sent, intent, seenRefusals };
      command.run({ draft, platformIds });
    }, onInvalid)();
  };

  const request = (intent: SaveIntent) => {
    // The button still takes a second press before it is drawn as busy.
    if (isPreparing.current || command.isRunning) return;
    isPreparing.current = true;
    void save(intent).finally(() => {
      isPreparing.current = false;
      setStage('idle');
    });
  };

  return {
    request,
    isBusy: stage !== 'idle' || command.isRunning,
    isWaiting: stage === 'waiting',
    failedAudioIds,
    errorMessage: command.errorMessage,
  };
}
