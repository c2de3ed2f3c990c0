/*
 * Finds the card for a web address and serves it to the client. A known address gets its prepared
 * page, another host a generic card, and an unreadable address or the broken host a refusal. The
 * endpoint adds the delay and makes the picture address absolute; findPreview does neither, so
 * whoever calls it directly gets the imageUrl as stored.
 */
import { setTimeout as wait } from 'node:timers/promises';

import { success } from '@/server/core/answers';
import { type EndpointsOf, get } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import type * as LinkPreviews from '@/shared/api/generated/endpoints/link-preview/link-preview';

const KNOWN_PAGES: Partial<Record<string, Omit<LinkPreviews.LinkPreview, 'url'>>> = {
  'https://example.com/low-end': {
    siteName: 'Звук дома',
    title: 'Как услышать бас в обычной комнате',
    description: 'Три простых опыта с подушкой, шкафом и старым одеялом',
    imageUrl: '/api/images/posts/low-end.jpg',
  },
};

/** A site that takes its time, and one that is down. */
const SLOW_HOST = 'slow.example.com';
const BROKEN_HOST = 'broken.example.com';
const SLOW_MS = 3000;

/** What the service finds at a web address; null where nothing is to be found. */
export function findPreview(address: string): LinkPreviews.LinkPreview | null {
  // URL.parse gives null instead of throwing, and the empty object then leaves host undefined.
  const { host } = URL.parse(address) ?? {};
  if (!host || host === BROKEN_HOST) return null;
  // The whole string is the key: the same page with a query added gets the generic card.
  const page = KNOWN_PAGES[address] ?? {
    siteName: host,
    title: `Страница ${host}`,
    description: null,
    imageUrl: null,
  };
  return { url: address, ...page };
}

export const linkPreviews: EndpointsOf<typeof LinkPreviews> = {
  linkPreviewGetPreview: get('/link-previews', async ({ query: { url = '' }, request }) => {
    if (URL.parse(url)?.host === SLOW_HOST) await wait(SLOW_MS);
    const preview = findPreview(url);
    if (!preview) throw new Refusal(502, 'Страница не отвечает');
    const { imageUrl } = preview;
    return success({
      ...preview,
      imageUrl: imageUrl && new URL(imageUrl, request.url).href,
    });
  }),
};
