/*
 * Builds the title and the line of artist, type and year that stand for a release in a support
 * chat.
 */
import { formatVersion, getReleaseTitle, joinMeta } from '@/modules/releases/lib/release-format';
import { getReleaseTypeLabel } from '@/modules/releases/lib/release-type-label';
import type { SupportReleaseSummary } from '@/shared/api/generated/endpoints/support/support';

/** The two lines of a release that was sent to support. */
export function describeAttachedRelease(release: SupportReleaseSummary) {
  const version = formatVersion(release.version);
  // The year is just the first four digits of the text: "2024-05-17" gives 2024, "скоро" gives
  // nothing.
  return {
    title: getReleaseTitle(release) + (version ? ` (${version})` : ''),
    meta: joinMeta([
      release.mainArtist?.trim() || 'Неизвестный исполнитель',
      getReleaseTypeLabel(release.type),
      /^\d{4}/.exec(release.releaseDate ?? '')?.[0],
    ]),
  };
}
