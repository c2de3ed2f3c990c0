/** What of a track its groups of fields answer to. */
export type TrackPart =
  | 'audio'
  | 'name'
  | 'authors'
  | 'artists'
  | 'language'
  | 'isrc'
  | 'preview'
  | 'flags'
  | 'ai'
  | 'credits'
  | 'clip'
  | 'lyrics';
