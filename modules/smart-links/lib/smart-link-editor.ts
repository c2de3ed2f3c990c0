/*
 * Holds the editor's form model and converts it both ways. Values start empty, from a release or
 * from a stored link, may be completed by a UPC look-up, and are checked by the schema.
 * toCreatePayload then tidies them into a request body, and toUpdatePayload builds on that same
 * body to find what differs from the stored link. In the form the order of buttons is their place
 * in the array; sortOrder exists only in stored links and bodies.
 */
import { z } from 'zod';

import type { IsoDay } from '@/modules/release-editor/lib/release-days';
import {
  normalizeSlug,
  SLUG_MAX_LENGTH,
  SLUG_MIN_LENGTH,
  SLUG_SIGNS,
  slugifyTitle,
} from '@/modules/smart-links/lib/slug';
import type {
  ReminderChannels,
  SmartLink,
  SmartLinkContent,
  SmartLinkTarget,
  SourceRelease,
  TargetStage,
  UpcLookupResult,
} from '@/modules/smart-links/lib/smart-links-api';
import { ENV } from '@/shared/config/env';
import { isWebAddress, withProtocol, WRONG_ADDRESS } from '@/shared/lib/web-address';

/** The first one is that of every new page. */
export const LINK_DOMAINS: readonly string[] = ENV.smartLinkDomains;

/** What a button can lead to, in the order in which new buttons take them. */
export const PLATFORM_IDS = [
  'yandex',
  'vk',
  'zvuk',
  'apple',
  'spotify',
  'youtube',
  'youtubemusic',
  'soundcloud',
  'deezer',
  'tidal',
  'amazonmusic',
  'shazam',
  'bandcamp',
  'telegram',
  'instagram',
  'tiktok',
  'x',
] as const;

/**
 * Forms without stored reminders all receive this same object, so replace it in the form's values
 * and never change it in place.
 */
const DEFAULT_REMINDERS: ReminderChannels = { telegram: true, email: false };

export const NAME_MAX_LENGTH = 200;

/** One platform button as the editor holds it. */
export type TargetDraft = {
  /**
   * Any text, not just one of PLATFORM_IDS, so a stored button for a platform outside that list
   * survives editing.
   */
  platform: string;
  /** As typed. */
  url: string;
  title: string | null;
  /** Null: that of the button's text. */
  color: string | null;
  /** Null: the button is hidden before the release day. */
  stage: TargetStage | null;
};

export type SmartLinkFormValues = {
  domain: string;
  slug: string;
  title: string;
  artistName: string;
  artworkUrl: string | null;
  /** With it the page has stages and reminders. */
  releaseDate: IsoDay | null;
  upc: string;
  targets: TargetDraft[];
  reminders: ReminderChannels;
};

/**
 * What is empty is left out here, whereas a stored target may hold null for it; isSameTarget
 * treats the two as equal.
 */
type TargetBody = Pick<SmartLinkTarget, 'platform' | 'url' | 'sortOrder'> & {
  title?: string;
  color?: string;
  stage?: TargetStage;
};

export type SmartLinkCreateBody = {
  kind: 'release';
  domain: string;
  slug: string;
  title: string;
  artistName?: string;
  artworkUrl?: string;
  releaseDate?: IsoDay;
  upc?: string;
  sourceReleaseId?: string;
  targets: TargetBody[];
  content?: SmartLinkContent;
};

/** Each member replaces the stored one; null clears it. */
export type SmartLinkChanges = Partial<
  Pick<SmartLinkCreateBody, 'domain' | 'slug' | 'title' | 'targets' | 'content'> &
    Pick<SmartLink, 'artistName' | 'artworkUrl' | 'releaseDate' | 'upc'>
>;

/**
 * Texts are trimmed before they are measured, so ' a ' counts as one character. A blank button
 * address passes, as such a button isn't sent, and so does an empty UPC. The other nullable
 * members need a null when they are empty: undefined is refused.
 */
export const linkEditorSchema = z.object({
  domain: z.enum(LINK_DOMAINS),
  slug: z
    .string()
    .trim()
    .min(SLUG_MIN_LENGTH, `Адрес — от ${SLUG_MIN_LENGTH} символов`)
    .max(SLUG_MAX_LENGTH, `Адрес — до ${SLUG_MAX_LENGTH} символов`)
    .regex(SLUG_SIGNS, 'Только латиница, цифры и дефис'),
  title: z
    .string()
    .trim()
    .min(1, 'Укажите название')
    .max(NAME_MAX_LENGTH, `Название — до ${NAME_MAX_LENGTH} символов`),
  artistName: z
    .string()
    .trim()
    .max(NAME_MAX_LENGTH, `Имя артиста — до ${NAME_MAX_LENGTH} символов`),
  artworkUrl: z.string().nullable(),
  releaseDate: z.string().nullable(),
  upc: z
    .string()
    .trim()
    .regex(/^(\d{8,14})?$/, 'UPC — от 8 до 14 цифр'),
  targets: z.array(
    z.object({
      platform: z.string(),
      url: z.string().refine((url) => !url.trim() || isWebAddress(url), WRONG_ADDRESS),
      title: z.string().nullable(),
      color: z.string().nullable(),
      stage: z.enum(['presave', 'follow']).nullable(),
    }),
  ),
  reminders: z.object({ telegram: z.boolean(), email: z.boolean() }),
});

export const createTargetDraft = (platform: string, url = ''): TargetDraft => ({
  platform,
  url,
  title: null,
  color: null,
  stage: null,
});

/** The first platform without a button; once all have one, the first of all. */
export const pickFreePlatform = (targets: readonly Pick<TargetDraft, 'platform'>[]): string =>
  PLATFORM_IDS.find((id) => targets.every(({ platform }) => platform !== id)) ?? PLATFORM_IDS[0];

/**
 * Without a configured domain the form still opens, with an empty one that the schema refuses.
 */
export const createEmptyValues = (): SmartLinkFormValues => ({
  domain: LINK_DOMAINS[0] ?? '',
  slug: '',
  title: '',
  artistName: '',
  artworkUrl: null,
  releaseDate: null,
  upc: '',
  targets: [],
  reminders: DEFAULT_REMINDERS,
});

/**
 * Entries with an empty or malformed address are dropped here, so neither a release nor a look-up
 * can bring in a button that the schema would refuse.
 */
const createDrafts = (links: Record<string, string> | null | undefined): TargetDraft[] =>
  Object.entries(links ?? {})
    .filter(([, url]) => url && isWebAddress(url))
    .map(([platform, url]) => createTargetDraft(platform, url));

/**
 * The slug is only a proposal made from the title, such as 'elka' for 'Ёлка'.
 */
export const createValuesFromRelease = (release: SourceRelease): SmartLinkFormValues => ({
  ...createEmptyValues(),
  slug: slugifyTitle(release.title),
  title: release.title,
  artistName: release.artistName ?? '',
  artworkUrl: release.artworkUrl ?? null,
  releaseDate: release.releaseDate ?? null,
  upc: release.upc ?? '',
  targets: createDrafts(release.links),
});

/**
 * Sorts a copy, because sort works in place and would reorder the caller's link.
 */
const sortTargets = (targets: readonly SmartLinkTarget[]): SmartLinkTarget[] =>
  [...targets].sort((one, other) => one.sortOrder - other.sortOrder);

/**
 * Members that the record lacks become '' or null, as the form and its schema expect. Of the
 * content only the reminders are taken over; toUpdatePayload gets the rest from the link itself.
 */
export const createValuesFromLink = (link: SmartLink): SmartLinkFormValues => ({
  domain: link.domain,
  slug: link.slug,
  title: link.title,
  artistName: link.artistName ?? '',
  artworkUrl: link.artworkUrl ?? null,
  releaseDate: link.releaseDate ?? null,
  upc: link.upc ?? '',
  targets: sortTargets(link.targets).map(({ platform, url, title, color, stage }) => ({
    platform,
    url,
    title: title ?? null,
    color: color ?? null,
    stage: stage ?? null,
  })),
  reminders: link.content?.reminders ?? DEFAULT_REMINDERS,
});

/** Fills what is empty and adds the platforms that have no button yet. */
export function mergeUpcLookup(
  values: SmartLinkFormValues,
  lookup: UpcLookupResult,
): { values: SmartLinkFormValues; addedPlatforms: string[] } {
  // A button counts even while its address is blank, so the look-up doesn't add a second one for
  // that platform.
  const used = new Set(values.targets.map(({ platform }) => platform));
  const added = createDrafts(lookup.links).filter(({ platform }) => !used.has(platform));
  return {
    values: {
      ...values,
      title: values.title.trim() || lookup.title || values.title,
      artistName: values.artistName.trim() || lookup.artistName || values.artistName,
      artworkUrl: values.artworkUrl ?? lookup.artworkUrl ?? null,
      targets: [...values.targets, ...added],
    },
    addedPlatforms: added.map(({ platform }) => platform),
  };
}

/** Buttons without an address stay at home and take no place. */
const toTargetBodies = ({ targets, releaseDate }: SmartLinkFormValues): TargetBody[] =>
  targets
    .filter(({ url }) => url.trim())
    .map(({ platform, url, title, color, stage }, sortOrder) => ({
      platform,
      url: withProtocol(url),
      ...(title && { title }),
      ...(color && { color }),
      ...(releaseDate && stage && { stage }),
      sortOrder,
    }));

export function toCreatePayload(
  values: SmartLinkFormValues,
  sourceReleaseId: string | null,
): SmartLinkCreateBody {
  const { domain, artworkUrl, releaseDate, reminders } = values;
  const artistName = values.artistName.trim();
  const upc = values.upc.trim();
  // Spreading '' or null adds no member, so whatever is empty is left out of the body. Reminders
  // go only with a release day, as the stages do.
  return {
    kind: 'release',
    domain,
    slug: normalizeSlug(values.slug),
    title: values.title.trim(),
    ...(artistName && { artistName }),
    ...(artworkUrl && { artworkUrl }),
    ...(releaseDate && { releaseDate }),
    ...(upc && { upc }),
    ...(sourceReleaseId && { sourceReleaseId }),
    targets: toTargetBodies(values),
    ...(releaseDate && { content: { reminders } }),
  };
}

/**
 * Undefined, null and '' count as the same, so a stored null title equals a body without one. A
 * sortOrder of 0 is kept as it is.
 */
const isSameTarget = (stored: SmartLinkTarget, body: TargetBody): boolean =>
  (['platform', 'url', 'title', 'color', 'stage', 'sortOrder'] as const).every(
    (member) => (stored[member] ?? '') === (body[member] ?? ''),
  );

/**
 * The lengths are compared first, which guarantees a body at each index. Places count as well:
 * buttons stored as 1 and 2 differ from the 0 and 1 of the bodies, and are sent again.
 */
const haveTargetsChanged = (stored: SmartLinkTarget[], bodies: TargetBody[]): boolean =>
  stored.length !== bodies.length ||
  sortTargets(stored).some((target, index) => !isSameTarget(target, bodies[index]!));

/**
 * Without stored reminders the first comparison is already true, undefined being no boolean, so
 * the second one runs only when they exist.
 */
const haveRemindersChanged = (stored: SmartLinkContent | null | undefined, now: ReminderChannels) =>
  stored?.reminders?.telegram !== now.telegram || stored.reminders.email !== now.email;

/** What differs from the link that the form was filled from; nothing when nothing does. */
export function toUpdatePayload(values: SmartLinkFormValues, link: SmartLink): SmartLinkChanges {
  const { targets, content, ...body } = toCreatePayload(values, null);
  // Turns what the body left out back into null, so that clearing a field reaches the service: an
  // artist of ' ' is sent as null if the link had a name.
  const wanted = {
    domain: body.domain,
    slug: body.slug,
    title: body.title,
    artistName: body.artistName ?? null,
    artworkUrl: body.artworkUrl ?? null,
    releaseDate: body.releaseDate ?? null,
    upc: body.upc ?? null,
  };
  // A member missing from the record compares as null, so it isn't reported as a change while the
  // field is empty.
  const changed = Object.entries(wanted).filter(
    ([name, value]) => value !== (link[name as keyof typeof wanted] ?? null),
  );
  // Content is replaced as a whole, so the stored members are spread in first; with the reminders
  // alone, a stored theme would be lost. Without a release day there is no content to send, and
  // the stored one stays.
  return {
    ...Object.fromEntries(changed),
    ...(haveTargetsChanged(link.targets, targets) && { targets }),
    ...(content &&
      haveRemindersChanged(link.content, values.reminders) && {
        content: { ...link.content, reminders: values.reminders },
      }),
  };
}
