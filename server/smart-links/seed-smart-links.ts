import type { SmartLink } from '@/modules/smart-links/lib/smart-links-api';
import type { Release } from '@/shared/api/generated/endpoints/release/release-records';

/** One page that was made for its release, and one that only shares the UPC with its own. */
export const seedSmartLinks = (releases: Release[]): SmartLink[] =>
  ['paper-boats', 'night-train'].map((name, index) => {
    const release = releases.find(({ id }) => id === `release-${name}`);
    return {
      id: `link-${name}`,
      domain: 'dorudi.example',
      slug: name,
      upc: release?.upc ?? null,
      sourceReleaseId: index === 0 ? `release-${name}` : null,
    };
  });
