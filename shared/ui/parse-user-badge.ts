/** The `badge` of a profile: "team", "verified_artist", "resident", "logo:…", "emoji:…" or "animated:…". */
export type UserBadgeCode = string;

export type ParsedUserBadge =
  | { kind: 'check'; rank: 'team' | 'verifiedArtist'; title: string }
  | { kind: 'logo'; color: string }
  | { kind: 'emoji'; emoji: string };

/**
 * A Map finds only its own entries; a plain object would answer to "constructor" as well.
 */
const NAMED_BADGES = new Map<UserBadgeCode, ParsedUserBadge>([
  ['team', { kind: 'check', rank: 'team', title: 'Команда Dorudi' }],
  ['verified_artist', { kind: 'check', rank: 'verifiedArtist', title: 'Верифицированный артист' }],
  ['resident', { kind: 'logo', color: '#f7bdd3' }],
]);

const LOGO = /^logo:([\da-f]{6})$/;
/**
 * Lower-case groups of two to six digits, at least one of them, with no dash left over.
 */
const EMOJI = /^(?:emoji|animated):([\da-f]{2,6}(?:-[\da-f]{2,6})*)$/;

/**
 * String.fromCodePoint throws a RangeError above this, and six hex digits can reach ffffff.
 */
const LAST_CODE_POINT = 0x10ffff;

export function parseUserBadge(code: UserBadgeCode | null | undefined): ParsedUserBadge | null {
  if (!code) return null;

  const color = LOGO.exec(code)?.[1];
  if (color) return { kind: 'logo', color: `#${color}` };

  const codePoints = EMOJI.exec(code)?.[1]
    ?.split('-')
    .map((group) => parseInt(group, 16));
  // One group out of range rejects the whole code. 1f468-200d-1f3a4 passes and becomes three code
  // points that are drawn as one emoji.
  if (codePoints?.every((codePoint) => codePoint <= LAST_CODE_POINT)) {
    return { kind: 'emoji', emoji: String.fromCodePoint(...codePoints) };
  }
  return NAMED_BADGES.get(code) ?? null;
}
