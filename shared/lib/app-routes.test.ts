/*
 * Checks which links lead to a screen of the app and which yield null, one row for each case.
 */
import { getAppRoute } from '@/shared/lib/app-routes';
import { SITE_LINKS } from '@/shared/lib/site-links';

const { cabinet } = SITE_LINKS;

// '%E0%A4%A' breaks off inside an escape, so it can't be decoded. The host with an 'x' for its dot
// shows that the dot is matched literally.
it.each([
  ['/me/releases/', '/releases'],
  ['/me/releases/abc', { pathname: '/releases/[id]', params: { id: 'abc' } }],
  [`${cabinet.toUpperCase()}/me/balance?tab=history#top`, '/payments'],
  ['/ecosystem/42', { pathname: '/posts/[postId]', params: { postId: '42' } }],
  ['/profile/some%20name', { pathname: '/profiles/[slug]', params: { slug: 'some name' } }],
  ['/profile/%E0%A4%A', null],
  ['/ME', null],
  ['/', null],
  [cabinet, null],
  ['//host/me', null],
  [`${cabinet}.evil.example/me`, null],
  [`${cabinet}:8080/me`, null],
  [`${cabinet.replace('.', 'x')}/me`, null],
  ['mailto:a@b.example', null],
])('%s leads to %j', (url, route) => {
  expect(getAppRoute(url)).toEqual(route);
});
