/*
 * Lists the caller's bonus tasks and pays out a claimed one. Both calls first reopen the tasks
 * whose wait has ended; listing does so only in its answer, while a claim writes the refreshed
 * list back to the account. A claim also raises the bonus balance and puts a matching transaction
 * at the head of the history.
 */
import { randomUUID } from 'node:crypto';

import { success } from '@/server/core/answers';
import { type EndpointsOf, get, post } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import { daysFromNow } from '@/server/seeds/dates';
import type * as BonusTasks from '@/shared/api/generated/endpoints/bonus-tasks/bonus-tasks';

/** A task whose wait is over can be claimed again. */
const withCurrentTurn = (task: BonusTasks.BonusTask): BonusTasks.BonusTask =>
  task.availableAt && new Date(task.availableAt) <= new Date()
    ? { ...task, claimable: true, availableAt: null }
    : task;

export const bonusTasks: EndpointsOf<typeof BonusTasks> = {
  bonusTasksGetTasks: get('/bonus-tasks', ({ account }) =>
    success(account.bonusTasks.map(withCurrentTurn)),
  ),

  bonusTasksClaim: post('/bonus-tasks/{taskId}/claim', ({ account, path }) => {
    const tasks = account.bonusTasks.map(withCurrentTurn);
    const claimed = tasks.find(({ id }) => id === path.taskId);
    if (!claimed) throw new Refusal(404, 'Задание не найдено');
    if (!claimed.claimable) throw new Refusal(409, 'Награда уже получена');
    // Tasks are compared by identity, so claimed must come from this refreshed array: a reopened
    // task is a new object that account.bonusTasks does not hold.
    account.bonusTasks = tasks.map((task) =>
      task === claimed ? { ...task, claimable: false, availableAt: daysFromNow(1) } : task,
    );
    // Number() keeps this a sum even if the balance is held as text: '100' and 50 give 150, not
    // '10050'.
    account.balance.bonus = Number(account.balance.bonus) + claimed.reward;
    account.transactions.unshift({
      id: randomUUID(),
      type: 'bonus',
      status: 'completed',
      amount: claimed.reward,
      currency: 'BONUS',
      description: claimed.title,
      date: new Date().toISOString(),
    });
    return success({ tasks: account.bonusTasks });
  }),
};
