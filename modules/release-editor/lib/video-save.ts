import { getDefaultTrackAiUsage } from '@/modules/release-editor/lib/ai-usage';
import { FILE_CHECK_LIMIT_MS } from '@/modules/release-editor/lib/audio-upload';
import { uploadClipCover } from '@/modules/release-editor/lib/clip-cover';
import type { ReleaseEditorValues } from '@/modules/release-editor/lib/release-form';
import { isTrackWorthSaving, type TrackEntry } from '@/modules/release-editor/lib/track-form';
import {
  CLOSED_CLIP,
  CLOSED_VIDEO,
  getShownVideo,
  type ReleaseVideoValue,
  type SavedVideo,
  type TrackClipValue,
  type VideoUpload,
} from '@/modules/release-editor/lib/video-form';
import { describeClipOwner } from '@/modules/release-editor/lib/video-messages';
import { getAnswerInTime } from '@/shared/api/answer-in-time';
import {
  releaseAttachAlbumVideo,
  releaseAttachTrackClip,
  releaseDetachAlbumVideo,
  releaseDetachTrackClip,
  releaseGetRelease,
  type UploadedVideo,
} from '@/shared/api/generated/endpoints/release/release';
import {
  getRequestErrorMessage,
  type RequestOptions,
  SessionOverError,
} from '@/shared/api/http-client';
import type { CommandRun } from '@/shared/lib/command';
import { sendOnce } from '@/shared/lib/lost-answer';

/** What of the videos has reached the server. */
export type VideoSaveReport = {
  /** Texts to show, in the order in which it happened. */
  failures: string[];
  isReleaseVideoSaved: boolean;
  unsavedClipTrackIds: string[];
  /** Includes the tracks whose clips were not saved. */
  unsavedClipCoverTrackIds: string[];
};

type StoredVideo = { key: string | null; name: string | null };

/** One place for a video, as the server knows it. */
type VideoPlace = {
  attach: (video: UploadedVideo, options: RequestOptions) => Promise<unknown>;
  detach: (options: RequestOptions) => Promise<unknown>;
  read: (options: RequestOptions) => Promise<StoredVideo | null>;
};

/** Sends what has changed; yields what went wrong, or null. */
async function saveVideo(
  { isOpen, saved, upload }: ReleaseVideoValue,
  { attach, detach, read }: VideoPlace,
): Promise<string | null> {
  if (!isOpen && saved) {
    return describeFailure(() =>
      send(
        (signal) => detach({ signal }),
        async (signal) => !(await read({ signal }))?.key,
      ),
    );
  }
  if (!isOpen || !upload) return null;
  const { s3Key, fileName } = upload;
  const isAttached = async (signal: AbortSignal) =>
    saved?.fileName !== fileName && (await read({ signal }))?.name === fileName;
  return describeFailure(() =>
    send((signal) => attach({ s3Key, fileName }, { signal }), isAttached),
  );
}

/** A video that the server took unheard, and that the user then takes out, would stay with the release. */
const send = (
  request: (signal: AbortSignal) => Promise<unknown>,
  wasCarriedOut: (signal: AbortSignal) => Promise<boolean>,
) =>
  // The storage takes its time to move a film of gigabytes.
  sendOnce(() => getAnswerInTime(request, FILE_CHECK_LIMIT_MS), wasCarriedOut);

const describeFailure = (act: () => Promise<unknown>): Promise<string | null> =>
  act().then(
    () => null,
    (error: unknown) => {
      // The next requests would go out in the name of whoever signs in.
      if (error instanceof SessionOverError) throw error;
      return getRequestErrorMessage(error, 'Попробуйте ещё раз позже.');
    },
  );

async function readReleaseVideo(releaseId: string, options: RequestOptions): Promise<StoredVideo> {
  const { data } = await releaseGetRelease(releaseId, options);
  return { key: data.videoKey, name: data.videoName };
}

async function readClip(
  releaseId: string,
  trackId: string,
  options: RequestOptions,
): Promise<StoredVideo | null> {
  const { data } = await releaseGetRelease(releaseId, options);
  const track = data.tracks.find(({ id }) => id === trackId);
  return track ? { key: track.clipKey, name: track.clipName } : null;
}

type ClipOutcome = { isClipSaved: boolean; isCoverSaved: boolean; failure: string | null };

async function saveClip(
  releaseId: string,
  { trackId, clip }: TrackEntry,
  run: Partial<CommandRun>,
): Promise<ClipOutcome> {
  const failure = await saveVideo(clip, {
    attach: (video, options) =>
      releaseAttachTrackClip(releaseId, trackId, video, { ...run, ...options }),
    detach: (options) => releaseDetachTrackClip(releaseId, trackId, { ...run, ...options }),
    read: (options) => readClip(releaseId, trackId, { ...run, ...options }),
  });
  if (failure) return { isClipSaved: false, isCoverSaved: false, failure };

  const { isOpen, cover } = clip;
  if (!isOpen || !cover) return { isClipSaved: true, isCoverSaved: true, failure: null };
  // A cover waits for its clip, which the user may still add.
  if (!getShownVideo(clip)) return { isClipSaved: true, isCoverSaved: false, failure: null };
  const coverFailure = await describeFailure(() =>
    uploadClipCover({ releaseId, trackId }, cover.uri, run),
  );
  return { isClipSaved: true, isCoverSaved: !coverFailure, failure: coverFailure };
}

/**
 * Attaches and detaches the videos of a release that is saved already, one after the other. One
 * failure stops none of the others.
 */
export async function saveReleaseVideos(
  releaseId: string,
  {
    releaseVideo,
    tracks,
    aiAnswer,
    aiParts,
  }: Pick<ReleaseEditorValues, 'releaseVideo' | 'tracks' | 'aiAnswer' | 'aiParts'>,
  run: Partial<CommandRun> = {},
): Promise<VideoSaveReport> {
  const videoFailure = await saveVideo(releaseVideo, {
    attach: (video, options) => releaseAttachAlbumVideo(releaseId, video, { ...run, ...options }),
    detach: (options) => releaseDetachAlbumVideo(releaseId, { ...run, ...options }),
    read: (options) => readReleaseVideo(releaseId, { ...run, ...options }),
  });
  const report: VideoSaveReport = {
    failures: videoFailure ? [`Видео к релизу не сохранилось. ${videoFailure}`] : [],
    isReleaseVideoSaved: !videoFailure,
    unsavedClipTrackIds: [],
    unsavedClipCoverTrackIds: [],
  };
  const releaseAiUsage = getDefaultTrackAiUsage(aiAnswer, aiParts);
  for (const [index, track] of tracks.entries()) {
    // The server doesn't know of a track that holds nothing.
    if (!isTrackWorthSaving(track, releaseAiUsage)) continue;
    const { isClipSaved, isCoverSaved, failure } = await saveClip(releaseId, track, run);
    if (failure) {
      report.failures.push(`Клип к ${describeClipOwner(track, index)} не сохранился. ${failure}`);
    }
    if (!isClipSaved) report.unsavedClipTrackIds.push(track.trackId);
    if (!isCoverSaved) report.unsavedClipCoverTrackIds.push(track.trackId);
  }
  return report;
}

export const isEverythingSaved = (report: VideoSaveReport): boolean =>
  report.isReleaseVideoSaved &&
  report.unsavedClipTrackIds.length === 0 &&
  report.unsavedClipCoverTrackIds.length === 0;

/** The upload has become the saved video. */
const settleVideo = ({ saved, upload }: ReleaseVideoValue): ReleaseVideoValue => ({
  isOpen: true,
  saved: upload ? toSavedVideo(upload) : saved,
  upload: null,
});

const toSavedVideo = ({ uri, fileName, sizeBytes }: VideoUpload): SavedVideo => ({
  uri,
  fileName,
  sizeBytes,
});

/** What the server still has when it didn't learn of the change. */
const keepVideo = ({ saved }: ReleaseVideoValue): ReleaseVideoValue => ({
  isOpen: saved !== null,
  saved,
  upload: null,
});

function settleClip({ trackId, clip }: TrackEntry, report: VideoSaveReport): TrackClipValue {
  const { savedCoverUri, cover } = clip;
  if (report.unsavedClipTrackIds.includes(trackId)) {
    return { ...keepVideo(clip), savedCoverUri, cover: null };
  }
  if (!clip.isOpen) return CLOSED_CLIP;
  const isCoverSaved = cover !== null && !report.unsavedClipCoverTrackIds.includes(trackId);
  return {
    ...settleVideo(clip),
    savedCoverUri: isCoverSaved ? cover.uri : savedCoverUri,
    cover: null,
  };
}

/** The values as the server has them after a save. */
export function settleSavedVideos(
  values: ReleaseEditorValues,
  report: VideoSaveReport,
): ReleaseEditorValues {
  const { releaseVideo, tracks } = values;
  const settled = releaseVideo.isOpen ? settleVideo(releaseVideo) : CLOSED_VIDEO;
  return {
    ...values,
    releaseVideo: report.isReleaseVideoSaved ? settled : keepVideo(releaseVideo),
    tracks: tracks.map((track) => ({ ...track, clip: settleClip(track, report) })),
  };
}

/**
 * What the user has in the form by now, over what the server has since the save. An upload that arrived
 * there waits no longer; the address of its file tells nothing, as a film may be exported over another.
 */
export const rebaseVideo = (
  { isOpen, upload }: ReleaseVideoValue,
  sent: ReleaseVideoValue,
  { saved, isSaved }: { saved: SavedVideo | null; isSaved: boolean },
): ReleaseVideoValue => ({
  isOpen,
  saved,
  upload: isSaved && upload?.s3Key === sent.upload?.s3Key ? null : upload,
});

export const rebaseClip = (
  latest: TrackClipValue,
  sent: TrackClipValue,
  settled: TrackClipValue & { isSaved: boolean },
): TrackClipValue => ({
  ...rebaseVideo(latest, sent, settled),
  savedCoverUri: settled.savedCoverUri,
  cover: latest.cover?.uri === settled.savedCoverUri ? null : latest.cover,
});
