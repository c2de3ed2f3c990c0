/*
 * Takes videos for releases and clips for tracks in two steps. A ticket first registers the
 * expected file and tells the client where to upload it; a later request attaches the file by its
 * s3Key, once the file store can find it. Attaching, detaching and changing covers all go through
 * findRelease, so requireBeforeReview guards each of them.
 */
import { success } from '@/server/core/answers';
import { del, type EndpointsOf, post, put, type SignedInCall } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import type { State } from '@/server/core/state';
import { getFilePath, getFiles } from '@/server/files/file-store';
import { storeImage } from '@/server/files/upload';
import { requireRelease } from '@/server/releases/catalogue';
import { requireBeforeReview } from '@/server/releases/edit-release';
import type * as ReleaseFamily from '@/shared/api/generated/endpoints/release/release';
import type {
  Release,
  ReleaseTrack,
} from '@/shared/api/generated/endpoints/release/release-records';

const VIDEO_TYPES: Partial<Record<string, string>> = {
  '.mov': 'video/quicktime',
  '.mp4': 'video/mp4',
  '.avi': 'video/x-msvideo',
};

function createTicket(
  { kind, fileName }: ReleaseFamily.VideoUploadRequest,
  { state, request }: Pick<SignedInCall<unknown>, 'state' | 'request'>,
): ReleaseFamily.VideoUploadTicket {
  // Only the last extension counts, in lower case: "Clip.final.MOV" gives ".mov". A name without
  // one gives an empty string, which has no video type and is refused below.
  const extension = /\.\w+$/.exec(fileName.toLowerCase())?.[0] ?? '';
  const contentType = VIDEO_TYPES[extension];
  // An album video must be .mov, while other kinds may have any type in the table.
  if (!contentType || (kind === 'album' && extension !== '.mov')) {
    throw new Refusal(400, 'Такое видео площадки не принимают');
  }
  const s3Key = getFiles(state).expect(`${kind}-videos`, fileName, contentType);
  // The store's path is resolved against the address of the request, so the client gets an
  // absolute URL on the host it called.
  return { uploadUrl: new URL(getFilePath(s3Key), request.url).href, contentType, s3Key };
}

/**
 * Gives back the file's path, not its s3Key, and that path is what releases and tracks keep as
 * videoKey and clipKey.
 */
function requireVideo(state: State, { s3Key }: ReleaseFamily.UploadedVideo): string {
  if (!getFiles(state).find(s3Key))
    throw new Refusal(410, 'Видео не найдено. Загрузите его заново');
  return getFilePath(s3Key);
}

type Asked<Path extends string> = Pick<SignedInCall<unknown, Path>, 'me' | 'path'>;

function findRelease({ me, path }: Asked<'{id}'>): Release {
  const release = requireRelease(me, path.id);
  requireBeforeReview(release);
  return release;
}

function findTrack(call: Asked<'{id}{trackId}'>): ReleaseTrack {
  const track = findRelease(call).tracks.find(({ id }) => id === call.path.trackId);
  if (!track) throw new Refusal(404, 'Трек не найден');
  return track;
}

/** The video of a release, and the clips of its tracks with their covers. */
export const releaseVideos: EndpointsOf<typeof ReleaseFamily> = {
  releaseCreateVideoUploadUrl: post('/releases/video-upload-url', (call) =>
    success(createTicket(call.body, call)),
  ),

  releaseGetVideoUploadStatus: post('/releases/video-upload-status', ({ body, state }) =>
    success({ alive: !!getFiles(state).find(body.s3Key) }),
  ),

  releaseAttachAlbumVideo: put('/releases/{id}/video', (call) => {
    const videoKey = requireVideo(call.state, call.body);
    Object.assign(findRelease(call), { videoKey, videoName: call.body.fileName });
  }),

  releaseDetachAlbumVideo: del('/releases/{id}/video', (call) => {
    Object.assign(findRelease(call), { videoKey: null, videoName: null });
  }),

  releaseAttachTrackClip: put('/releases/{id}/tracks/{trackId}/clip', (call) => {
    // The file is looked up before the track, so a missing upload answers 410 whether or not the
    // track exists. A new clip leaves the present cover in place; detaching clears both.
    const clipKey = requireVideo(call.state, call.body);
    Object.assign(findTrack(call), { clipKey, clipName: call.body.fileName });
  }),

  releaseDetachTrackClip: del('/releases/{id}/tracks/{trackId}/clip', (call) => {
    Object.assign(findTrack(call), { clipKey: null, clipName: null, clipCoverKey: null });
  }),

  releaseUploadTrackClipCover: put('/releases/{id}/tracks/{trackId}/clip/cover', async (call) => {
    // The track is found first, so that no image is stored for a request that is going to be
    // refused.
    const track = findTrack(call);
    const { key } = await storeImage(call, 'clip-covers');
    track.clipCoverKey = key;
  }),

  releaseRemoveTrackClipCover: del('/releases/{id}/tracks/{trackId}/clip/cover', (call) => {
    findTrack(call).clipCoverKey = null;
  }),
};
