import type { ImageRef } from '@/shared/api/image-url';

/** Where a release stands in moderation and delivery. The server alone moves it. */
export type ReleaseStatus =
  | 'draft'
  | 'pending_review'
  | 'under_review'
  | 'approved'
  | 'rejected'
  | 'ddex_generated'
  | 'ftp_uploaded'
  | 'published'
  | 'taken_down'
  | 'updated'
  | 'failed';

/** A release's type in bodies, filters and requests. */
export type ReleaseTypeKey = 'album' | 'single' | 'ep';

/** The pending request that concerns a live release. */
export type ReleaseChangeRequest = {
  /** "takedown"; every other value is a change of the release's data. */
  type: string;
  /** "processing" while a moderator ships the request; every other value is waiting. */
  status: string;
  reason: string | null;
};

export type ReleaseTrack = {
  id: string;
  trackNumber: number | null;
  name: string;
  version: string | null;
  /** "release" for the language of the release's title, "instrumental", or a language code. */
  language: string | null;
  /** The names of artists and of the people below are joined with commas. */
  mainArtist: string | null;
  additionalArtist: string | null;
  author: string;
  composer: string;
  vocalist: string;
  producer: string;
  remixer: string;
  isrc: string | null;
  previewStartSec: number | null;
  durationSeconds: number | null;
  /** A track has sound when it has this file or an `audioKey`. */
  processedAudioFileId: string | null;
  audioKey: string | null;
  /** A track is explicit when this or `isExplicit` is true. */
  hasProfanity: boolean;
  isExplicit: boolean;
  isDrugReference: boolean;
  /** A concert recording. */
  isLive: boolean;
  isCover: boolean;
  isRemix: boolean;
  isInstrumental: boolean;
  isInstantGratification: boolean;
  isFocusTrack: boolean;
  /** `AiUsage` values. Null: none; an empty list: declared, but no part chosen yet. */
  aiUsage: string[] | null;
  hasAiArtist: boolean;
  /** The lyrics, for the moderator alone. */
  text: string | null;
  clipKey: string | null;
  clipName: string | null;
  clipCoverKey: ImageRef | null;
};

/** Where a live release can be heard. */
export type PlatformLink = { platform: string; url: string };

export type PlatformDelivery = {
  platform: string;
  /** A calendar day. */
  shippedOn: string | null;
  /** Shown in place of a missing day. */
  info: string | null;
};

/**
 * A release of the signed-in user. Days are ISO calendar dates, possibly with a time that doesn't
 * count; moments are ISO date-times.
 */
export type Release = {
  id: string;
  status: ReleaseStatus;
  /** Out on the platforms: from now on its data change through requests only. */
  isLive: boolean;
  changeRequest: ReleaseChangeRequest | null;
  /** Why the moderator returned the release. */
  reviewNotes: string | null;
  /** Album, single, EP. */
  type: 0 | 1 | 2;
  name: string | null;
  version: string | null;
  metadataLanguage: string | null;
  /** The artists' names, joined with commas. */
  mainArtist: string;
  additionalArtist: string | null;
  copyright: string | null;
  upc: string | null;
  /** 0: none chosen. */
  genreId: number | null;
  subGenreId: number | null;
  releaseDate: string | null;
  yandexPresaveDate: string | null;
  vkPresaveDate: string | null;
  isAiGenerated: boolean;
  isAiArtwork: boolean;
  /** Null or an empty list: all platforms. */
  platforms: number[] | null;
  publishOnVuduvu: boolean;
  imageKey: ImageRef | null;
  imageThumbKey: ImageRef | null;
  videoKey: string | null;
  videoName: string | null;
  tracks: ReleaseTrack[];
  submittedAt: string | null;
  createdAt: string | null;
  reviewedAt: string | null;
  approvedAt: string | null;
  publishedAt: string | null;
  platformLinks: PlatformLink[];
  platformDeliveries: PlatformDelivery[];
};

/** What sending a release to moderation costs: free when the tariff covers it or nothing is due. */
export type SubmitQuote = { distribution: { byTariff: boolean; due: number } };

export type Genre = {
  id: number;
  name: string;
  /** Null or empty for none. */
  subgenres: { id: number; name: string }[] | null;
};

export type DistributionPlatform = { id: number; title: string; isRussian: boolean };

export type PlatformGroup = { title: string; platforms: DistributionPlatform[] };
