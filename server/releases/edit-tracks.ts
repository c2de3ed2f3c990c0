/*
 * Replaces a release's saved tracks with the list sent to it. A live release is first held to the
 * tracks it already has; then each sent track is paired with the saved one of the same id, so that
 * saved fields missing from the request survive. A refusal at any point leaves release.tracks as
 * it was, since the new list is assigned only once it is complete.
 */
import { findAudio } from '@/server/audio-processing/processed-audio';
import { Refusal } from '@/server/core/refusal';
import type { State } from '@/server/core/state';
import { joinNames } from '@/server/releases/edit-release';
import type { TrackBody } from '@/shared/api/generated/endpoints/release/release-bodies';
import type {
  Release,
  ReleaseTrack,
} from '@/shared/api/generated/endpoints/release/release-records';

type Audio = Pick<ReleaseTrack, 'processedAudioFileId' | 'audioKey' | 'durationSeconds'>;

const NO_AUDIO: Audio = { processedAudioFileId: null, audioKey: null, durationSeconds: null };

function readAudio(body: TrackBody, saved: ReleaseTrack | undefined, state: State): Audio {
  const { processedAudioFileId, durationSeconds = null } = body;
  if (!processedAudioFileId) return NO_AUDIO;
  // An unchanged file keeps its saved key and length: the length in the request is ignored and
  // findAudio isn't asked.
  if (processedAudioFileId === saved?.processedAudioFileId) {
    const { audioKey, durationSeconds: seconds } = saved;
    return { processedAudioFileId, audioKey, durationSeconds: seconds };
  }
  const audio = findAudio(state, processedAudioFileId);
  if (!audio) throw new Refusal(400, 'Аудио трека не найдено. Загрузите его ещё раз');
  return {
    processedAudioFileId,
    audioKey: audio.path,
    durationSeconds: durationSeconds ?? audio.seconds,
  };
}

function readTrack(
  body: TrackBody,
  index: number,
  saved: ReleaseTrack | undefined,
  state: State,
): ReleaseTrack {
  const { mainArtists, additionalArtists, ...fields } = body;
  // Later spreads win, so readAudio has to follow the sent fields: they carry a file id and length
  // of their own.
  return {
    clipKey: null,
    clipName: null,
    clipCoverKey: null,
    ...saved,
    ...fields,
    ...readAudio(body, saved, state),
    trackNumber: index + 1,
    mainArtist: joinNames(mainArtists),
    additionalArtist: joinNames(additionalArtists),
  };
}

/** A live release keeps its tracks and the ISRC of each. */
function requireLiveTracks(saved: ReleaseTrack[], tracks: TrackBody[]): void {
  // A saved track without an ISRC may be given one here. Order isn't compared, so live tracks can
  // still be renumbered.
  const isKept = saved.every(({ id, isrc }) =>
    tracks.some((track) => track.id === id && (!isrc || track.isrc === isrc)),
  );
  if (!isKept || tracks.length !== saved.length) {
    throw new Refusal(409, 'Треки выпущенного релиза нельзя добавить, удалить или подменить');
  }
}

/** Puts the whole list in place of the saved one. */
export function updateTracks(release: Release, tracks: TrackBody[], state: State): void {
  if (release.isLive) requireLiveTracks(release.tracks, tracks);
  release.tracks = tracks.map((body, index) =>
    readTrack(
      body,
      index,
      release.tracks.find(({ id }) => id === body.id),
      state,
    ),
  );
}
