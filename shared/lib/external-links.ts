import type { Href } from 'expo-router';
import * as WebBrowser from 'expo-web-browser';
import { Linking } from 'react-native';

import { getAppRoute } from '@/shared/lib/app-routes';
import { openOnce } from '@/shared/lib/open-once';
import { showToast } from '@/shared/lib/show-toast';
import { SITE_LINKS } from '@/shared/lib/site-links';
import { getCurrentPalette } from '@/shared/theme/appearance';

const WEB_ADDRESS = /^https?:\/\//i;
const SCHEME = /^([a-z][a-z\d+.-]*):/i;
/** Schemes that run code or reach into the device when a link of somebody's post names them. */
const FORBIDDEN_SCHEMES = new Set(['javascript', 'data', 'file', 'content', 'intent']);

export const toAbsoluteLink = (link: string): string =>
  link.startsWith('/') && !link.startsWith('//') ? `${SITE_LINKS.cabinet}${link}` : link;

export function openWebPage(url: string): Promise<WebBrowser.WebBrowserResult> {
  const palette = getCurrentPalette();
  return openOnce(url, () =>
    WebBrowser.openBrowserAsync(url, {
      toolbarColor: palette.canvas,
      controlsColor: palette.accent,
      showTitle: true,
    }),
  );
}

export async function openInExternalApp(url: string): Promise<void> {
  // Openers skip blanks and control signs, so they can't be allowed to hide a scheme here.
  const scheme = SCHEME.exec(url.replace(/[\s\u0000-\u001f]/g, ''))?.[1]?.toLowerCase();
  if (!scheme || FORBIDDEN_SCHEMES.has(scheme)) throw new Error('No app may open this link');
  await openOnce(url, () => Linking.openURL(url));
}

/** Opens a link of a server text: in the app when it has the screen, else in the browser or another app. */
export async function openContentLink(url: string, navigate: (route: Href) => void): Promise<void> {
  const route = getAppRoute(url);
  if (route) {
    navigate(route);
    return;
  }
  const link = toAbsoluteLink(url);
  try {
    await (WEB_ADDRESS.test(link) ? openWebPage(link) : openInExternalApp(link));
  } catch {
    showToast('Не получилось открыть ссылку');
  }
}
