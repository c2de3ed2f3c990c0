/*
 * Builds the conversations a fresh state begins with, nearly all of them seen from the artist's
 * side. Short rows and long generated talks both go through seedMessage, and seedConversation
 * wraps them with defaults. Times are counted back from the moment of the call, so the talks look
 * recent whenever they are made. Messages must be given oldest first, as nothing here sorts them.
 */
import { daysAgo, hoursAgo } from '@/server/core/dates';
import type { Conversation, KeptDirectMessage } from '@/server/messenger/conversations';
import { getPhrase, seedReactions, spreadTimes } from '@/server/messenger/seed-messages';
import type { SeededId } from '@/server/people/seed-people';

/**
 * The hours count back from now, and a row without isRead is a message already read.
 */
type Row = [sender: SeededId, hours: number, message: string, isRead?: boolean];

const seedMessage = (
  given: Pick<KeptDirectMessage, 'id' | 'senderId' | 'message' | 'createdAt'> &
    Partial<KeptDirectMessage>,
): KeptDirectMessage => ({ messageType: 'text', isRead: true, reactions: [], ...given });

/**
 * Ids count from 1 within the name, so the second row of 'tim' becomes message-tim-2. Two talks
 * with the same name would share ids.
 */
const seedMessages = (name: string, rows: Row[]): KeptDirectMessage[] =>
  rows.map(([senderId, hours, message, isRead = true], index) =>
    seedMessage({
      id: `message-${name}-${index + 1}`,
      senderId,
      message,
      isRead,
      createdAt: hoursAgo(hours),
    }),
  );

/**
 * The sets and the map are made anew in each call, so no two conversations share them. Whatever is
 * given replaces the default.
 */
const seedConversation = (
  name: string,
  memberIds: [SeededId, SeededId],
  given: Partial<Omit<Conversation, 'memberIds'>>,
): Conversation => ({
  id: `conversation-${name}`,
  memberIds,
  createdAt: daysAgo(400),
  messages: [],
  archivedBy: new Set(),
  mutedBy: new Set(),
  deletedCounts: new Map(),
  ...given,
});

/**
 * Every third message, beginning with the first, is from one and the rest are from other: of 120
 * messages 40 and 80. The last is endsAgo minutes old.
 */
function seedLongTalk(
  name: string,
  [one, other]: [SeededId, SeededId],
  count: number,
  endsAgo: number,
): KeptDirectMessage[] {
  const times = spreadTimes(count, endsAgo);
  return times.map((createdAt, index) =>
    seedMessage({
      id: `message-${name}-${index + 1}`,
      senderId: index % 3 === 0 ? one : other,
      message: getPhrase(index),
      createdAt,
    }),
  );
}

/** 120 messages; the last but one answers the fifth, a picture and a file came on the way. */
function seedAlbumTalk(): KeptDirectMessage[] {
  const messages = seedLongTalk('asya', ['asya', 'artist'], 120, 300);
  // Numbers count from 1 like the ids and must lie within the talk. Object.assign returns the
  // message itself, so what is done to the result also shows in the list.
  const change = (number: number, given: Partial<KeptDirectMessage>) =>
    Object.assign(messages[number - 1]!, given);
  change(5, { message: 'Альбом назовём «Крыши», решено' });
  change(114, { messageType: 'image', message: '📷 Изображение', fileKey: 'chats/rooftops.jpg' });
  change(116, {
    messageType: 'file',
    message: '📎 Файл: Правки к сведению.txt',
    fileKey: 'chats/mix-notes.txt',
  });
  // The quoted id must match the one seedLongTalk built for the fifth message, or the answer is
  // shown without a quote.
  const answer = change(119, { message: 'Мы же это уже решили', replyToId: 'message-asya-5' });
  answer.reactions = seedReactions(answer.id, answer.createdAt, [
    ['asya', '😂'],
    ['artist', '👍'],
  ]);
  return messages;
}

/** Nobody but the artist knows all these people. */
const SHORT_TALKS: [peer: SeededId, days: number, message: string | null][] = [
  ['mint', 2, 'Будете на фестивале в мае?'],
  ['quartz', 3, 'Спасибо за репост!'],
  ['signal', 4, 'Синт продан, но есть ещё один'],
  ['mark', 5, 'Пришлю контакт менеджера'],
  ['zhenya', 6, 'Созвонимся на неделе'],
  ['tundra', 8, 'Трек огонь'],
  ['olya', 9, 'Скину ноты'],
  ['platform', 12, 'Ждём вас на сцене в 20:00'],
  ['ignat', 15, 'Гитару вернул 🙌'],
  ['liza', 19, 'Обложка готова, посмотрите в почте'],
  ['amber', 24, 'Хорошо'],
  ['rodion', 33, 'Поздравляю с релизом!'],
  ['veranda', 41, 'Как назвали альбом?'],
  ['nina', 57, 'До встречи'],
  ['echo', 70, 'Да, можно семплировать, только укажите нас'],
  ['gleb', 90, 'Привет! Ищем вокал на припев'],
  ['saturday', 140, 'Договорились'],
  ['faya', 260, 'С наступающим!'],
  ['polus', 380, 'Добрый день! Мы слушали ваше демо'],
  ['north', 12, null],
];

/**
 * Both lists hold peers, but it is the artist who has muted or archived them; the peers' own view
 * is untouched.
 */
const MUTED: SeededId[] = ['mint', 'tundra'];
const ARCHIVED: SeededId[] = ['saturday', 'faya'];

/**
 * The conversation begins a day before its only message: for mint it is 3 days old and the message
 * 48 hours. With null, as for north, it has no messages and is sorted by its creation 13 days ago.
 */
const seedShortTalk = ([peer, days, message]: (typeof SHORT_TALKS)[number]): Conversation =>
  seedConversation(peer, ['artist', peer], {
    createdAt: daysAgo(days + 1),
    messages: message ? seedMessages(peer, [[peer, days * 24, message]]) : [],
    mutedBy: new Set(MUTED.includes(peer) ? ['artist'] : []),
    archivedBy: new Set(ARCHIVED.includes(peer) ? ['artist'] : []),
  });

/**
 * The artist starts with 24 conversations, 2 of them archived, and 2 unread messages, both from
 * tim. The last conversation, with 1000 messages, is between two others, so the artist can't open
 * it.
 */
export const seedConversations = (): Conversation[] => [
  seedConversation('tim', ['artist', 'tim'], {
    createdAt: daysAgo(60),
    messages: seedMessages('tim', [
      ['artist', 26, 'Как там бас для второго куплета?'],
      ['tim', 3, 'Записал три дубля, слушаю', false],
      ['tim', 1, 'Скинул новую партию бас-гитары', false],
    ]),
  }),
  seedConversation('asya', ['asya', 'artist'], { messages: seedAlbumTalk() }),
  seedConversation('sonya', ['sonya', 'artist'], {
    createdAt: daysAgo(200),
    messages: seedMessages('sonya', [
      ['sonya', 98, 'Давай соберёмся и допишем припев'],
      ['artist', 96, 'Договорились, пишем в субботу'],
    ]),
  }),
  seedConversation('unnamed', ['artist', 'unnamed'], {
    createdAt: daysAgo(7),
    messages: seedMessages('unnamed', [['artist', 160, 'Здравствуйте! Вы писали про сведение?']]),
  }),
  ...SHORT_TALKS.map(seedShortTalk),
  seedConversation('thousand', ['polus', 'mint'], {
    messages: seedLongTalk('thousand', ['polus', 'mint'], 1000, 30),
  }),
];
