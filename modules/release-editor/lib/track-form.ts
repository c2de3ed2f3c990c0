/*
 * Defines the form's value of a track and converts it from the saved record and into the body that
 * is sent. Entries come from createEmptyTrack or createTrackFromResponse; buildTrackBodies drops
 * the untouched ones, then numbers and converts the rest. Whether a track is untouched is judged
 * by comparing its body with that of an empty one, so a change to buildTrackBody also changes what
 * gets saved. listMissingTrackParts stands beside this path: it names gaps but holds no track
 * back.
 */
import { z } from 'zod';

import { sortAiUsage, type TrackAiUsage } from '@/modules/release-editor/lib/ai-usage';
import {
  type ArtistCredit,
  artistEntrySchema,
  filledNames,
  joinNames,
  splitNames,
  toArtistEntries,
} from '@/modules/release-editor/lib/artist-names';
import {
  DEFAULT_PREVIEW_START,
  describePreviewStartProblem,
  formatPreviewStart,
  isIsrcValidOrEmpty,
  normalizeIsrc,
  parseClock,
  previewStartFits,
} from '@/modules/release-editor/lib/isrc-clock';
import {
  CLOSED_CLIP,
  createSavedClip,
  hasClipToSave,
  listMissingClipParts,
  trackClipSchema,
} from '@/modules/release-editor/lib/video-form';
import { getApiFileUrl } from '@/shared/api/file-url';
import type { TrackBody } from '@/shared/api/generated/endpoints/release/release-bodies';
import type { ReleaseTrack } from '@/shared/api/generated/endpoints/release/release-records';

export const TRACK_NAME_MAX_LENGTH = 255;
export const TRACK_VERSION_MAX_LENGTH = 100;
export const TRACK_CREDIT_MAX_LENGTH = 255;
export const TRACK_TEXT_MAX_LENGTH = 20000;

/** The lyrics are in the language of the release's title. */
export const RELEASE_LANGUAGE = 'release';
export const INSTRUMENTAL_LANGUAGE = 'instrumental';

/**
 * Blank titles and credits pass, so an unfinished track is still valid. Such gaps are reported by
 * listMissingTrackParts instead.
 */
export const trackEntrySchema = z
  .object({
    trackId: z.string(),
    name: z.string(),
    version: z.string(),
    /** `RELEASE_LANGUAGE`, `INSTRUMENTAL_LANGUAGE` or the code of a title language. */
    language: z.string(),
    /** False: the release's artists are the track's, and the two lists below don't count. */
    hasOwnArtists: z.boolean(),
    mainArtists: z.array(artistEntrySchema),
    additionalArtists: z.array(artistEntrySchema),
    author: z.string(),
    composer: z.string(),
    vocalists: z.array(artistEntrySchema),
    producers: z.array(artistEntrySchema),
    remixers: z.array(artistEntrySchema),
    isrc: z
      .string()
      .refine(isIsrcValidOrEmpty, 'ISRC должен быть в формате CC-XXX-YY-NNNNN (12 символов)'),
    /** As typed: "0:20". */
    previewStart: z.string(),
    /** Null until the sound has been measured. */
    durationSeconds: z.number().nullable(),
    hasAudio: z.boolean(),
    processedAudioFileId: z.string().nullable(),
    /** The name of a file that was picked on this device. */
    audioFileName: z.string().nullable(),
    /** Where the saved sound plays from. */
    audioUrl: z.string().nullable(),
    isExplicit: z.boolean(),
    isDrugReference: z.boolean(),
    isLive: z.boolean(),
    isCover: z.boolean(),
    isRemix: z.boolean(),
    isInstrumental: z.boolean(),
    isInstantGratification: z.boolean(),
    isFocusTrack: z.boolean(),
    aiUsage: z.array(z.enum(['full', 'audio_generated', 'text_generated', 'tuned'])).nullable(),
    hasAiArtist: z.boolean(),
    /** The lyrics, for the moderator alone. */
    text: z.string(),
    clip: trackClipSchema,
  })
  .superRefine(({ previewStart, durationSeconds }, context) => {
    // The start is judged against the length, so the check needs the whole object; the path puts
    // the message on the start's own field.
    const message = describePreviewStartProblem(previewStart, durationSeconds);
    if (message) context.addIssue({ code: 'custom', path: ['previewStart'], message });
  });

export type TrackEntry = z.infer<typeof trackEntrySchema>;

/**
 * Gives an id in the form of a version 4 UUID. It is sent with the track and also finds the track
 * again when its place in the list changes.
 */
const createTrackId = (): string =>
  'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (place) => {
    const digit = Math.floor(Math.random() * 16);
    // The y place may hold only 8, 9, a or b: a digit of 14 gives 8 + 2, which is written as a.
    return (place === 'x' ? digit : 8 + (digit % 4)).toString(16);
  });

/**
 * Each call makes a new id, so two empty tracks differ in that alone. The given answer on neural
 * networks is usually the release's, which lets a new track follow it.
 */
export const createEmptyTrack = (aiUsage: TrackAiUsage): TrackEntry => ({
  trackId: createTrackId(),
  name: '',
  version: '',
  language: RELEASE_LANGUAGE,
  hasOwnArtists: false,
  mainArtists: [],
  additionalArtists: [],
  author: '',
  composer: '',
  vocalists: [],
  producers: [],
  remixers: [],
  isrc: '',
  previewStart: formatPreviewStart(DEFAULT_PREVIEW_START),
  durationSeconds: null,
  hasAudio: false,
  processedAudioFileId: null,
  audioFileName: null,
  audioUrl: null,
  isExplicit: false,
  isDrugReference: false,
  isLive: false,
  isCover: false,
  isRemix: false,
  isInstrumental: false,
  isInstantGratification: false,
  isFocusTrack: false,
  aiUsage,
  hasAiArtist: false,
  text: '',
  clip: CLOSED_CLIP,
});

export function createTrackFromResponse(
  track: ReleaseTrack,
  releaseCredit: ArtistCredit,
): TrackEntry {
  const mainNames = splitNames(track.mainArtist);
  const additionalNames = splitNames(track.additionalArtist);
  // Names and their order both count. With A, B and C in the release, a track with the same names
  // has no artists of its own: its lists stay empty and it follows later changes to the release.
  const hasOwnArtists =
    mainNames.join(', ') !== releaseCredit.mainNames.join(', ') ||
    additionalNames.join(', ') !== releaseCredit.additionalNames.join(', ');

  // A saved start of 0 is kept, as only a missing one gets the default, while a blank language
  // falls back to the release's. Either the file id or the audio key is enough for the track to
  // have sound, and either of the two flags for strong language sets the one tick.
  return {
    trackId: track.id,
    name: track.name ?? '',
    version: track.version ?? '',
    language: track.language?.trim() || RELEASE_LANGUAGE,
    hasOwnArtists,
    mainArtists: toArtistEntries(hasOwnArtists ? mainNames : []),
    additionalArtists: toArtistEntries(hasOwnArtists ? additionalNames : []),
    author: track.author ?? '',
    composer: track.composer ?? '',
    vocalists: toArtistEntries(splitNames(track.vocalist)),
    producers: toArtistEntries(splitNames(track.producer)),
    remixers: toArtistEntries(splitNames(track.remixer)),
    isrc: track.isrc ?? '',
    previewStart: formatPreviewStart(track.previewStartSec ?? DEFAULT_PREVIEW_START),
    durationSeconds: track.durationSeconds ?? null,
    hasAudio: Boolean(track.processedAudioFileId ?? track.audioKey),
    processedAudioFileId: track.processedAudioFileId ?? null,
    audioFileName: null,
    audioUrl: getApiFileUrl(track.audioKey),
    isExplicit: Boolean(track.hasProfanity || track.isExplicit),
    isDrugReference: Boolean(track.isDrugReference),
    isLive: Boolean(track.isLive),
    isCover: Boolean(track.isCover),
    isRemix: Boolean(track.isRemix),
    isInstrumental: Boolean(track.isInstrumental),
    isInstantGratification: Boolean(track.isInstantGratification),
    isFocusTrack: Boolean(track.isFocusTrack),
    aiUsage: track.aiUsage ? sortAiUsage(track.aiUsage) : null,
    hasAiArtist: Boolean(track.hasAiArtist),
    text: track.text ?? '',
    clip: createSavedClip(track),
  };
}

/**
 * Places count from 0 and titles from 1, so index 0 gives "Трек 1".
 */
const getNumberedTitle = (index: number): string => `Трек ${index + 1}`;

/**
 * The number depends on the list that the caller counts in; for saving, that is the list without
 * untouched tracks.
 */
export const getTrackTitle = ({ name }: Pick<TrackEntry, 'name'>, index: number): string =>
  name.trim() || getNumberedTitle(index);

/**
 * A and B with C as an additional artist become "A, B feat. C"; without additional names the
 * "feat." is left out.
 */
export function describeReleaseCredit({ mainNames, additionalNames }: ArtistCredit): string {
  const main = mainNames.join(', ');
  return additionalNames.length > 0 ? `${main} feat. ${additionalNames.join(', ')}` : main;
}

/** What moderation will ask for, in the words that the track's card shows. */
export function listMissingTrackParts(
  track: TrackEntry,
  { isClipUploading }: { isClipUploading: boolean },
): string[] {
  // Null stands for text that is no clock time, and is listed just like a start beyond the end of
  // the sound.
  const start = parseClock(track.previewStart);
  // The order here is the order of the result. For neural networks only an empty list is a gap;
  // null passes, because its length is undefined and not 0.
  const isMissing: [part: string, isMissing: boolean][] = [
    ['аудио', !track.hasAudio],
    ['название', !track.name.trim()],
    ['автор слов', !track.author.trim()],
    ['автор музыки', !track.composer.trim()],
    ['нейросеть', track.aiUsage?.length === 0],
    ['начало отрывка', start === null || !previewStartFits(start, track.durationSeconds)],
  ];
  return [
    ...isMissing.flatMap(([part, isOpen]) => (isOpen ? [part] : [])),
    ...listMissingClipParts(track.clip, { isVideoUploading: isClipUploading }),
  ];
}

/**
 * The track's own lists may still hold names while hasOwnArtists is false, so they are ignored
 * here rather than relied on to be empty.
 */
export function getTrackCredit(track: TrackEntry, releaseCredit: ArtistCredit): ArtistCredit {
  if (!track.hasOwnArtists) return releaseCredit;
  const mainNames = filledNames(track.mainArtists);
  // Only the main artists fall back to the release's. Without additional names of its own the
  // track has none: blank main names and D, in a release of A, B and C, give A and B with D.
  return {
    mainNames: mainNames.length > 0 ? mainNames : releaseCredit.mainNames,
    additionalNames: filledNames(track.additionalArtists),
  };
}

type TrackBodyContext = { releaseCredit: ArtistCredit; isAiRelease: boolean };

function buildTrackBody(
  track: TrackEntry,
  index: number,
  { releaseCredit, isAiRelease }: TrackBodyContext,
): TrackBody {
  const { mainNames, additionalNames } = getTrackCredit(track, releaseCredit);
  // Text is trimmed and blank names are dropped, which is also why stray spaces don't make a track
  // worth saving. An unreadable start is sent as the default. A ticked AI artist goes out as false
  // when the release isn't an AI one and the track has no answer of its own. An absent file id or
  // length is undefined, so JSON leaves the key out.
  return {
    id: track.trackId,
    name: getTrackTitle(track, index),
    version: track.version.trim() || null,
    language: track.language,
    previewStartSec: parseClock(track.previewStart) ?? DEFAULT_PREVIEW_START,
    mainArtist: mainNames[0] ?? 'Unknown Artist',
    mainArtists: mainNames,
    additionalArtists: additionalNames,
    author: track.author.trim(),
    composer: track.composer.trim(),
    vocalist: joinNames(track.vocalists),
    producer: joinNames(track.producers),
    remixer: joinNames(track.remixers),
    hasProfanity: track.isExplicit,
    isExplicit: track.isExplicit,
    isDrugReference: track.isDrugReference,
    isLive: track.isLive,
    isCover: track.isCover,
    isRemix: track.isRemix,
    isInstrumental: track.isInstrumental,
    isInstantGratification: track.isInstantGratification,
    isFocusTrack: track.isFocusTrack,
    aiUsage: track.aiUsage,
    hasAiArtist: track.hasAiArtist && (isAiRelease || track.aiUsage !== null),
    text: track.text.trim(),
    isrc: normalizeIsrc(track.isrc) || null,
    processedAudioFileId: track.processedAudioFileId ?? undefined,
    durationSeconds: track.durationSeconds ?? undefined,
  };
}

/**
 * Both sides of the comparison use this, so the release's names can't hide or cause a difference.
 * isAiRelease is true because otherwise a ticked AI artist could be turned into false and go
 * unnoticed.
 */
const NO_CONTEXT: TrackBodyContext = {
  releaseCredit: { mainNames: [], additionalNames: [] },
  isAiRelease: true,
};

/**
 * Whether anything was typed, ticked or picked in a track. Its use of neural networks counts where it
 * differs from what the answer for the release says of every track.
 */
export function isTrackWorthSaving(track: TrackEntry, releaseAiUsage: TrackAiUsage): boolean {
  // The clip isn't part of the body, and sound may be known by hasAudio alone, so a comparison of
  // bodies would miss them.
  if (track.hasAudio || hasClipToSave(track.clip) || track.clip.cover !== null) return true;
  // The id is copied because a fresh one would make each track look changed.
  const untouched = { ...createEmptyTrack(releaseAiUsage), trackId: track.trackId };
  // Comparing strings works because one function builds both bodies, with their keys in the same
  // order. Both get index 0, so a missing title becomes the same "Трек 1" on either side; a track
  // that is really titled "Трек 1" therefore doesn't differ by its name.
  const describe = (entry: TrackEntry) => JSON.stringify(buildTrackBody(entry, 0, NO_CONTEXT));
  return describe(track) !== describe(untouched);
}

/**
 * Filtering comes before numbering, so untitled tracks are numbered by their place among those
 * sent: an untouched track, one with sound and one named "Берег" give "Трек 1" and "Берег".
 */
export const buildTrackBodies = (
  tracks: TrackEntry[],
  { releaseAiUsage, ...context }: TrackBodyContext & { releaseAiUsage: TrackAiUsage },
): TrackBody[] =>
  tracks
    .filter((track) => isTrackWorthSaving(track, releaseAiUsage))
    .map((track, index) => buildTrackBody(track, index, context));
