/*
 * Checks showcase answers at runtime and flattens them into the shapes the components draw.
 * Parsing comes first and throws on a mismatch; the converters then only have to deal with values
 * that are absent or blank. The exported types are derived from the converters, so changing a
 * converter's result changes the type its users see.
 */
import { z } from 'zod';

import { getTrackCoverKey } from '@/shared/lib/overview-format';

const text = z.string();
/**
 * Accepts a string, null or a missing field; any other type still fails the parse.
 */
const optionalText = text.nullish();

/**
 * One malformed artist rejects the whole list, since the array is parsed as a unit.
 */
const featuredArtistsSchema = z.array(
  z.object({
    id: text,
    userId: text,
    user: z
      .object({
        id: text,
        pseudonym: optionalText,
        displayName: optionalText,
        avatar: optionalText,
        publicSlug: optionalText,
      })
      .nullish(),
  }),
);

/**
 * Spread into both the track and its release, so that `getTrackCoverKey` can look for a cover in
 * either.
 */
const coverKeys = { imageThumbKey: optionalText, imageKey: optionalText };

const playlistTrackSchema = z.object({
  trackId: text,
  track: z
    .object({
      ...coverKeys,
      name: optionalText,
      version: optionalText,
      mainArtist: optionalText,
      release: z.object(coverKeys).nullish(),
    })
    .nullish(),
});

const playlistSchema = z.object({
  id: text,
  title: text,
  description: optionalText,
  coverUrl: optionalText,
  tracks: z.array(playlistTrackSchema).nullish(),
});

/**
 * `||` after trimming lets a blank name fall through to the next one: ' ' and ' Соня ' give
 * 'Соня'. With `??` the blank pseudonym would win.
 */
const toShowcaseArtist = ({ id, userId, user }: z.infer<typeof featuredArtistsSchema>[number]) => ({
  id,
  name: user?.pseudonym?.trim() || user?.displayName?.trim() || 'Артист',
  avatarKey: user?.avatar ?? null,
  /** What the address of the public profile takes. */
  profileKey: user?.publicSlug ?? userId,
});

export type ShowcaseArtist = ReturnType<typeof toShowcaseArtist>;

/**
 * Name and artist use `||`, because a blank one needs a visible replacement. Version uses `??`,
 * because an empty string is its proper "none". A null `track` still yields a row, with the id and
 * the fallbacks.
 */
const toPlaylistTrack = ({ trackId, track }: z.infer<typeof playlistTrackSchema>) => ({
  id: trackId,
  name: track?.name?.trim() || 'Без названия',
  version: track?.version?.trim() ?? '',
  artist: track?.mainArtist?.trim() || 'Неизвестный исполнитель',
  coverKey: getTrackCoverKey(track ?? {}),
});

export type PlaylistTrack = ReturnType<typeof toPlaylistTrack>;

/** Throws for an answer of another shape. */
export const toShowcaseArtists = (data: unknown): ShowcaseArtist[] =>
  featuredArtistsSchema.parse(data).map(toShowcaseArtist);

/** Throws for an answer of another shape. */
export function toShowcasePlaylistDetails(data: unknown) {
  // A missing or null `tracks` becomes an empty list, so readers of the result need no null check.
  const { id, title, description, coverUrl, tracks } = playlistSchema.parse(data);
  return {
    id,
    title,
    description: description?.trim() ?? '',
    coverUrl: coverUrl ?? null,
    tracks: (tracks ?? []).map(toPlaylistTrack),
  };
}

export type ShowcasePlaylistDetails = ReturnType<typeof toShowcasePlaylistDetails>;
