/** Screens that exist in the stack of every tab. */
export const TAB_STACK_ROUTES = [
  'knowledge',
  'knowledge/[articleId]',
  'links',
  'links/[linkId]',
  'news',
  'news/[newsId]',
  'notifications',
  'payments',
  'posts/[postId]',
  'profiles/[slug]',
  'promo',
  'promo/pitch/[releaseId]',
  'releases/[id]',
  'search',
  'settings',
  'settings/general',
  'settings/notifications',
  'settings/public-profile',
  'settings/releases',
  'settings/verification',
  'shop',
  'shop/cart',
  'showcase/playlists/[playlistId]',
  'studio',
];

/** Screens that open over the tabs. */
export const FOCUS_ROUTES = [
  'links/[linkId]/edit',
  'links/new',
  'messenger/direct/[conversationId]',
  'messenger/forum/[forumId]',
  'messenger/support/[chatId]',
  'player',
  'posts/new',
  'posts/scheduled',
  'release-editor/[id]',
  'release-editor/new',
  'stories/[storyId]',
  'user-stories/[authorId]',
  'user-stories/new',
];

/** Screens before the sign-in. */
export const AUTH_ROUTES = ['password-reset', 'sign-in', 'sign-up'];

const OWN_SCHEME = /^vuduvu:\/\//i;
const ANY_SCHEME = /^[a-z][a-z\d+.-]*:\/\//i;
const PARAMETER = /^\[.+\]$/;

/** How many segments a pattern names literally, or -1 when it doesn't match. */
export function countStaticMatches(pattern: string, segments: readonly string[]): number {
  const expected = pattern.split('/');
  if (expected.length !== segments.length) return -1;
  let matches = 0;
  for (const [index, segment] of expected.entries()) {
    if (PARAMETER.test(segment)) continue;
    if (segment !== segments[index]) return -1;
    matches += 1;
  }
  return matches;
}

export const findBestScore = (patterns: readonly string[], segments: readonly string[]) =>
  Math.max(...patterns.map((pattern) => countStaticMatches(pattern, segments)));

export function isTabStackPath(segments: readonly string[]): boolean {
  const tabScore = findBestScore(TAB_STACK_ROUTES, segments);
  return tabScore >= 0 && tabScore >= findBestScore(FOCUS_ROUTES, segments);
}

/** The address within the app that a link names, or null when it leads elsewhere. */
export function parseLink(link: string): { segments: string[]; suffix: string } | null {
  const isOwn = OWN_SCHEME.test(link);
  if (!isOwn && ANY_SCHEME.test(link)) return null;
  const localPath = isOwn ? `/${link.replace(OWN_SCHEME, '')}` : link;
  const suffixStart = localPath.search(/[?#]/);
  const path = suffixStart < 0 ? localPath : localPath.slice(0, suffixStart);
  return {
    segments: path.split('/').filter(Boolean),
    suffix: suffixStart < 0 ? '' : localPath.slice(suffixStart),
  };
}

/** Puts a link to a screen of the tab stacks into the given tab; any other link stays as it came. */
export function getIncomingPath(path: string, tab: string): string {
  const link = parseLink(path);
  if (!link || !isTabStackPath(link.segments)) return path;
  return `/(app)/(tabs)/${tab}/${link.segments.join('/')}${link.suffix}`;
}
