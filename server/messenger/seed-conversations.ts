import { daysAgo, hoursAgo } from '@/server/core/dates';
import type { Conversation } from '@/server/messenger/conversations';
import type { SeededId } from '@/server/people/seed-people';
import type { DirectMessage } from '@/shared/api/generated/endpoints/direct/direct';

type Row = [sender: SeededId, hours: number, message: string, isRead?: boolean];

const seedMessages = (name: string, rows: Row[]): DirectMessage[] =>
  rows.map(([senderId, hours, message, isRead = true], index) => ({
    id: `message-${name}-${index + 1}`,
    senderId,
    message,
    messageType: 'text',
    isRead,
    createdAt: hoursAgo(hours),
  }));

export const seedConversations = (): Conversation[] => [
  {
    id: 'conversation-tim',
    memberIds: ['artist', 'tim'],
    createdAt: daysAgo(60),
    messages: seedMessages('tim', [
      ['artist', 26, 'Как там бас для второго куплета?'],
      ['tim', 3, 'Записал три дубля, слушаю', false],
      ['tim', 1, 'Скинул новую партию бас-гитары', false],
    ]),
  },
  {
    id: 'conversation-sonya',
    memberIds: ['sonya', 'artist'],
    createdAt: daysAgo(200),
    messages: seedMessages('sonya', [
      ['sonya', 98, 'Давай соберёмся и допишем припев'],
      ['artist', 96, 'Договорились, пишем в субботу'],
    ]),
  },
];
