/*
 * Gives two support chats in their short form, each with its last message and unread count but
 * without the talk itself.
 */
import { daysAgo, hoursAgo } from '@/server/core/dates';
import type { SupportChat } from '@/shared/api/generated/endpoints/support/support';

/**
 * Ids and figures agree with the tickets of the same id in seedTickets: there the last payout
 * message is 528 hours old, here 22 days.
 */
export const seedSupportChats = (): SupportChat[] => [
  {
    id: 'ticket-cover',
    title: 'Обложка не проходит проверку',
    createdAt: daysAgo(2),
    status: 'active',
    isDeleted: false,
    userArchived: false,
    unreadUserCount: 1,
    lastMessage: 'Уберите с обложки адрес сайта, и мы отправим релиз дальше',
    lastMessageAt: hoursAgo(20),
  },
  {
    id: 'ticket-payout',
    title: 'Когда придёт выплата',
    createdAt: daysAgo(30),
    status: 'closed',
    isDeleted: false,
    userArchived: false,
    unreadUserCount: 0,
    lastMessage: 'Спасибо, деньги пришли!',
    lastMessageAt: daysAgo(22),
  },
];
