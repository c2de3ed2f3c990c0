import { z } from 'zod';

/** One row of a list of names, as typed: it may be blank. */
export const artistEntrySchema = z.object({ name: z.string() });

export type ArtistEntry = z.infer<typeof artistEntrySchema>;

/** Who a release or a track is by. Nobody is in both lists of a release. */
export type ArtistCredit = { mainNames: string[]; additionalNames: string[] };

const keepFilled = (names: string[]): string[] => names.map((name) => name.trim()).filter(Boolean);

/** The server joins the names of a list with commas. */
export const splitNames = (text: string | null): string[] => keepFilled((text ?? '').split(','));

export const toArtistEntries = (names: string[]): ArtistEntry[] => names.map((name) => ({ name }));

export const filledNames = (entries: ArtistEntry[]): string[] =>
  keepFilled(entries.map(({ name }) => name));

export const joinNames = (entries: ArtistEntry[]): string => filledNames(entries).join(', ');
