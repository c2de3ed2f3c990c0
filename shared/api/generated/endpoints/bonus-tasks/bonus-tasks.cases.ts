/*
 * Expected request lines of the two bonus task operations, with `{taskId}` left unfilled.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

export const cases: OperationCase[] = [
  { name: 'bonusTasksGetTasks', sends: 'GET /bonus-tasks' },
  { name: 'bonusTasksClaim', sends: 'POST /bonus-tasks/{taskId}/claim' },
];
