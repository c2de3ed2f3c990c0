/*
 * Supplies the bonus tasks a wallet can start with, covering the different states a task can be
 * in.
 */
import { daysFromNow } from '@/server/core/dates';
import type { BonusTask } from '@/shared/api/generated/endpoints/bonus-tasks/bonus-tasks';

/**
 * Two tasks can be claimed at once and one opens in half a day. The profile task has no date to
 * wait for, so withCurrentTurn never opens it.
 */
export const seedBonusTasks = (): BonusTask[] => [
  {
    id: 'daily-visit',
    title: 'Загляните в кабинет',
    description: 'Бонусы за каждый день, когда вы с нами',
    reward: 10,
    claimable: true,
    availableAt: null,
  },
  {
    id: 'share-release',
    title: 'Поделитесь релизом',
    description: 'Отправьте смарт-ссылку друзьям или подписчикам',
    reward: 50,
    claimable: true,
    availableAt: null,
  },
  {
    id: 'comment',
    title: 'Оставьте комментарий',
    description: 'Поддержите артиста в сообществе',
    reward: 15,
    claimable: false,
    availableAt: daysFromNow(0.5),
  },
  {
    id: 'fill-profile',
    title: 'Заполните публичный профиль',
    description: 'Аватар, описание и хотя бы одна ссылка',
    reward: 30,
    claimable: false,
    availableAt: null,
  },
];
