import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { getDefaultTrackAiUsage } from '@/modules/release-editor/lib/ai-usage';
import { uploadCover } from '@/modules/release-editor/lib/cover-image';
import { explainUnknownPlatforms } from '@/modules/release-editor/lib/platform-presets';
import { cutToDay } from '@/modules/release-editor/lib/release-days';
import {
  buildCreateReleaseBody,
  buildUpdateReleaseBody,
  getReleaseCredit,
  type ReleaseDraft,
} from '@/modules/release-editor/lib/release-form';
import { UnknownPlatformsError } from '@/modules/release-editor/lib/save-errors';
import { buildTrackBodies } from '@/modules/release-editor/lib/track-form';
import { saveReleaseVideos, type VideoSaveReport } from '@/modules/release-editor/lib/video-save';
import { createVuduvuSync } from '@/modules/release-editor/lib/vuduvu-choice';
import { getReleaseReadinessQueryKey } from '@/modules/releases/lib/release-readiness';
import {
  getReleaseGetReleaseQueryKey,
  getReleaseGetUserReleasesQueryKey,
  releaseCreateRelease,
  releaseGetUserReleases,
  releaseUpdateRelease,
  releaseUpdateTracks,
} from '@/shared/api/generated/endpoints/release/release';
import type { ReleaseCreateBody } from '@/shared/api/generated/endpoints/release/release-bodies';
import { isAnswerLost } from '@/shared/lib/command';
import { holdCachedFiles } from '@/shared/lib/picker-files';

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

async function attachCover(
  releaseId: string,
  { cover }: Pick<ReleaseDraft, 'cover'>,
): Promise<string | null> {
  if (!cover) return null;
  const imageKey = await uploadCover(cover.uri, releaseId);
  await releaseUpdateRelease(releaseId, { imageKey });
  return imageKey;
}

async function saveSavedRelease(
  saved: SavedReleaseInfo,
  { draft, platformIds }: DraftToSave,
  syncVuduvuChoice: ReturnType<typeof createVuduvuSync>,
): Promise<DraftSaveResult> {
  const { releaseId, isLive } = saved;
  const coverImageKey = await attachCover(releaseId, draft);
  await releaseUpdateRelease(releaseId, buildUpdateReleaseBody(draft, { platformIds, isLive }));
  await releaseUpdateTracks(releaseId, { tracks: buildTracksForDraft(draft) });
  await syncVuduvuChoice(saved, draft.publishOnVuduvu);
  return { releaseId, coverImageKey, videoReport: await saveReleaseVideos(releaseId, draft) };
}

/** The release that was created although the answer to its creation was lost. */
async function findCreatedRelease(body: ReleaseCreateBody): Promise<SavedReleaseInfo | null> {
  const newest = { page: 1, limit: 10, sortBy: 'creationDate', sortOrder: 'DESC' } as const;
  const { data } = await releaseGetUserReleases(newest);
  const release = data.releases.find(
    ({ status, name, genreId, releaseDate, tracks }) =>
      status === 'draft' &&
      tracks.length === 0 &&
      name === body.name &&
      genreId === body.genreId &&
      cutToDay(releaseDate ?? '') === body.releaseDate,
  );
  if (!release) return null;
  const { id: releaseId, publishOnVuduvu } = release;
  return { releaseId, publishOnVuduvu, isDraft: true, isLive: false };
}

/** Creates a release once: whatever goes wrong after that, the next save goes on with the same one. */
function createNewReleaseSaver() {
  let created: SavedReleaseInfo | null = null;
  let unanswered: ReleaseCreateBody | null = null;
  let hasSentTracks = false;
  const syncVuduvuChoice = createVuduvuSync();

  const createRelease = async (body: ReleaseCreateBody): Promise<string> => {
    try {
      const { data } = await releaseCreateRelease(body);
      return data.id;
    } catch (error) {
      if (isAnswerLost(error)) unanswered = body;
      throw error;
    }
  };

  const saveFields = async ({ draft, platformIds }: DraftToSave): Promise<string> => {
    const { publishOnVuduvu } = draft;
    if (unanswered) {
      created = await findCreatedRelease(unanswered);
      unanswered = null;
    }
    if (created) {
      const { releaseId } = created;
      const body = buildUpdateReleaseBody(draft, { platformIds, isLive: false });
      await releaseUpdateRelease(releaseId, body);
      await syncVuduvuChoice(created, publishOnVuduvu);
      created = { ...created, publishOnVuduvu };
      return releaseId;
    }
    const releaseId = await createRelease(buildCreateReleaseBody(draft, platformIds));
    created = { releaseId, publishOnVuduvu, isDraft: true, isLive: false };
    return releaseId;
  };

  return async (input: DraftToSave): Promise<DraftSaveResult> => {
    const { draft } = input;
    const releaseId = await saveFields(input);
    const tracks = buildTracksForDraft(draft);
    if (tracks.length > 0 || hasSentTracks) {
      hasSentTracks = true;
      await releaseUpdateTracks(releaseId, { tracks });
    }
    const coverImageKey = await attachCover(releaseId, draft);
    return { releaseId, coverImageKey, videoReport: await saveReleaseVideos(releaseId, draft) };
  };
}

/** Writes all that the editor holds, one request after another. */
export function useSaveReleaseDraft(savedRelease: SavedReleaseInfo | null) {
  const client = useQueryClient();
  const [saveNewRelease] = useState(createNewReleaseSaver);
  const [syncVuduvuChoice] = useState(createVuduvuSync);

  return useMutation<DraftSaveResult, Error, DraftToSave>({
    mutationFn: async (input) => {
      const problem = savedRelease?.isLive
        ? null
        : explainUnknownPlatforms(input.draft, input.platformIds);
      if (problem) throw new UnknownPlatformsError(problem);
      // The editor may be left before its files have gone out.
      const result = await holdCachedFiles(() =>
        savedRelease
          ? saveSavedRelease(savedRelease, input, syncVuduvuChoice)
          : saveNewRelease(input),
      );
      const reload = (queryKey: readonly unknown[]) => client.invalidateQueries({ queryKey });
      void reload(getReleaseGetUserReleasesQueryKey());
      void reload(getReleaseReadinessQueryKey(result.releaseId));
      // The editor goes on with the release's new locks.
      await reload(getReleaseGetReleaseQueryKey(result.releaseId));
      return result;
    },
  });
}
