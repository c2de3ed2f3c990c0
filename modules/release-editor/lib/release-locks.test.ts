/*
 * Runs getReleaseLocks over a table of statuses and standings, checking the edit block, the video
 * lock and the locked track lists together. The last row shows that the edit block of a live
 * release ignores its status, while the video lock follows status alone.
 */
import { getReleaseLocks } from '@/modules/release-editor/lib/release-locks';
import { makeRelease } from '@/server/releases/make-release';
import type { ReleaseStatus } from '@/shared/api/generated/endpoints/release/release-records';

/**
 * Each word occurs in just one of the three block reasons, so the match tells which reason came
 * back without repeating its full text.
 */
const EDIT_WORDS = /отзыв|отгружаются|проверку/;

it.each<[ReleaseStatus, string | null, string | null, boolean]>([
  ['draft', null, null, false],
  ['pending_review', null, null, false],
  ['rejected', null, null, false],
  ['under_review', null, 'проверку', true],
  ['approved', null, 'проверку', true],
  ['published', 'live', null, true],
  ['published', 'data waiting', null, true],
  ['published', 'data processing', 'отгружаются', true],
  ['published', 'takedown waiting', 'отзыв', true],
  ['published', 'takedown processing', 'отзыв', true],
  ['draft', 'takedown waiting', 'отзыв', false],
])('%s, %s: blocked by %s, videos locked: %s', (status, standing, block, areVideosLocked) => {
  // 'data processing' gives a change request of that type and stage; 'live' has no stage, so the
  // release is live without one.
  const [type = '', stage = ''] = standing?.split(' ') ?? [];
  const locks = getReleaseLocks(
    makeRelease({
      key: 'shore',
      name: 'Берег',
      age: 60,
      status,
      isLive: standing !== null,
      changeRequest: stage ? { type, status: stage, reason: null } : null,
      tracks: [
        { name: 'A', id: 'a', isrc: 'RUA1B2500001' },
        { name: 'B', id: 'b', isrc: ' ' },
      ],
    }),
  );
  expect(locks.editBlockedReason?.match(EDIT_WORDS)?.[0] ?? null).toBe(block);
  expect(locks.videosLockedReason !== null).toBe(areVideosLocked);
  // Track b's ISRC is a single space, which trims to nothing: the track is locked, its code is
  // not.
  expect([locks.lockedTrackIds, locks.lockedIsrcTrackIds]).toEqual(
    standing ? [['a', 'b'], ['a']] : [[], []],
  );
});
