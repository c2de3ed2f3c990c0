/*
 * Turns the editor's values into the draft that the automatic checks read. The release's credit is
 * worked out once and handed to each track, whose own credit depends on it. Unlike a save, this
 * takes the raw form values, so a missing type, genre or date has to become an empty text or a
 * zero here instead of failing validation. The platform ids come from the caller and are passed on
 * as they are.
 */
import { type ArtistCredit, joinNames } from '@/modules/release-editor/lib/artist-names';
import {
  DEFAULT_PREVIEW_START,
  normalizeIsrc,
  parseClock,
} from '@/modules/release-editor/lib/isrc-clock';
import {
  getReleaseCredit,
  getReleaseTypeKey,
  type ReleaseEditorValues,
  shipsToYandexMusic,
} from '@/modules/release-editor/lib/release-form';
import { getTrackCredit, type TrackEntry } from '@/modules/release-editor/lib/track-form';
import type {
  PremoderationDraft,
  PremoderationDraftTrack,
} from '@/shared/api/generated/endpoints/release/premoderation';

/**
 * One track as the checks expect it, with its lists of names joined into single texts.
 */
function buildDraftTrack(track: TrackEntry, releaseCredit: ArtistCredit): PremoderationDraftTrack {
  const { mainNames, additionalNames } = getTrackCredit(track, releaseCredit);
  // The one explicit flag fills both `has_profanity` and `is_explicit`. A preview start of 0 is
  // kept, since `??` replaces only a clock that gave null or undefined.
  return {
    id: track.trackId,
    title: track.name,
    version: track.version,
    subtitle: '',
    main_artist: mainNames.join(', '),
    additional_artist: additionalNames.join(', '),
    author: track.author,
    composer: track.composer,
    vocalist: joinNames(track.vocalists),
    producer: joinNames(track.producers),
    remixer: joinNames(track.remixers),
    isrc: normalizeIsrc(track.isrc),
    has_profanity: track.isExplicit,
    is_explicit: track.isExplicit,
    is_remix: track.isRemix,
    is_live: track.isLive,
    is_cover: track.isCover,
    is_instrumental: track.isInstrumental,
    is_focus_track: track.isFocusTrack,
    language: track.language,
    ai_usage: track.aiUsage,
    has_ai_artist: track.hasAiArtist,
    lyrics: track.text,
    preview_start_sec: parseClock(track.previewStart) ?? DEFAULT_PREVIEW_START,
  };
}

/** The form for the server's automatic checks: every text as typed, unlike what a save sends. */
export function buildPremoderationDraft(
  values: ReleaseEditorValues,
  platforms: number[],
): PremoderationDraft {
  const credit = getReleaseCredit(values);
  // A day that was typed before Yandex Music was unticked stays in the form, so the choice of
  // platforms decides whether it is passed on.
  const hasYandexPresave = shipsToYandexMusic(values.platformMode, values.manualPlatformIds);
  // The type is tested for null first, because `getReleaseTypeKey` would turn null into "single"
  // and hide that nothing was chosen.
  return {
    title: values.name,
    version: values.version,
    subtitle: '',
    type: values.type === null ? '' : getReleaseTypeKey(values.type),
    main_artist: credit.mainNames.join(', '),
    additional_artist: credit.additionalNames.join(', '),
    upc: values.upc,
    release_date: values.releaseDate,
    yandex_presave_date: (hasYandexPresave && values.yandexPresaveDate) || '',
    genre_id: values.genreId ?? 0,
    copyright: values.labelName,
    metadata_language: values.metadataLanguage,
    is_ai_generated: values.isAiGenerated,
    is_ai_artwork: values.aiArtworkAnswer === 'yes',
    platforms,
    tracks: values.tracks.map((track) => buildDraftTrack(track, credit)),
  };
}
