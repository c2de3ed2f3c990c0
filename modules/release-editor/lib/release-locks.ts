import type { Release } from '@/shared/api/generated/endpoints/release/release-records';

/** What a saved release still lets its editor change. */
export type ReleaseLocks = {
  /** Out on the platforms: its type, codes, days, platforms and the list of its tracks stay. */
  isLive: boolean;
  /** Why nothing can be saved. */
  editBlockedReason: string | null;
  /** Why the release's video and the clips can't be changed. */
  videosLockedReason: string | null;
  /** Tracks that can't be deleted. */
  lockedTrackIds: string[];
  lockedIsrcTrackIds: string[];
};

export const OPEN_RELEASE_LOCKS: ReleaseLocks = {
  isLive: false,
  editBlockedReason: null,
  videosLockedReason: null,
  lockedTrackIds: [],
  lockedIsrcTrackIds: [],
};

export const REVIEW_STARTED_REASON =
  'Релиз уже взят в проверку или одобрен — редактирование закрыто';
export const VIDEOS_LOCKED_REASON = 'Менять видео можно, пока модератор не взял релиз в работу';
const TAKEDOWN_REASON =
  'По релизу запрошен отзыв с площадок — пока запрос не рассмотрен, изменения недоступны';
const SHIPPING_REASON =
  'Изменения релиза сейчас отгружаются на площадки — сохранить новые можно будет после окончания';

type Standing = Pick<Release, 'status' | 'isLive' | 'changeRequest'>;

function getEditBlockedReason({ status, isLive, changeRequest }: Standing): string | null {
  if (!isLive) return isOpenStatus(status) ? null : REVIEW_STARTED_REASON;
  if (changeRequest?.type === 'takedown') return TAKEDOWN_REASON;
  return changeRequest?.status === 'processing' ? SHIPPING_REASON : null;
}

const isOpenStatus = (status: Release['status']): boolean =>
  status === 'draft' || status === 'pending_review' || status === 'rejected';

export function getReleaseLocks(release: Release): ReleaseLocks {
  const { isLive, status } = release;
  const savedTracks = isLive ? release.tracks : [];
  return {
    isLive,
    editBlockedReason: getEditBlockedReason(release),
    videosLockedReason: isOpenStatus(status) ? null : VIDEOS_LOCKED_REASON,
    lockedTrackIds: savedTracks.map(({ id }) => id),
    lockedIsrcTrackIds: savedTracks.filter(({ isrc }) => isrc?.trim()).map(({ id }) => id),
  };
}
