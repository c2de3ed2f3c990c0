import { useId, useState } from 'react';

import { getDefaultTrackAiUsage } from '@/modules/release-editor/lib/ai-usage';
import { NEWEST_RELEASES } from '@/modules/release-editor/lib/artist-suggestions';
import { uploadCover } from '@/modules/release-editor/lib/cover-image';
import { explainUnknownPlatforms } from '@/modules/release-editor/lib/platform-presets';
import { readIsoDay } from '@/modules/release-editor/lib/release-days';
import {
  buildCreateReleaseBody,
  buildUpdateReleaseBody,
  getReleaseCredit,
  type ReleaseDraft,
} from '@/modules/release-editor/lib/release-form';
import { describeSaveError, UnknownPlatformsError } from '@/modules/release-editor/lib/save-errors';
import { buildTrackBodies } from '@/modules/release-editor/lib/track-form';
import { describePartialSave } from '@/modules/release-editor/lib/video-messages';
import { saveReleaseVideos, type VideoSaveReport } from '@/modules/release-editor/lib/video-save';
import { createVuduvuSync } from '@/modules/release-editor/lib/vuduvu-choice';
import { getReleaseSubject } from '@/modules/releases/lib/release-commands';
import { getReleaseReadinessQueryKey } from '@/modules/releases/lib/release-readiness';
import { getAnswerInTime } from '@/shared/api/answer-in-time';
import type { ApiEnvelope } from '@/shared/api/envelope';
import {
  getReleaseGetReleaseQueryKey,
  getReleaseGetUserReleasesQueryKey,
  releaseCreateRelease,
  releaseGetUserReleases,
  type ReleasesPage,
  releaseUpdateRelease,
  releaseUpdateTracks,
} from '@/shared/api/generated/endpoints/release/release';
import type {
  ReleaseCreateBody,
  ReleaseUpdateBody,
  TrackBody,
} from '@/shared/api/generated/endpoints/release/release-bodies';
import { queryClient } from '@/shared/api/query-client';
import { type CommandRun, waitBriefly } from '@/shared/lib/command';
import { isGone } from '@/shared/lib/deletion';
import { isAnswerLost } from '@/shared/lib/lost-answer';
import { holdCachedFiles } from '@/shared/lib/picker-files';
import { showToast } from '@/shared/lib/show-toast';
import { useCommand } from '@/shared/lib/use-command';

/** What a save knows of a release that the server has. */
export type SavedReleaseInfo = {
  releaseId: string;
  publishOnVuduvu: boolean;
  isDraft: boolean;
  isLive: boolean;
};

export type DraftToSave = { draft: ReleaseDraft; platformIds: number[] };

export type DraftSaveResult = {
  releaseId: string;
  /** Null when the draft held no new cover. */
  coverImageKey: string | null;
  /** Videos never keep the rest from being saved. */
  videoReport: VideoSaveReport;
};

const buildTracksForDraft = (draft: ReleaseDraft) =>
  buildTrackBodies(draft.tracks, {
    releaseCredit: getReleaseCredit(draft),
    isAiRelease: draft.isAiGenerated,
    releaseAiUsage: getDefaultTrackAiUsage(draft.aiAnswer, draft.aiParts),
  });

/** The lyrics of thirty tracks are a megabyte, which a slow connection takes its time for. */
const TRACKS_LIMIT_MS = 120000;

const updateRelease = (
  releaseId: string,
  body: ReleaseUpdateBody | { imageKey: string },
  run: CommandRun,
) => getAnswerInTime((signal) => releaseUpdateRelease(releaseId, body, { ...run, signal }));

const updateTracks = (releaseId: string, tracks: TrackBody[], run: CommandRun) =>
  getAnswerInTime(
    (signal) => releaseUpdateTracks(releaseId, { tracks }, { ...run, signal }),
    TRACKS_LIMIT_MS,
  );

async function attachCover(
  releaseId: string,
  { cover }: Pick<ReleaseDraft, 'cover'>,
  run: CommandRun,
): Promise<string | null> {
  if (!cover) return null;
  const imageKey = await uploadCover(cover.uri, releaseId, run);
  await updateRelease(releaseId, { imageKey }, run);
  return imageKey;
}

async function saveSavedRelease(
  saved: SavedReleaseInfo,
  { draft, platformIds }: DraftToSave,
  syncVuduvuChoice: ReturnType<typeof createVuduvuSync>,
  run: CommandRun,
): Promise<DraftSaveResult> {
  const { releaseId, isLive } = saved;
  const coverImageKey = await attachCover(releaseId, draft, run);
  await updateRelease(releaseId, buildUpdateReleaseBody(draft, { platformIds, isLive }), run);
  await updateTracks(releaseId, buildTracksForDraft(draft), run);
  await syncVuduvuChoice(saved, draft.publishOnVuduvu, run);
  const videoReport = await saveReleaseVideos(releaseId, draft, run);
  return { releaseId, coverImageKey, videoReport };
}

/** A creation whose answer was lost. */
type LostCreation = { body: ReleaseCreateBody; olderIds: string[] };

/** The releases that were there already, as far as the editor has seen them. */
const listKnownIds = (): string[] =>
  queryClient
    .getQueryData<ApiEnvelope<ReleasesPage>>(getReleaseGetUserReleasesQueryKey(NEWEST_RELEASES))
    ?.data.releases.map(({ id }) => id) ?? [];

/** The release that was created although the answer to its creation was lost. */
async function findCreatedRelease(
  { body, olderIds }: LostCreation,
  run: CommandRun,
): Promise<SavedReleaseInfo | null> {
  const { data } = await releaseGetUserReleases(NEWEST_RELEASES, run);
  const release = data.releases.find(
    ({ id, status, name, genreId, releaseDate, tracks }) =>
      !olderIds.includes(id) &&
      status === 'draft' &&
      tracks.length === 0 &&
      name === body.name &&
      genreId === body.genreId &&
      readIsoDay(releaseDate) === body.releaseDate,
  );
  return release ? toCreatedRelease(release.id, release.publishOnVuduvu) : null;
}

const toCreatedRelease = (releaseId: string, publishOnVuduvu: boolean): SavedReleaseInfo => ({
  releaseId,
  publishOnVuduvu,
  isDraft: true,
  isLive: false,
});

/**
 * Creates a release once: whatever goes wrong after that, the next save goes on with the same one, unless
 * it was deleted meanwhile.
 */
function createNewReleaseSaver() {
  let created: SavedReleaseInfo | null = null;
  let lost: LostCreation | null = null;
  let hasSentTracks = false;
  const syncVuduvuChoice = createVuduvuSync();

  const createRelease = async (body: ReleaseCreateBody, run: CommandRun): Promise<string> => {
    const olderIds = listKnownIds();
    try {
      // One that is given up must not arrive after the next.
      const { data } = await getAnswerInTime((signal) =>
        releaseCreateRelease(body, { ...run, signal }),
      );
      created = toCreatedRelease(data.id, body.publishOnVuduvu);
      return data.id;
    } catch (error) {
      if (isAnswerLost(error)) lost = { body, olderIds };
      throw error;
    }
  };

  const saveFields = async (
    { draft, platformIds }: DraftToSave,
    run: CommandRun,
  ): Promise<string> => {
    const { publishOnVuduvu } = draft;
    if (lost && !created) {
      const found = await findCreatedRelease(lost, run);
      created ??= found;
    }
    lost = null;
    if (!created) return createRelease(buildCreateReleaseBody(draft, platformIds), run);
    const { releaseId } = created;
    try {
      const body = buildUpdateReleaseBody(draft, { platformIds, isLive: false });
      await updateRelease(releaseId, body, run);
    } catch (error) {
      if (!isGone(error)) throw error;
      created = null;
      return createRelease(buildCreateReleaseBody(draft, platformIds), run);
    }
    await syncVuduvuChoice(created, publishOnVuduvu, run);
    created = { ...created, publishOnVuduvu };
    return releaseId;
  };

  return async (input: DraftToSave, run: CommandRun): Promise<DraftSaveResult> => {
    const { draft } = input;
    const releaseId = await saveFields(input, run);
    const tracks = buildTracksForDraft(draft);
    if (tracks.length > 0 || hasSentTracks) {
      hasSentTracks = true;
      await updateTracks(releaseId, tracks, run);
    }
    const coverImageKey = await attachCover(releaseId, draft, run);
    const videoReport = await saveReleaseVideos(releaseId, draft, run);
    return { releaseId, coverImageKey, videoReport };
  };
}

async function reloadRelease(releaseId: string): Promise<void> {
  // What was found before the save says nothing of the release any more.
  void queryClient.resetQueries({ queryKey: getReleaseReadinessQueryKey(releaseId) });
  // The editor goes on with the release's new locks.
  await waitBriefly(
    queryClient.invalidateQueries({ queryKey: getReleaseGetReleaseQueryKey(releaseId) }),
  );
}

/** Writes all that the editor holds, one request after another. It goes on when the editor is left. */
export function useSaveReleaseDraft(savedRelease: SavedReleaseInfo | null) {
  // An editor that is opened anew has nothing to do with what the last one still sends.
  const editorId = useId();
  const [saveNewRelease] = useState(createNewReleaseSaver);
  const [syncVuduvuChoice] = useState(createVuduvuSync);

  const save = async (input: DraftToSave, run: CommandRun): Promise<DraftSaveResult> => {
    const problem = savedRelease?.isLive
      ? null
      : explainUnknownPlatforms(input.draft, input.platformIds);
    if (problem) throw new UnknownPlatformsError(problem);
    try {
      const result = await (savedRelease
        ? saveSavedRelease(savedRelease, input, syncVuduvuChoice, run)
        : saveNewRelease(input, run));
      await reloadRelease(result.releaseId);
      return result;
    } catch (error) {
      // What went before the failure has changed the release all the same, or somebody else has.
      if (savedRelease) void reloadRelease(savedRelease.releaseId);
      throw error;
    }
  };

  const done = savedRelease ? 'Изменения сохранены' : 'Черновик сохранён';
  const listFailures = (result?: DraftSaveResult) => result?.videoReport.failures ?? [];

  return useCommand({
    subject: getReleaseSubject(savedRelease?.releaseId ?? editorId),
    name: `save by ${editorId}`,
    isUpload: true,
    // The editor may be left, and its files replaced, before they have gone out.
    send: (input: DraftToSave, run) => holdCachedFiles(() => save(input, run)),
    reads: [getReleaseGetUserReleasesQueryKey()],
    // The editor itself names the videos that were left behind.
    onDone: (result) => {
      if (listFailures(result).length === 0) showToast(done);
    },
    texts: {
      done: (result) => {
        const failures = listFailures(result);
        return failures.length > 0 ? describePartialSave(failures) : done;
      },
      failed: describeSaveError,
    },
  });
}
