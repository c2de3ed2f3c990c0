/*
 * Brings the answers of different searches into one shape, `SearchHit`, which the rows can draw
 * without knowing the source. Each mapper picks the texts, the picture and the target, and passes
 * them through `hit` for the defaults. Repeats are removed in two stages: singles are compared
 * with tracks while both are still raw data, and targets are compared across groups once the hits
 * are made.
 */
import { formatTransactionAmount } from '@/modules/payments/lib/payment-format';
import type { PostKind } from '@/modules/posts/lib/post';
import { toPostAuthor } from '@/modules/posts/lib/post-mappers';
import type { BalanceTransaction } from '@/shared/api/generated/endpoints/balance/balance';
import type { ForumSearchHit } from '@/shared/api/generated/endpoints/chat/chat';
import type { EcosystemPostDto } from '@/shared/api/generated/endpoints/ecosystem-posts/ecosystem-posts';
import type { KnowledgeArticle } from '@/shared/api/generated/endpoints/knowledge/knowledge';
import type { ProfilePostDto } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import type { GlobalSearchResult } from '@/shared/api/generated/endpoints/search/search';
import type { ShopProduct } from '@/shared/api/generated/endpoints/shop/shop';
import type {
  FoundArtist,
  FoundRelease,
  FoundTrack,
} from '@/shared/api/generated/endpoints/showcase/showcase';
import type { ImageRef } from '@/shared/api/image-url';
import { htmlToPlainText } from '@/shared/lib/html-text';
import { getBeginning } from '@/shared/lib/whole-characters';

/** Shorter texts are not searched for. */
export const SEARCH_MIN_LENGTH = 2;
/** What the search for music takes. */
export const MUSIC_SEARCH_MIN_LENGTH = 3;
/**
 * Inclusive: 64 characters still search for music, 65 leave it out while the other sections go on.
 */
export const MUSIC_SEARCH_MAX_LENGTH = 64;

const TITLE_LENGTH = 60;
const DESCRIPTION_LENGTH = 80;
/** Up to there a post's title is the opening of its text, which needn't be read twice. */
const OPENING_LENGTH = 4;

/** What a tap on a hit opens or plays. */
export type SearchTarget =
  | { kind: 'profile'; slug: string }
  | { kind: 'track'; trackId: string; title: string }
  | { kind: 'release'; releaseId: string; title: string }
  | { kind: 'news'; newsId: string }
  | { kind: 'post'; postId: string; postKind: PostKind }
  | { kind: 'knowledge'; articleId: string }
  | { kind: 'shop' }
  | { kind: 'payments' }
  | { kind: 'forum'; forumId: string; messageId: string };

/**
 * `id` carries a prefix for its source, so a track and a post with the same number don't collide
 * as row keys. The bare id that opens the item is in `target`.
 */
export type SearchHit = {
  id: string;
  title: string;
  description: string | null;
  imageKey: ImageRef | null;
  /** People have round pictures. */
  isRound: boolean;
  /** What is drawn where there is no picture. */
  icon: 'artist' | 'music' | 'news' | 'post' | 'knowledge' | 'product' | 'transaction' | 'forum';
  target: SearchTarget;
};

/**
 * `key` names the group in tabs and rows, and also tells which groups a closed community hides.
 */
export type SearchGroup = { key: string; label: string; hits: SearchHit[] };

/**
 * Makes `imageKey` and `isRound` optional and leaves the rest required.
 */
type GivenHit = Omit<SearchHit, 'imageKey' | 'isRound'> & Partial<SearchHit>;

/**
 * The given fields are spread last so that they win over the defaults.
 */
const hit = (given: GivenHit): SearchHit => ({ imageKey: null, isRound: false, ...given });

/** The beginning of a text in one line. */
const summarise = (html: string | null | undefined): string | null =>
  getBeginning(htmlToPlainText(html).replace(/\s+/g, ' '), DESCRIPTION_LENGTH) || null;

export const toArtistHit = ({ id, name, avatarUrl, slug }: FoundArtist): SearchHit =>
  hit({
    id: `artist-${id}`,
    title: name,
    description: null,
    imageKey: avatarUrl,
    isRound: true,
    icon: 'artist',
    target: { kind: 'profile', slug },
  });

/**
 * The version becomes part of the title, both as shown and in the target: "Иней" with "Live" gives
 * "Иней Live".
 */
export function toTrackHit({ id, version, artist, coverKey, ...track }: FoundTrack): SearchHit {
  const title = version ? `${track.title} ${version}` : track.title;
  return hit({
    id: `track-${id}`,
    title,
    description: artist,
    imageKey: coverKey,
    icon: 'music',
    target: { kind: 'track', trackId: id, title },
  });
}

/**
 * Keys are in lower case because the type is lowered before the lookup, so "ALBUM" is found as
 * well.
 */
const RELEASE_TYPES = new Map([
  ['single', 'Сингл'],
  ['ep', 'EP'],
  ['album', 'Альбом'],
]);

/**
 * Unknown types and missing parts are filtered out before joining: "Ирма · Альбом · 2026", or just
 * the artist. With nothing left the description is an empty string, not null, and readers have to
 * test it for truth.
 */
export const toReleaseHit = ({
  id,
  title,
  artist,
  type,
  year,
  coverKey,
}: FoundRelease): SearchHit =>
  hit({
    id: `release-${id}`,
    title,
    description: [artist, RELEASE_TYPES.get(type?.toLowerCase()), year].filter(Boolean).join(' · '),
    imageKey: coverKey,
    icon: 'music',
    target: { kind: 'release', releaseId: id, title },
  });

export function toEcosystemPostHit({ id, content, ...post }: EcosystemPostDto): SearchHit {
  const text = htmlToPlainText(content);
  // `||` treats an empty title like a missing one, and an empty text moves on to the fixed word.
  const title = post.title || getBeginning(text, TITLE_LENGTH) || 'Пост';
  // -1 when the title isn't in the text, which the lower bound below rules out.
  const place = text.indexOf(title);
  const isOpening = place >= 0 && place <= OPENING_LENGTH;
  // For "— Зима" followed by "Пора", the title is at 2 and is 4 long, so the text is read from 6
  // on. The dash before the title goes too.
  const rest = isOpening ? text.slice(place + title.length).trim() : text;
  return hit({
    id: `post-${id}`,
    title,
    description: getBeginning(rest, DESCRIPTION_LENGTH) || null,
    icon: 'post',
    target: { kind: 'post', postId: id, postKind: 'ecosystem' },
  });
}

/**
 * The author takes the place of the title, with a round picture, so the whole text is left for the
 * description.
 */
export function toCommunityPostHit({ id, content, author }: ProfilePostDto): SearchHit {
  const { name, avatarKey } = toPostAuthor(author);
  return hit({
    id: `community-${id}`,
    title: name,
    description: summarise(content),
    imageKey: avatarKey,
    isRound: true,
    icon: 'post',
    target: { kind: 'post', postId: id, postKind: 'profile' },
  });
}

/** Null for what searches of their own find. */
export const toNewsHit = ({
  type,
  id,
  title,
  description,
}: GlobalSearchResult): SearchHit | null =>
  type === 'news'
    ? hit({
        id: `news-${id}`,
        title,
        description: summarise(description),
        icon: 'news',
        target: { kind: 'news', newsId: String(id) },
      })
    : null;

export const toKnowledgeHit = ({ id, title, content }: KnowledgeArticle): SearchHit =>
  hit({
    id: `knowledge-${id}`,
    title,
    description: summarise(content),
    icon: 'knowledge',
    target: { kind: 'knowledge', articleId: String(id) },
  });

/**
 * Made once and shared, since building a formatter for each product is costly.
 */
const PRICE = new Intl.NumberFormat('ru-RU');

/**
 * A price of zero, or one that isn't a number, gives no description. "1490.50" becomes "1 490,5
 * ₽"; a null or empty currency falls back to the rouble sign, any other is printed as it came.
 */
export const toProductHit = ({ id, name, price, currency }: ShopProduct): SearchHit =>
  hit({
    id: `product-${id}`,
    title: name,
    description: Number(price) ? `${PRICE.format(Number(price))} ${currency || '₽'}` : null,
    icon: 'product',
    target: { kind: 'shop' },
  });

/**
 * The target has no id, so all operations lead to the same place and count as equal in
 * `removeHitsShownAbove`.
 */
export const toTransactionHit = ({ id, description, ...sum }: BalanceTransaction): SearchHit =>
  hit({
    id: `transaction-${id}`,
    title: description || 'Транзакция',
    description: formatTransactionAmount(sum),
    icon: 'transaction',
    target: { kind: 'payments' },
  });

/**
 * A null message is read as empty and gets the fixed title.
 */
export const toForumHit = ({ id, message, forumId, forumName }: ForumSearchHit): SearchHit =>
  hit({
    id: `forum-${id}`,
    title: getBeginning(message ?? '', TITLE_LENGTH) || 'Сообщение',
    description: forumName || 'Форум',
    icon: 'forum',
    target: { kind: 'forum', forumId, messageId: id },
  });

/** A single that is listed by its track needn't be listed again. */
export function dropSinglesShownAsTracks(
  releases: readonly FoundRelease[],
  tracks: readonly FoundTrack[],
): FoundRelease[] {
  const shown = new Set(tracks.map(({ releaseId }) => releaseId));
  // Albums and EPs stay even when their tracks are listed; a single goes only if one of the found
  // tracks belongs to it.
  return releases.filter(({ id, type }) => type !== 'single' || !shown.has(id));
}

/** What one group leads to isn't offered again further down. */
export function removeHitsShownAbove(groups: readonly SearchGroup[]): SearchGroup[] {
  const shown = new Set<string>();
  return groups.map((group) => {
    // Targets are new objects each time, so they are compared as JSON text. The group is filtered
    // before its own targets are recorded: all products share the target `shop`, and recording
    // while filtering would leave only the first of them.
    const hits = group.hits.filter(({ target }) => !shown.has(JSON.stringify(target)));
    for (const { target } of hits) shown.add(JSON.stringify(target));
    return { ...group, hits };
  });
}
