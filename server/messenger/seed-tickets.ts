/*
 * Builds the support tickets a fresh state begins with, one for each case a list must handle:
 * open, untitled, closed, archived, deleted and empty. Compact rows become messages in seedTicket,
 * which also derives the read count. Rows must stand oldest first, since their order is kept and
 * the unread ones are counted from the end.
 */
import { daysAgo, hoursAgo } from '@/server/core/dates';
import type { KeptTicketMessage, Ticket } from '@/server/messenger/tickets';

/**
 * Hours may be fractions: 46.9 comes six minutes after 47. The last part overrides any field of
 * the finished message.
 */
type Row = [
  sender: 'artist' | 'support',
  hours: number,
  message: string,
  given?: Partial<KeptTicketMessage>,
];

/**
 * days, rows and unread only serve the building and do not reach the ticket; the other fields
 * replace its defaults.
 */
type GivenTicket = Partial<Omit<Ticket, 'messages'>> & {
  id: string;
  title: string | null;
  days: number;
  rows?: Row[];
  unread?: number;
};

function seedTicket({ days, rows = [], unread = 0, ...given }: GivenTicket): Ticket {
  // Support has no person behind it, so its sender becomes null. Ids are built from the ticket's
  // id, which the quote of ticket-cover-message-1 depends on.
  const messages = rows.map(([sender, hours, message, more], index) => ({
    id: `${given.id}-message-${index + 1}`,
    senderId: sender === 'support' ? null : sender,
    message,
    messageType: 'text' as const,
    createdAt: hoursAgo(hours),
    reactions: [],
    ...more,
  }));
  // readCount says how many of the oldest messages were read: ticket-cover has 9 and 1 unread,
  // which gives 8. Without rows it is 0.
  return {
    createdAt: daysAgo(days),
    status: 'active',
    isDeleted: false,
    userArchived: false,
    messages,
    readCount: messages.length - unread,
    ...given,
  };
}

/**
 * An article travels as plain message text, the prefix followed by JSON, as in
 * [KNOWLEDGE_ARTICLE]:{"title":"..."}. The id may be absent, and both forms are seeded.
 */
const article = (content: object) => `[KNOWLEDGE_ARTICLE]:${JSON.stringify(content)}`;

export const seedTickets = (): Ticket[] => [
  seedTicket({
    id: 'ticket-cover',
    title: 'Обложка не проходит проверку',
    days: 2,
    unread: 1,
    rows: [
      ['artist', 47, 'Здравствуйте! Обложку отклонили второй раз, не понимаю почему'],
      ['support', 46.9, 'К обращению подключился специалист', { messageType: 'system' }],
      ['support', 46.8, 'Добрый день! Пришлите, пожалуйста, релиз, о котором речь'],
      ['artist', 46.5, '', { releaseId: 'release-first-snow' }],
      [
        'artist',
        46.4,
        '📷 Изображение',
        { messageType: 'image', fileKey: 'chats/rejected-cover.jpg' },
      ],
      [
        'artist',
        46.3,
        '📎 Файл: Ответ площадки.txt',
        { messageType: 'file', fileKey: 'chats/platform-answer.txt' },
      ],
      ['support', 22, article({ id: 'cover', title: 'Требования к обложке' })],
      ['support', 21.9, article({ title: 'Почему площадки отклоняют обложки' })],
      [
        'support',
        20,
        'Уберите с обложки адрес сайта, и мы отправим релиз дальше',
        { replyToId: 'ticket-cover-message-1' },
      ],
    ],
  }),
  seedTicket({
    id: 'ticket-untitled',
    title: null,
    days: 5,
    rows: [
      ['artist', 118, 'Можно ли поменять дату выхода?'],
      ['support', 117, 'Да, пока релиз не отправлен на площадки'],
    ],
  }),
  seedTicket({
    id: 'ticket-payout',
    title: 'Когда придёт выплата',
    days: 30,
    status: 'closed',
    rows: [
      ['artist', 720, 'Заказала выплату неделю назад, денег пока нет'],
      ['support', 700, 'Банк вернул перевод, отправили ещё раз'],
      ['artist', 528, 'Спасибо, деньги пришли!'],
    ],
  }),
  seedTicket({
    id: 'ticket-archived',
    title: 'Смена псевдонима',
    days: 90,
    userArchived: true,
    rows: [['support', 2100, 'Готово, новый псевдоним уже на площадках']],
  }),
  seedTicket({
    id: 'ticket-deleted',
    title: 'Удалённое обращение',
    days: 120,
    isDeleted: true,
    rows: [['support', 2800, 'Обращение удалено']],
  }),
  seedTicket({ id: 'ticket-empty', title: 'Вопрос по договору', days: 1 }),
];
