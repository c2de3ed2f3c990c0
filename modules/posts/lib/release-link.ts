import type { LinkPreview } from '@/shared/api/generated/endpoints/link-preview/link-preview';
import { ENV } from '@/shared/config/env';

/** What the preview of a release's short page tells of the release. */
export type ReleaseLinkInfo = { name: string; artist: string | null; meta: string | null };

const SHORT_PAGE = /^\/r\/[\w-]+\/?$/;
const TITLE_ENDS = [' — ', ' – ', ' | ', ' - '];
const ARTIST_SIGN = ' — ';
const INVITATION = /\s*Слушайте на Dorudiе\.?$/i;

function isShortReleasePage(address: string): boolean {
  if (!URL.canParse(address)) return false;
  const { hostname, pathname } = new URL(address);
  return `.${hostname}`.endsWith(`.${ENV.siteDomain.toLowerCase()}`) && SHORT_PAGE.test(pathname);
}

/** Pages end their titles with the name of their site. */
function withoutSiteName(title: string, siteName: string): string {
  const site = siteName.trim().toLowerCase();
  for (const sign of TITLE_ENDS) {
    const parts = title.split(sign);
    if (parts.length > 1 && parts.at(-1)!.trim().toLowerCase() === site) {
      return parts.slice(0, -1).join(sign).trim();
    }
  }
  return title.trim();
}

/** Reads the preview of a release's short page on the service's own site; any other is null. */
export function readReleaseLink(preview: LinkPreview): ReleaseLinkInfo | null {
  if (!isShortReleasePage(preview.url)) return null;
  const parts = withoutSiteName(preview.title ?? '', preview.siteName).split(ARTIST_SIGN);
  const artist = parts.length > 1 ? parts.pop()! : null;
  return {
    name: parts.join(ARTIST_SIGN),
    artist,
    meta: preview.description?.replace(INVITATION, '').trim() || null,
  };
}
