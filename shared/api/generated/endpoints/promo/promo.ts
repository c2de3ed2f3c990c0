import type { ImageRef } from '@/shared/api/image-url';
import { record } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

/** A playlist that holds one of the release's tracks. */
export type PlaylistPlacement = {
  platform: 'vuduvu' | 'yandex' | 'vk' | 'zvooq' | 'spotify' | 'mts';
  name: string;
  url: string | null;
  coverUrl: ImageRef | null;
  followers: number | null;
  /** Null or 0: a personal playlist. */
  position: number | null;
  trackId: string;
  trackName: string;
};

export type PromoTrack = { id: string; name: string; version: string | null; mainArtist: string };

export type PromoPitching = {
  status: 'pending' | 'approved' | 'rejected';
  /** ISO date and time. */
  submittedAt: string;
  rejectReason: string | null;
};

/** A release that moderation approved. */
export type PromoRelease = {
  id: string;
  name: string;
  version: string | null;
  /** "single", "ep" or "album" in any letter case. */
  type: string;
  mainArtist: string;
  /** ISO date, a UTC day. */
  releaseDate: string | null;
  imageKey: ImageRef | null;
  tracks: PromoTrack[];
  /** Null until the release is sent to pitching, which happens once. */
  pitching: PromoPitching | null;
  playlists: PlaylistPlacement[];
};

export type PromoOverview = {
  releases: PromoRelease[];
  /** ISO date and time at which the placements were last gathered. */
  playlistsUpdatedAt: string | null;
};

export type PitchingRequest = {
  releaseId: string;
  trackId: string;
  trackDescription: string;
  artistBio: string;
  /** Storage keys of uploaded photos. */
  photoKeys: string[];
};

export const {
  getUrl: getPromoOverviewUrl,
  request: promoOverview,
  getQueryKey: getPromoOverviewQueryKey,
  getQueryOptions: getPromoOverviewQueryOptions,
  useOperation: usePromoOverview,
} = defineQuery('/promo', {
  answer: record<PromoOverview>(
    'releases[].id',
    'releases[].tracks[].id',
    'releases[].playlists[]',
  ),
});

export const {
  getUrl: getPromoSubmitPitchingUrl,
  request: promoSubmitPitching,
  getMutationKey: getPromoSubmitPitchingMutationKey,
  getMutationOptions: getPromoSubmitPitchingMutationOptions,
  useOperation: usePromoSubmitPitching,
} = defineMutation('promoSubmitPitching', 'POST', '/promo/pitching', {
  body: type<PitchingRequest>(),
});
