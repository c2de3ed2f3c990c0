/*
 * Holds the values of the release editor and carries them from a server record or a blank start to
 * the bodies of a save. The schema has two sides: its input is whatever the fields hold, and its
 * output is a draft in which the type and genre can't be null. The builders take that output, so
 * values must be parsed first. Platform ids are worked out separately from the choice and the
 * catalogue, then handed to the builders. Throughout, an empty platform list means every platform,
 * which is why emptiness is handled with such care.
 */
import { z } from 'zod';

import { AI_PARTS } from '@/modules/release-editor/lib/ai-parts';
import {
  type ArtistCredit,
  artistEntrySchema,
  filledNames,
  splitNames,
  toArtistEntries,
} from '@/modules/release-editor/lib/artist-names';
import {
  findPlatformMode,
  getPresetPlatformIds,
  isShippedTo,
  keepAllowedPlatformIds,
  PLATFORM_MODES,
  type PlatformMode,
  VK_MUSIC_PLATFORM_ID,
  YANDEX_MUSIC_PLATFORM_ID,
} from '@/modules/release-editor/lib/platform-presets';
import {
  fitPresaveToReleaseDay,
  getRecommendedReleaseDay,
  type IsoDay,
  readIsoDay,
} from '@/modules/release-editor/lib/release-days';
import { DEFAULT_TITLE_LANGUAGE } from '@/modules/release-editor/lib/title-language';
import {
  createEmptyTrack,
  createTrackFromResponse,
  trackEntrySchema,
} from '@/modules/release-editor/lib/track-form';
import {
  CLOSED_VIDEO,
  createSavedVideo,
  releaseVideoSchema,
} from '@/modules/release-editor/lib/video-form';
import type { PremoderationCheck } from '@/shared/api/generated/endpoints/release/premoderation';
import type {
  ReleaseCreateBody,
  ReleaseUpdateBody,
} from '@/shared/api/generated/endpoints/release/release-bodies';
import type {
  PlatformGroup,
  Release,
  ReleaseTypeKey,
} from '@/shared/api/generated/endpoints/release/release-records';

/** The label of releases whose artist names none. */
export const DEFAULT_COPYRIGHT = 'Dorudi — экосистема для музыкантов';

/** The value of the route's `submit` that opens a saved release with the question to send it. */
export const SUBMIT_REQUEST = '1';

export const NAME_MAX_LENGTH = 255;
export const VERSION_MAX_LENGTH = 100;
export const LABEL_MAX_LENGTH = 255;
/**
 * The longer of the two lengths that the schema's pattern takes.
 */
export const UPC_MAX_LENGTH = 13;
export const ARTIST_MAX_LENGTH = 255;

/** A number that the form may lack, but no save. */
const requiredNumber = (message: string) =>
  z
    .number()
    .nullable()
    .transform((value, context) => {
      // Compared with null and not tested for truth, because 0 is a valid type: the album.
      if (value !== null) return value;
      context.addIssue({ code: 'custom', message });
      // Only satisfies the types: the issue added above already makes the parse fail. It takes
      // null out of the output type while the input type keeps it.
      return z.NEVER;
    });

/**
 * Null stays apart from "no" so that the form can tell an open question from an answered one.
 */
const yesOrNo = z.enum(['yes', 'no']).nullable();
/**
 * Without a check function `z.custom` accepts anything, so this gives the entries a type but
 * doesn't validate them.
 */
const checks = z.array(z.custom<PremoderationCheck>());

/**
 * Parsing also changes values: the name and UPC come out trimmed, while the version and label keep
 * their spaces and are trimmed by the builders. The release date is only required not to be empty;
 * whether it is a suitable day isn't decided here.
 */
export const releaseEditorSchema = z.object({
  /** Album, single, EP. */
  type: requiredNumber('Тип релиза обязателен для сохранения черновика'),
  name: z.string().trim().min(1, 'Название релиза обязательно для сохранения черновика'),
  version: z.string(),
  metadataLanguage: z.string(),
  /** Until then the language follows the title. */
  isLanguageChosenByHand: z.boolean(),
  mainArtists: z.array(artistEntrySchema),
  additionalArtists: z.array(artistEntrySchema),
  labelName: z.string(),
  upc: z
    .string()
    .trim()
    .regex(/^(\d{12,13})?$/, 'UPC — это 12 или 13 цифр'),
  genreId: requiredNumber('Жанр обязателен для сохранения черновика'),
  subGenreId: z.number().nullable(),
  releaseDate: z.string().min(1, 'Дата релиза обязательна для сохранения черновика'),
  yandexPresaveDate: z.string().nullable(),
  vkPresaveDate: z.string().nullable(),
  /** Whether neural networks were used; null: not answered. */
  aiAnswer: yesOrNo,
  aiParts: z.array(z.enum(AI_PARTS.map(({ value }) => value))),
  isAiGenerated: z.boolean(),
  platformMode: z.enum(PLATFORM_MODES),
  manualPlatformIds: z.array(z.number()),
  publishOnVuduvu: z.boolean(),
  /** Accepted by the server's check, to be attached with the next save. */
  cover: z
    .object({ uri: z.string(), fileName: z.string(), summary: z.string(), notes: checks })
    .nullable(),
  /** A cover that is still being cropped, encoded or checked. */
  coverAttempt: z.object({ id: z.number(), uri: z.string(), fileName: z.string() }).nullable(),
  /** Why the last attempt failed. */
  coverNotes: checks,
  coverImageKey: z.string().nullable(),
  aiArtworkAnswer: yesOrNo,
  releaseVideo: releaseVideoSchema,
  tracks: z.array(trackEntrySchema),
});

/** The one form of the editor: everything that its fields hold, finished or not. */
export type ReleaseEditorValues = z.input<typeof releaseEditorSchema>;

/** What a save takes: nothing that a draft needs is missing. */
export type ReleaseDraft = z.output<typeof releaseEditorSchema>;

/**
 * A blank form is incomplete on purpose: the null type and genre and the empty name fail the
 * schema until they are filled in. The day is already set, to the recommended Friday after
 * `today`. One empty artist row and one empty track are there to be typed into.
 */
export const createNewReleaseValues = (today: IsoDay): ReleaseEditorValues => ({
  type: null,
  name: '',
  version: '',
  metadataLanguage: DEFAULT_TITLE_LANGUAGE,
  isLanguageChosenByHand: false,
  mainArtists: toArtistEntries(['']),
  additionalArtists: [],
  labelName: DEFAULT_COPYRIGHT,
  upc: '',
  genreId: null,
  subGenreId: null,
  releaseDate: getRecommendedReleaseDay(today),
  yandexPresaveDate: null,
  vkPresaveDate: null,
  aiAnswer: null,
  aiParts: [],
  isAiGenerated: false,
  platformMode: 'all',
  manualPlatformIds: [],
  publishOnVuduvu: true,
  cover: null,
  coverAttempt: null,
  coverNotes: [],
  coverImageKey: null,
  aiArtworkAnswer: null,
  releaseVideo: CLOSED_VIDEO,
  tracks: [createEmptyTrack(null)],
});

/** Nobody is an additional artist beside being a main one. */
const createCredit = (mainNames: string[], additionalNames: string[]): ArtistCredit => ({
  mainNames,
  additionalNames: additionalNames.filter((name) => !mainNames.includes(name)),
});

/**
 * Fills the form from a saved record, in which nearly everything may be missing. The catalogue may
 * still be empty; a saved list of platforms then opens as a manual choice, since no preset can
 * match it, and its ids are kept.
 */
export function createValuesFromRelease(
  release: Release,
  platformGroups: PlatformGroup[],
): ReleaseEditorValues {
  // The record holds names as joined texts: "A, B" with "B, C" gives the main artists A and B and
  // the additional artist C.
  const credit = createCredit(splitNames(release.mainArtist), splitNames(release.additionalArtist));
  const isAiGenerated = Boolean(release.isAiGenerated);
  const coverImageKey = release.imageKey ?? null;
  // A missing list is treated like an empty one, which `findPlatformMode` reads as "all".
  const platforms = release.platforms ?? [];
  // The flag changes the reading: where 22 and 72 are the only Russian platforms, [22, 72] means
  // "all" for a release made by neural networks and "russian" for any other.
  const platformMode = findPlatformMode(platforms, { groups: platformGroups, isAiGenerated });
  // Copied first, because `sort` works in place and would reorder the caller's release. A track
  // without a number counts as 0 and comes before those numbered from 1; equal numbers keep their
  // order.
  const tracks = [...release.tracks].sort(
    (one, other) => (one.trackNumber ?? 0) - (other.trackNumber ?? 0),
  );

  // The language counts as chosen by hand, so that the title doesn't replace the saved one.
  // `aiParts` stays empty even for a release made by neural networks, and `getSentPlatformIds`
  // relies on that to recognize an untouched answer. Without a saved cover the artwork question is
  // open, whatever the record's flag says. A release date that can't be read becomes empty, so the
  // schema asks for it again.
  return {
    type: release.type ?? null,
    name: release.name?.trim() ? release.name : '',
    version: release.version ?? '',
    metadataLanguage: release.metadataLanguage?.trim() || DEFAULT_TITLE_LANGUAGE,
    isLanguageChosenByHand: true,
    mainArtists: toArtistEntries(credit.mainNames.length > 0 ? credit.mainNames : ['']),
    additionalArtists: toArtistEntries(credit.additionalNames),
    labelName: release.copyright?.trim() ? release.copyright : DEFAULT_COPYRIGHT,
    upc: release.upc ?? '',
    genreId: release.genreId && release.genreId > 0 ? release.genreId : null,
    subGenreId: release.subGenreId ?? null,
    releaseDate: readIsoDay(release.releaseDate),
    yandexPresaveDate: readIsoDay(release.yandexPresaveDate) || null,
    vkPresaveDate: readIsoDay(release.vkPresaveDate) || null,
    aiAnswer: isAiGenerated ? 'yes' : 'no',
    aiParts: [],
    isAiGenerated,
    platformMode,
    manualPlatformIds: platformMode === 'manual' ? platforms : [],
    publishOnVuduvu: Boolean(release.publishOnVuduvu),
    cover: null,
    coverAttempt: null,
    coverNotes: [],
    coverImageKey,
    aiArtworkAnswer: coverImageKey ? (release.isAiArtwork ? 'yes' : 'no') : null,
    releaseVideo: createSavedVideo(release.videoKey, release.videoName),
    tracks: tracks.map((track) => createTrackFromResponse(track, credit)),
  };
}

/**
 * The credit as the rows stand now, without blank rows or repeated roles: main rows "A", " ", "B"
 * and additional rows "B", " C " give A and B, and then C.
 */
export const getReleaseCredit = ({
  mainArtists,
  additionalArtists,
}: Pick<ReleaseEditorValues, 'mainArtists' | 'additionalArtists'>): ArtistCredit =>
  createCredit(filledNames(mainArtists), filledNames(additionalArtists));

type PlatformChoice = Pick<
  ReleaseEditorValues,
  'platformMode' | 'manualPlatformIds' | 'isAiGenerated'
>;

/**
 * The ids that a choice stands for right now. Presets are read from the catalogue and are empty
 * without it, while ids ticked by hand survive an empty catalogue. What an empty result means to
 * the server is left to `getSentPlatformIds`.
 */
export function getPlatformIds(
  { platformMode, manualPlatformIds, isAiGenerated }: PlatformChoice,
  groups: PlatformGroup[],
): number[] {
  const scope = { groups, isAiGenerated };
  return platformMode === 'manual'
    ? keepAllowedPlatformIds(manualPlatformIds, scope)
    : getPresetPlatformIds(platformMode, scope);
}

/**
 * To the server an empty list means every platform, and foreign ones take nothing from neural networks.
 * Empty while it isn't known what the choice stands for.
 */
export function getSentPlatformIds(
  choice: PlatformChoice & Pick<ReleaseEditorValues, 'aiParts'>,
  groups: PlatformGroup[],
): number[] {
  // A saved release opens without parts: where some are named, its platforms were chosen before that.
  const isAnsweredAnew = choice.isAiGenerated && choice.aiParts.length > 0;
  // Stops here because `keepAllowedPlatformIds` filters nothing without a catalogue: a ticked 20
  // would go out although foreign platforms refuse such a release.
  if (isAnsweredAnew && groups.length === 0) return [];
  const platformIds = getPlatformIds(choice, groups);
  // Happens when all ticked platforms were foreign, when none was ticked, or with the "foreign"
  // preset. Sent as it is, the empty list would reach the foreign platforms too.
  const isEmptied = choice.isAiGenerated && platformIds.length === 0;
  // Puts all Russian platforms in place of an emptied list: with 20 ticked and 22 the only Russian
  // one, [22] is sent. If the catalogue is empty, this is empty as well. For other releases an
  // empty manual list goes out unchanged and means every platform.
  return isEmptied ? getPresetPlatformIds('all', { groups, isAiGenerated: true }) : platformIds;
}

/**
 * Judged by the choice and not by a list of ids, so it has an answer even before the catalogue is
 * known.
 */
export const shipsToYandexMusic = (mode: PlatformMode, manualIds: number[]): boolean =>
  isShippedTo(YANDEX_MUSIC_PLATFORM_ID, { mode, manualIds });

/**
 * Asked separately from Yandex Music, since ticking by hand can take one without the other: [72]
 * ships here and not there.
 */
export const shipsToVkMusic = (mode: PlatformMode, manualIds: number[]): boolean =>
  isShippedTo(VK_MUSIC_PLATFORM_ID, { mode, manualIds });

type PresaveDays = Pick<ReleaseEditorValues, 'yandexPresaveDate' | 'vkPresaveDate'>;

/**
 * Each day is fitted by itself. If the release moves to 19 May and today is 1 May, a pre-save on
 * the 18th becomes the 12th, while one on the 15th stays because the limit is the 17th.
 */
export const fitPresavesToReleaseDay = (
  { yandexPresaveDate, vkPresaveDate }: PresaveDays,
  schedule: { releaseDay: IsoDay; today: IsoDay },
): PresaveDays => ({
  yandexPresaveDate: fitPresaveToReleaseDay(yandexPresaveDate, schedule),
  vkPresaveDate: fitPresaveToReleaseDay(vkPresaveDate, schedule),
});

/**
 * The form and the records hold the type as a number, the request bodies as a word. Everything
 * other than 0 and 2 becomes "single", null included, so callers that care about a missing type
 * must check for it first.
 */
export function getReleaseTypeKey(type: number | null): ReleaseTypeKey {
  if (type === 0) return 'album';
  return type === 2 ? 'ep' : 'single';
}

/**
 * What a creation and an update send alike. Blank versions and UPCs aren't here, because the two
 * bodies express them differently.
 */
function buildSharedFields(draft: ReleaseDraft) {
  const { mainNames, additionalNames } = getReleaseCredit(draft);
  // The label falls back again, since the field may have been cleared after opening. An open
  // artwork question is sent as false, just like "no".
  return {
    name: draft.name,
    mainArtists: mainNames,
    additionalArtists: additionalNames,
    copyright: draft.labelName.trim() || DEFAULT_COPYRIGHT,
    genreId: draft.genreId,
    subGenreId: draft.subGenreId,
    releaseDate: draft.releaseDate,
    type: getReleaseTypeKey(draft.type),
    isAiGenerated: draft.isAiGenerated,
    isAiArtwork: draft.aiArtworkAnswer === 'yes',
    metadataLanguage: draft.metadataLanguage,
  };
}

/**
 * Kept apart from the shared fields so that the update of a live release can leave out all three
 * together.
 */
function buildDeliveryFields(draft: ReleaseDraft, platforms: number[]) {
  const { platformMode, manualPlatformIds, yandexPresaveDate, vkPresaveDate } = draft;
  // Pre-save days stay in the form when their platform is unticked, so they are dropped only here.
  // Null is sent instead of leaving the key out, which lets an update clear a day saved earlier.
  return {
    platforms,
    yandexPresaveDate: shipsToYandexMusic(platformMode, manualPlatformIds)
      ? yandexPresaveDate
      : null,
    vkPresaveDate: shipsToVkMusic(platformMode, manualPlatformIds) ? vkPresaveDate : null,
  };
}

/**
 * Expects ids from `getSentPlatformIds`, or others for which an empty list may mean every
 * platform.
 */
export function buildCreateReleaseBody(
  draft: ReleaseDraft,
  platformIds: number[],
): ReleaseCreateBody {
  const fields = buildSharedFields(draft);
  const { mainArtists, additionalArtists } = fields;
  // A blank version or UPC is undefined and so vanishes from the JSON; an update sends null for
  // the same blank to clear the saved value. Artists go out in several shapes: the first main name
  // alone, the two lists, and `artists` with main names first. The track list is empty here even
  // if the draft has tracks.
  return {
    ...fields,
    ...buildDeliveryFields(draft, platformIds),
    version: draft.version.trim() || undefined,
    mainArtist: mainArtists[0] ?? 'Unknown Artist',
    releaseSites: 'Spotify, Apple Music, YouTube Music, Deezer, Yandex Music, VK Music',
    upc: draft.upc || undefined,
    isInstrumental: false,
    publishOnVuduvu: draft.publishOnVuduvu,
    tracks: [],
    artists: [
      ...mainArtists.map((pseudonym) => ({ pseudonym, isHeadArtist: true })),
      ...additionalArtists.map((pseudonym) => ({ pseudonym, isHeadArtist: false })),
    ],
  };
}

/** The delivery of a live release can't be changed any more. */
export const buildUpdateReleaseBody = (
  draft: ReleaseDraft,
  { platformIds, isLive }: { platformIds: number[]; isLive: boolean },
): ReleaseUpdateBody => ({
  ...buildSharedFields(draft),
  version: draft.version.trim() || null,
  upc: draft.upc || null,
  ...(isLive ? {} : buildDeliveryFields(draft, platformIds)),
});
