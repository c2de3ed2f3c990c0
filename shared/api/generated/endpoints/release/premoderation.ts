import type { AiUsage } from '@/shared/api/generated/endpoints/release/release-bodies';
import type { ReleaseTypeKey } from '@/shared/api/generated/endpoints/release/release-records';

/** One result of one automatic check. */
export type PremoderationCheck = {
  check_code: string;
  severity: 'ok' | 'hint' | 'warn' | 'error';
  subject_type: string;
  subject_id?: string;
  subject_label?: string;
  /** The key of the draft that it concerns; for a track as in "tracks.0.title". */
  field?: string;
  message?: string;
  details?: object;
};

export type PremoderationResults = { results: PremoderationCheck[] };

export type PremoderationDraftTrack = {
  id: string;
  title: string;
  version: string;
  subtitle: string;
  main_artist: string;
  additional_artist: string;
  author: string;
  composer: string;
  vocalist: string;
  producer: string;
  remixer: string;
  isrc: string;
  has_profanity: boolean;
  is_explicit: boolean;
  is_remix: boolean;
  is_live: boolean;
  is_cover: boolean;
  is_instrumental: boolean;
  is_focus_track: boolean;
  language: string;
  ai_usage: AiUsage[] | null;
  has_ai_artist: boolean;
  lyrics: string;
  preview_start_sec: number;
};

/** A release as it stands in the editor, unfinished texts included: what isn't chosen is empty. */
export type PremoderationDraft = {
  title: string;
  version: string;
  subtitle: string;
  type: ReleaseTypeKey | '';
  main_artist: string;
  additional_artist: string;
  upc: string;
  release_date: string;
  yandex_presave_date: string;
  genre_id: number;
  copyright: string;
  metadata_language: string;
  is_ai_generated: boolean;
  is_ai_artwork: boolean;
  platforms: number[];
  tracks: PremoderationDraftTrack[];
};
