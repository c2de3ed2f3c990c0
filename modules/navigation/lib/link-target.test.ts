/*
 * Checks the route that a link opens from the home tab, from another tab and from a screen over
 * the tabs.
 */
import { getLinkTarget } from '@/modules/navigation/lib/link-target';

const HOME = '/(app)/(tabs)/(home)/home';
const STUDIO = '/(app)/(tabs)/(analytics)/studio';
const CHAT = '/(app)/(top)/messenger/support/1';

it.each([
  [HOME, 'releases/5?from=push', '/(app)/(tabs)/(home)/releases/5?from=push'],
  [STUDIO, 'releases/5', '/(app)/(tabs)/(analytics)/releases/5'],
  [CHAT, 'releases/5', '/(app)/(top)/releases/5'],
  [CHAT, 'messenger/support/1?messageId=2', '/(app)/(top)/messenger/support/1?messageId=2'],
  // Another tab, when going back leads home and nothing lies open there
  [HOME, 'messenger', '/(app)/(tabs)/(messenger)/messenger'],
  [HOME, 'releases', '/(app)/(top)/releases'],
  [STUDIO, 'messenger', '/(app)/(top)/messenger'],
  [STUDIO, 'studio', null],
  [STUDIO, 'https://example.com/releases/5', null],
])('from %s, %s opens %s', (front, link, target) => {
  // The address is the front without its bracketed groups: STUDIO gives "/studio", so the link
  // "studio" is in front already and opens nothing.
  const here = {
    segments: front.split('/').slice(1),
    address: front.replace(/\/\([^/]+\)/g, ''),
    busyTabs: ['(releases)'],
  };
  expect(getLinkTarget(link.includes('://') ? link : `vuduvu://${link}`, here)).toBe(target);
});
