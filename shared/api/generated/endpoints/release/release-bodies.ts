import type { ReleaseTypeKey } from '@/shared/api/generated/endpoints/release/release-records';

/** What neural networks made in a track; "full" stands alone. */
export type AiUsage = 'full' | 'audio_generated' | 'text_generated' | 'tuned';

/** What a new release and a saved one have in common. Days are ISO calendar dates. */
type ReleaseFields = {
  name: string;
  mainArtists: string[];
  additionalArtists: string[];
  copyright: string;
  genreId: number;
  subGenreId: number | null;
  releaseDate: string;
  type: ReleaseTypeKey;
  isAiGenerated: boolean;
  isAiArtwork: boolean;
  metadataLanguage: string;
};

type DeliveryFields = {
  platforms: number[];
  yandexPresaveDate: string | null;
  vkPresaveDate: string | null;
};

export type ReleaseCreateBody = ReleaseFields &
  DeliveryFields & {
    /** Left out when blank, like the UPC. */
    version?: string;
    mainArtist: string;
    releaseSites: string;
    upc?: string;
    isInstrumental: boolean;
    publishOnVuduvu: boolean;
    /** Tracks follow in a request of their own. */
    tracks: [];
    artists: { pseudonym: string; isHeadArtist: boolean }[];
  };

/** The delivery of a live release can't be changed: those fields are left out. */
export type ReleaseUpdateBody = ReleaseFields &
  Partial<DeliveryFields> & {
    version: string | null;
    upc: string | null;
  };

export type TrackBody = {
  id: string;
  name: string;
  version: string | null;
  language: string;
  previewStartSec: number;
  mainArtist: string;
  mainArtists: string[];
  additionalArtists: string[];
  author: string;
  composer: string;
  vocalist: string;
  producer: string;
  remixer: string;
  hasProfanity: boolean;
  isExplicit: boolean;
  isDrugReference: boolean;
  isLive: boolean;
  isCover: boolean;
  isRemix: boolean;
  isInstrumental: boolean;
  isInstantGratification: boolean;
  isFocusTrack: boolean;
  /** Null: none; an empty list: declared, but no part chosen yet. */
  aiUsage: AiUsage[] | null;
  hasAiArtist: boolean;
  text: string;
  isrc: string | null;
  processedAudioFileId?: string;
  durationSeconds?: number;
};
