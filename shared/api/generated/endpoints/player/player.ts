/*
 * Describes a track for the player and defines four queries that read tracks: by a batch of ids,
 * by release, by public release and singly. The three that return lists share one answer type,
 * while the single track has none declared.
 */
import type { ApiEnvelope } from '@/shared/api/envelope';
import type { ImageRef } from '@/shared/api/image-url';
import { list, optional } from '@/shared/api/promised-answer';
import { defineQuery, type } from '@/shared/api/rest-operation';

/** A track as the player gets it. */
export type PlayerTrack = {
  id: string;
  name: string;
  version?: string | null;
  artist: string;
  additionalArtist?: string | null;
  releaseId: string;
  releaseName?: string | null;
  imageUrl?: ImageRef | null;
  /** A path under "/api/" or a web address; with anything else the track can't be played. */
  audioUrl?: string | null;
  /**
   * Split into parts that may each be missing, so count a missing one as 0: `{ minutes: 3,
   * seconds: 5 }` is 185 seconds.
   */
  duration?: { hours?: number; minutes?: number; seconds?: number } | null;
};

/**
 * The list itself may be undefined inside the envelope, so check it before going through the
 * tracks.
 */
export type PlayerTracksAnswer = ApiEnvelope<PlayerTrack[] | undefined>;

/**
 * The five names must follow the request's name as `listNames` in operations.test.ts builds them;
 * rename them together with the case.
 */
export const {
  getUrl: getPlayerGetTracksBatchUrl,
  request: playerGetTracksBatch,
  getQueryKey: getPlayerGetTracksBatchQueryKey,
  getQueryOptions: getPlayerGetTracksBatchQueryOptions,
  useOperation: usePlayerGetTracksBatch,
} = defineQuery('/player/tracks/batch', {
  answer: optional<PlayerTracksAnswer>(list<PlayerTrack>('id')),
  params: type<{ ids: string }>(),
});

export const {
  getUrl: getPlayerGetReleaseTracksUrl,
  request: playerGetReleaseTracks,
  getQueryKey: getPlayerGetReleaseTracksQueryKey,
  getQueryOptions: getPlayerGetReleaseTracksQueryOptions,
  useOperation: usePlayerGetReleaseTracks,
} = defineQuery('/player/release/{id}/tracks', {
  answer: optional<PlayerTracksAnswer>(list<PlayerTrack>('id')),
});

export const {
  getUrl: getPlayerGetPublicReleaseUrl,
  request: playerGetPublicRelease,
  getQueryKey: getPlayerGetPublicReleaseQueryKey,
  getQueryOptions: getPlayerGetPublicReleaseQueryOptions,
  useOperation: usePlayerGetPublicRelease,
} = defineQuery('/player/public/release/{id}', {
  answer: optional<PlayerTracksAnswer>(list<PlayerTrack>('id')),
});

/**
 * Without an `answer`, nothing here ties the result to `PlayerTrack`.
 */
export const {
  getUrl: getPlayerGetTrackUrl,
  request: playerGetTrack,
  getQueryKey: getPlayerGetTrackQueryKey,
  getQueryOptions: getPlayerGetTrackQueryOptions,
  useOperation: usePlayerGetTrack,
} = defineQuery('/player/track/{id}');
