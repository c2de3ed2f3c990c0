/*
 * Lists the bonus tasks and claims the reward of one. Both answers name id, title and reward as
 * the fields that matter in a task.
 */
import { list, record } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery } from '@/shared/api/rest-operation';

export type BonusTask = {
  id: string;
  title: string;
  description: string;
  /** In bonus points. */
  reward: number;
  claimable: boolean;
  /** Set while a claimed task waits for its next turn. */
  availableAt: string | null;
};

export const {
  getUrl: getBonusTasksGetTasksUrl,
  request: bonusTasksGetTasks,
  getQueryKey: getBonusTasksGetTasksQueryKey,
  getQueryOptions: getBonusTasksGetTasksQueryOptions,
  useOperation: useBonusTasksGetTasks,
} = defineQuery('/bonus-tasks', { answer: list<BonusTask>('id', 'title', 'reward') });

/**
 * The tasks come back under a `tasks` key, while the query is typed as a list of them, so unwrap
 * them before putting them in its place.
 */
export const {
  getUrl: getBonusTasksClaimUrl,
  request: bonusTasksClaim,
  getMutationKey: getBonusTasksClaimMutationKey,
  getMutationOptions: getBonusTasksClaimMutationOptions,
  useOperation: useBonusTasksClaim,
} = defineMutation('bonusTasksClaim', 'POST', '/bonus-tasks/{taskId}/claim', {
  answer: record<{ tasks: BonusTask[] }>('tasks[].id', 'tasks[].title', 'tasks[].reward'),
});
