import { listDeliveries, listPlatformLinks } from '@/server/releases/platforms';
import type {
  Release,
  ReleaseStatus,
} from '@/shared/api/generated/endpoints/release/release-records';

const now = () => new Date().toISOString();

/** What each status turns into when moderators and platforms have done their part. */
const NEXT_STAGE: Partial<Record<ReleaseStatus, (id: string) => Partial<Release>>> = {
  pending_review: () => ({ status: 'under_review' }),
  under_review: () => ({ status: 'approved', reviewedAt: now(), approvedAt: now() }),
  approved: () => ({ status: 'ddex_generated' }),
  ddex_generated: () => ({ status: 'ftp_uploaded', platformDeliveries: listDeliveries(now()) }),
  ftp_uploaded: (id) => ({
    status: 'published',
    isLive: true,
    publishedAt: now(),
    platformLinks: listPlatformLinks(id),
  }),
};

/** Moves a release one stage on, or the change that a live one waits for. */
export function advanceRelease(release: Release): void {
  const { status, changeRequest } = release;
  if (!changeRequest) {
    const advance = NEXT_STAGE[status];
    if (!advance) throw new Error(`Nothing comes after ${status}`);
    Object.assign(release, advance(release.id));
  } else if (changeRequest.status !== 'processing') {
    release.changeRequest = { ...changeRequest, status: 'processing' };
  } else {
    release.changeRequest = null;
    if (changeRequest.type === 'takedown') {
      Object.assign(release, { status: 'taken_down', isLive: false });
    } else {
      release.status = 'updated';
    }
  }
}

/** Returns a release to its artist, or declines the change that a live one waits for. */
export function returnRelease(release: Release, reviewNotes: string): void {
  if (release.changeRequest) release.changeRequest = null;
  else Object.assign(release, { status: 'rejected', reviewedAt: now(), reviewNotes });
}
