/*
 * Seeds the artist's support chats and direct conversations. The people are constants shared by
 * the conversations, while the times are counted back from the moment of each call, so the chats
 * look equally recent whenever they are seeded.
 */
import { daysAgo, hoursAgo } from '@/server/seeds/dates';
import type {
  ChatPerson,
  DirectConversation,
} from '@/shared/api/generated/endpoints/direct/direct';
import type { SupportChat } from '@/shared/api/generated/endpoints/support/support';

/**
 * Must agree with the artist's account: the id is what tells the artist from the other
 * participant.
 */
const ARTIST: ChatPerson = {
  id: 'artist',
  pseudonym: 'Лея Норд',
  publicSlug: 'leya-nord',
  avatar: 'avatars/leya-nord.jpg',
};

const TIM: ChatPerson = {
  id: 'tim',
  pseudonym: 'Тим Гроза',
  publicSlug: 'tim-groza',
  avatar: 'avatars/tim-groza.jpg',
};

const SONYA: ChatPerson = {
  id: 'sonya',
  pseudonym: 'Соня Рассвет',
  publicSlug: 'sonya-rassvet',
  avatar: 'avatars/sonya-rassvet.jpg',
};

/**
 * One chat is active with an unread answer, the other closed and read. In each, the last message
 * is later than the creation: 20 hours ago against 2 days, 22 days ago against 30.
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

/**
 * The artist is the first participant in one conversation and the second in the other, so a reader
 * has to find the other person by id and not by place. Unread messages occur only where the other
 * person wrote last.
 */
export const seedConversations = (): DirectConversation[] => [
  {
    id: 'conversation-tim',
    participant1Id: ARTIST.id,
    participant1: ARTIST,
    participant2: TIM,
    lastMessage: 'Скинул новую партию бас-гитары',
    lastMessageAt: hoursAgo(1),
    lastMessageSenderId: TIM.id,
    unreadCount: 2,
    notificationsEnabled: true,
    archived: false,
    createdAt: daysAgo(60),
  },
  {
    id: 'conversation-sonya',
    participant1Id: SONYA.id,
    participant1: SONYA,
    participant2: ARTIST,
    lastMessage: 'Договорились, пишем в субботу',
    lastMessageAt: daysAgo(4),
    lastMessageSenderId: ARTIST.id,
    unreadCount: 0,
    notificationsEnabled: true,
    archived: false,
    createdAt: daysAgo(200),
  },
];
