/*
 * Runs saveReleaseVideos against mocked endpoints and checks three things in turn: which requests
 * go out, what the report says, and what the form holds afterwards. The report feeds
 * settleSavedVideos, whose result feeds rebaseClip, so several tests follow that chain to the next
 * save. The last tests cover answers that never come or get lost, where the release is read again
 * to learn what the server did.
 */
import { uploadClipCover } from '@/modules/release-editor/lib/clip-cover';
import {
  createNewReleaseValues,
  type ReleaseEditorValues,
} from '@/modules/release-editor/lib/release-form';
import { createEmptyTrack, type TrackEntry } from '@/modules/release-editor/lib/track-form';
import { CLOSED_CLIP, type TrackClipValue } from '@/modules/release-editor/lib/video-form';
import {
  isEverythingSaved,
  rebaseClip,
  saveReleaseVideos,
  settleSavedVideos,
} from '@/modules/release-editor/lib/video-save';
import * as server from '@/shared/api/generated/endpoints/release/release';
import { ApiError, createNetworkFailure } from '@/shared/api/http-client';

// By default each request succeeds and the release reads back without a video or tracks. Tests
// override single calls with the Once variants.
jest.mock('@/shared/api/generated/endpoints/release/release', () => ({
  releaseAttachAlbumVideo: jest.fn(async () => ({})),
  releaseDetachAlbumVideo: jest.fn(async () => ({})),
  releaseAttachTrackClip: jest.fn(async () => ({})),
  releaseDetachTrackClip: jest.fn(async () => ({})),
  releaseGetRelease: jest.fn(async () => ({
    data: { videoKey: null, videoName: null, tracks: [] },
  })),
}));
jest.mock('@/modules/release-editor/lib/clip-cover', () => ({
  uploadClipCover: jest.fn(async () => ({})),
}));

const upload = { s3Key: 'new', uri: 'file:///new.mov', fileName: 'new.mov', sizeBytes: 5 };
/**
 * The null name differs from the upload's, so a lost answer could still be checked by name against
 * the server.
 */
const saved = { uri: 'https://old', fileName: null, sizeBytes: null };
const cover = { uri: 'file:///cover.jpg', fileName: 'cover.jpg' };
const OPEN: TrackClipValue = { ...CLOSED_CLIP, isOpen: true };

const track = (trackId: string, clip: TrackClipValue, name = ''): TrackEntry => ({
  ...createEmptyTrack(null),
  trackId,
  name,
  clip,
});

const release = (...tracks: TrackEntry[]): ReleaseEditorValues => ({
  ...createNewReleaseValues('2025-05-01'),
  tracks,
});

// Clears the recorded calls only; the default answers given to jest.mock stay in place.
beforeEach(() => jest.clearAllMocks());

it('sends what has changed, one after the other, and leaves the rest alone', async () => {
  // One track for each path through saveVideo: an open clip with an upload is attached, a closed
  // one with a saved video is detached, and an open one without an upload sends nothing.
  const values = {
    ...release(
      track('replaced', { ...OPEN, saved, upload, cover }),
      track('removed', { ...CLOSED_CLIP, saved }, 'Hello'),
      track('kept', { ...OPEN, saved }),
    ),
    releaseVideo: { isOpen: true, saved: null, upload },
  };
  const report = await saveReleaseVideos('r1', values);

  // The server gets only the key and the name; the local address and the size stay in the form.
  const video = { s3Key: 'new', fileName: 'new.mov' };
  const options = expect.anything();
  expect(server.releaseAttachAlbumVideo).toHaveBeenCalledWith('r1', video, options);
  expect(jest.mocked(server.releaseAttachTrackClip).mock.calls).toEqual([
    ['r1', 'replaced', video, options],
  ]);
  expect(uploadClipCover).toHaveBeenCalledWith(
    { releaseId: 'r1', trackId: 'replaced' },
    cover.uri,
    {},
  );
  expect(jest.mocked(server.releaseDetachTrackClip).mock.calls).toEqual([
    ['r1', 'removed', options],
  ]);
  expect(isEverythingSaved(report)).toBe(true);

  // Settling turns the upload into the saved video, so saving the same values again would not
  // attach it twice.
  const settled = settleSavedVideos(values, report);
  expect(settled.releaseVideo).toEqual({
    isOpen: true,
    saved: { uri: upload.uri, fileName: 'new.mov', sizeBytes: 5 },
    upload: null,
  });
  expect(settled.tracks[1]?.clip).toEqual(CLOSED_CLIP);
});

it('reports what was left behind, and keeps it for the next save', async () => {
  jest
    .mocked(server.releaseAttachTrackClip)
    .mockRejectedValueOnce(new ApiError(500, undefined, 'Хранилище занято'));
  // The first clip fails, so its cover is not even tried. The second track has a cover but no
  // video to put it on.
  const values = release(
    // Exported anew over the film that is there already.
    track('failed', { ...OPEN, saved: { ...saved, uri: upload.uri }, upload, cover }, ' Intro '),
    track('lonely cover', { ...OPEN, cover }),
  );
  const report = await saveReleaseVideos('r1', values);
  // The lonely cover is listed as unsaved without a failure text, since waiting for a clip is no
  // error. The name in the message is trimmed.
  expect(report).toEqual({
    failures: ['Клип к треку «Intro» не сохранился. Хранилище занято'],
    isReleaseVideoSaved: true,
    unsavedClipTrackIds: ['failed'],
    unsavedClipCoverTrackIds: ['failed', 'lonely cover'],
  });
  expect(isEverythingSaved(report)).toBe(false);

  // Settling empties the upload and the cover, and rebasing on the unchanged form must bring back
  // whatever was not saved. The equal file addresses of the failed clip show that an address
  // cannot prove an upload arrived.
  settleSavedVideos(values, report).tracks.forEach(({ clip }, index) => {
    const { trackId, clip: latest } = values.tracks[index]!;
    const isSaved = !report.unsavedClipTrackIds.includes(trackId);
    expect(rebaseClip(latest, latest, { ...clip, isSaved })).toEqual(latest);
  });
});

it('knows what a save has changed beneath a clip that the user took out meanwhile', async () => {
  const values = release(track('t1', { ...OPEN, upload, cover }));
  const report = await saveReleaseVideos('r1', values);
  const settled = settleSavedVideos(values, report).tracks[0]!.clip;

  // The form is closed by now, but the rebased clip takes the saved video from the settled one.
  // Without it the next save would see nothing to detach, and the clip would stay on the server.
  const removed = rebaseClip(CLOSED_CLIP, values.tracks[0]!.clip, { ...settled, isSaved: true });
  await saveReleaseVideos('r1', release(track('t1', removed, 'Hello')));
  expect(server.releaseDetachTrackClip).toHaveBeenCalledWith('r1', 't1', expect.anything());
});

it('ends although a video’s answer never comes, and keeps that video for the next save', async () => {
  // Must come before the save starts, so that its time limit runs on the fake clock.
  jest.useFakeTimers();
  jest.mocked(server.releaseAttachAlbumVideo).mockReturnValueOnce(new Promise(() => {}));
  const values = { ...release(), releaseVideo: { isOpen: true, saved: null, upload } };
  const saving = saveReleaseVideos('r1', values);
  await jest.runAllTimersAsync();
  expect((await saving).isReleaseVideoSaved).toBe(false);
  jest.useRealTimers();
});

// The check compares names, so it counts only when the video saved before had another name. In the
// third row both are "new.mov": finding that name proves nothing, and the video is kept as
// unsaved.
it.each([
  { what: 'took', videoName: 'new.mov', before: null, isSaved: true },
  { what: 'never got', videoName: null, before: null, isSaved: false },
  {
    what: 'may have had before',
    videoName: 'new.mov',
    before: { ...saved, fileName: 'new.mov' },
    isSaved: false,
  },
])(
  'after a lost answer, finds the video that the server $what',
  async ({ videoName, before, isSaved }) => {
    jest.mocked(server.releaseAttachAlbumVideo).mockRejectedValueOnce(createNetworkFailure());
    const stored = { videoKey: videoName && 'key', videoName, tracks: [] };
    jest.mocked(server.releaseGetRelease).mockResolvedValueOnce({ data: stored } as never);
    const releaseVideo = { isOpen: true, saved: before, upload };
    const report = await saveReleaseVideos('r1', { ...release(), releaseVideo });
    expect(report.isReleaseVideoSaved).toBe(isSaved);
  },
);
