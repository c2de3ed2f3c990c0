/*
 * Lists the method and path that each of the two release requests should send.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  { name: 'releasesWithdrawRelease', sends: 'PATCH /releases/{id}/withdraw' },
  { name: 'releasesCreateRelease', sends: 'POST /release-creation/create', data: { any: 1 } },
];
