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

const findBestScore = (patterns: readonly string[], segments: readonly string[]) =>
  Math.max(...patterns.map((pattern) => countStaticMatches(pattern, segments)));

export function isTabStackPath(segments: readonly string[]): boolean {
  const tabScore = findBestScore(TAB_STACK_ROUTES, segments);
  return tabScore >= 0 && tabScore >= findBestScore(FOCUS_ROUTES, segments);
}

/** Puts a link to a screen of the tab stacks into the given tab; any other link stays as it came. */
export function getIncomingPath(path: string, tab: string): string {
  const isOwn = OWN_SCHEME.test(path);
  if (!isOwn && ANY_SCHEME.test(path)) return path;
  const localPath = isOwn ? `/${path.replace(OWN_SCHEME, '')}` : path;
  const suffixStart = localPath.search(/[?#]/);
  const suffix = suffixStart < 0 ? '' : localPath.slice(suffixStart);
  const segments = (suffixStart < 0 ? localPath : localPath.slice(0, suffixStart))
    .split('/')
    .filter(Boolean);
  return isTabStackPath(segments) ? `/(app)/(tabs)/${tab}/${segments.join('/')}${suffix}` : path;
}
