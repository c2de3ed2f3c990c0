/*
 * Follows a track from the saved record to the form entry and on to the body that is sent, and
 * checks which gaps get listed. fill starts from an empty track and changes a few values, open
 * reads a record as the editor would, and build applies the filter and the numbering used for
 * saving.
 */
import {
  buildTrackBodies,
  createEmptyTrack,
  createTrackFromResponse,
  isTrackWorthSaving,
  listMissingTrackParts,
  type TrackEntry,
} from '@/modules/release-editor/lib/track-form';
import { CLOSED_CLIP } from '@/modules/release-editor/lib/video-form';
import { makeRelease } from '@/server/releases/make-release';
import type { ReleaseTrack } from '@/shared/api/generated/endpoints/release/release-records';

const releaseCredit = { mainNames: ['A', 'B'], additionalNames: ['C'] };
const fill = (values: Partial<TrackEntry>) => ({ ...createEmptyTrack(null), ...values });
/**
 * The nameless track keeps its title out of the way, and its artists are compared with the fixed
 * credit above.
 */
const open = (track: Partial<ReleaseTrack>) =>
  createTrackFromResponse(
    makeRelease({ key: 'shore', name: 'Берег', age: 1, tracks: [{ name: '', ...track }] })
      .tracks[0]!,
    releaseCredit,
  );
/**
 * The release has no answer on neural networks here, so a track with null in aiUsage adds nothing
 * of its own.
 */
const build = (tracks: TrackEntry[], isAiRelease = false) =>
  buildTrackBodies(tracks, { releaseCredit, isAiRelease, releaseAiUsage: null });

const cover = { uri: 'file:///cover.jpg', fileName: 'cover.jpg' };

// Blank text and blank names vanish when a body is built, so they don't count as input. An open
// clip counts once it has a cover or something else to save.
it.each<[string, Partial<TrackEntry>, boolean]>([
  ['untouched', {}, false],
  ['blanks', { name: ' ', remixers: [{ name: '' }] }, false],
  ['an answer of its own on neural networks', { aiUsage: ['full'] }, true],
  ['an open clip', { clip: { ...CLOSED_CLIP, isOpen: true } }, false],
  ['a title', { name: 'Берег' }, true],
  ['sound', { hasAudio: true }, true],
  ['lyrics', { text: 'Мы пускаем кораблики' }, true],
  ['a tick', { isExplicit: true }, true],
  ['the cover of a clip', { clip: { ...CLOSED_CLIP, isOpen: true, cover } }, true],
])('a track with nothing but %s', (_, values, isWorthSaving) => {
  expect(isTrackWorthSaving(fill(values), null)).toBe(isWorthSaving);
});

it('keeps back a track that only follows the release in its use of neural networks', () => {
  // The comparison is with an empty track that has the release's own answer, so the same ['full']
  // makes no difference here.
  expect(isTrackWorthSaving(fill({ aiUsage: ['full'] }), ['full'])).toBe(false);
});

it('numbers the tracks that it sends', () => {
  // The untouched first track is dropped before numbering, so the second one becomes number 1. The
  // third keeps its trimmed title.
  const sent = build([fill({}), fill({ hasAudio: true }), fill({ name: ' Берег ' })]);
  expect(sent.map(({ name }) => name)).toEqual(['Трек 1', 'Берег']);
});

it('sends the artists of the release where a track names none of its own', () => {
  // A blank main artist is the same as none, so the release's main artists step in, while D
  // replaces C among the additional ones.
  const own = { name: 'x', hasOwnArtists: true, mainArtists: [{ name: ' ' }] };
  const [same, guest] = build([
    fill({ name: 'x' }),
    fill({ ...own, additionalArtists: [{ name: 'D' }] }),
  ]);
  expect(same).toMatchObject({
    mainArtist: 'A',
    mainArtists: ['A', 'B'],
    additionalArtists: ['C'],
  });
  expect(guest).toMatchObject({ mainArtists: ['A', 'B'], additionalArtists: ['D'] });
});

// Null means that the track has no answer of its own; the AI artist then counts only in an AI
// release. An empty list is already enough to keep it.
it.each([
  [null, false, false],
  [null, true, true],
  [[], false, true],
])('an AI artist, usage %j, AI release %s: %s', (aiUsage, isAiRelease, expected) => {
  const [body] = build([fill({ name: 'x', aiUsage, hasAiArtist: true })], isAiRelease);
  expect(body?.hasAiArtist).toBe(expected);
});

it('opens a saved track', () => {
  // Profanity alone sets the explicit tick, the unknown usage is dropped and the rest put in
  // order. A start of 0 must stay 0:00 and not become the default.
  const track = open({
    hasProfanity: true,
    aiUsage: ['tuned', 'unknown', 'full'],
    previewStartSec: 0,
    language: '',
    processedAudioFileId: null,
    audioKey: null,
  });
  expect(track).toMatchObject({
    isExplicit: true,
    aiUsage: ['full', 'tuned'],
    previewStart: '0:00',
    language: 'release',
    hasAudio: false,
  });
  // The track is still nameless, but its explicit tick makes it worth sending. The ISRC loses its
  // hyphens and goes out in capitals.
  expect(build([fill({ ...track, isrc: 'ru-a1b-25-00001' })])).toMatchObject([
    { hasProfanity: true, isExplicit: true, previewStartSec: 0, isrc: 'RUA1B2500001' },
  ]);
});

it('opens no clip whose address leads nowhere', () => {
  expect(open({ clipKey: 'clips/1.mov' }).clip).toEqual(CLOSED_CLIP);
  expect(open({ clipKey: '/api/files/1.mov' }).clip).toMatchObject({ isOpen: true });
});

// In the second case the default start of 0:20 lies beyond 15 seconds. An open clip that is empty
// lacks nothing; once a video is uploading it needs a cover, and once it has a cover it needs a
// video.
it.each<[Partial<TrackEntry>, boolean, string]>([
  [{}, false, 'аудио, название, автор слов, автор музыки'],
  [
    { name: 'x', author: 'x', composer: 'x', hasAudio: true, durationSeconds: 15, aiUsage: [] },
    false,
    'нейросеть, начало отрывка',
  ],
  [
    {
      name: 'x',
      author: 'x',
      composer: 'x',
      hasAudio: true,
      clip: { ...CLOSED_CLIP, isOpen: true },
    },
    false,
    '',
  ],
  [
    {
      name: 'x',
      author: 'x',
      composer: 'x',
      hasAudio: true,
      clip: { ...CLOSED_CLIP, isOpen: true },
    },
    true,
    'обложка клипа',
  ],
  [
    {
      name: 'x',
      author: 'x',
      composer: 'x',
      hasAudio: true,
      clip: { ...CLOSED_CLIP, isOpen: true, cover },
    },
    false,
    'видео клипа',
  ],
])('%#: lists what a track lacks', (values, isClipUploading, parts) => {
  // Joining the parts checks their order together with their presence.
  expect(listMissingTrackParts(fill(values), { isClipUploading }).join(', ')).toBe(parts);
});
