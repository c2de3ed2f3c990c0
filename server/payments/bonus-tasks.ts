/*
 * Lists bonus tasks and pays out their rewards. A task's wait is checked on reading, by
 * withCurrentTurn, so no timer has to reopen it. A claim writes to the wallet's tasks, bonus
 * balance and transactions, and to the person's activity points.
 */
import { randomUUID } from 'node:crypto';

import { success } from '@/server/core/answers';
import { daysFromNow } from '@/server/core/dates';
import { type EndpointsOf, get, post } from '@/server/core/endpoint';
import { Refusal } from '@/server/core/refusal';
import { getWallet } from '@/server/payments/wallet';
import { getActivity } from '@/server/people/activity';
import type * as BonusTasks from '@/shared/api/generated/endpoints/bonus-tasks/bonus-tasks';

/** A task whose wait is over can be claimed again. */
const withCurrentTurn = (task: BonusTasks.BonusTask): BonusTasks.BonusTask =>
  task.availableAt && new Date(task.availableAt) <= new Date()
    ? { ...task, claimable: true, availableAt: null }
    : task;

export const bonusTasks: EndpointsOf<typeof BonusTasks> = {
  bonusTasksGetTasks: get('/bonus-tasks', ({ me }) =>
    success(getWallet(me).bonusTasks.map(withCurrentTurn)),
  ),

  bonusTasksClaim: post('/bonus-tasks/{taskId}/claim', ({ me, path }) => {
    const wallet = getWallet(me);
    const tasks = wallet.bonusTasks.map(withCurrentTurn);
    // Taken from the refreshed list, so that the identity test below finds it. Both refusals come
    // before the first write.
    const claimed = tasks.find(({ id }) => id === path.taskId);
    if (!claimed) throw new Refusal(404, 'Задание не найдено');
    if (!claimed.claimable) throw new Refusal(409, 'Награда уже получена');
    // Saves the refreshed turns of the other tasks too. The claimed one opens again in a day.
    wallet.bonusTasks = tasks.map((task) =>
      task === claimed ? { ...task, claimable: false, availableAt: daysFromNow(1) } : task,
    );
    // Number keeps this an addition: were the balance the string "100", a reward of 10 would
    // otherwise give "10010".
    wallet.balance.bonus = Number(wallet.balance.bonus) + claimed.reward;
    getActivity(me).points += claimed.reward;
    wallet.transactions.unshift({
      id: randomUUID(),
      type: 'bonus',
      status: 'completed',
      amount: claimed.reward,
      currency: 'BONUS',
      description: claimed.title,
      date: new Date().toISOString(),
    });
    return success({ tasks: wallet.bonusTasks });
  }),
};
