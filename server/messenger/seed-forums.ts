/*
 * Builds the three forums of a fresh state and the times up to which the artist has read them.
 * seedTalk generates a plain talk from stock phrases, and seedMixing then rewrites single messages
 * to bring in answers, a picture, a deletion and reactions. Ids are numbered from 1, and the
 * quotes and the list of own messages rely on that numbering.
 */
import { daysAgo, hoursAgo } from '@/server/core/dates';
import type { KeptForum, KeptForumMessage } from '@/server/messenger/forums';
import { getPhrase, seedReactions, spreadTimes } from '@/server/messenger/seed-messages';
import type { SeededId } from '@/server/people/seed-people';

const WRITERS: SeededId[] = ['sonya', 'mint', 'quartz', 'asya', 'mark', 'signal'];

type SeedTalk = {
  /** Begins the ids of the messages. */
  name: string;
  count: number;
  /**
   * In minutes, counted back from now to the last message.
   */
  endsAgo: number;
  /** The numbers of the artist's own messages. */
  own?: number[];
};

/**
 * Each writer sends two messages in a row, and after twelve the round starts again: index 13 gives
 * 6, the remainder by six is 0, so it is sonya. Numbers in own go to the artist instead.
 */
const seedTalk = ({ name, count, endsAgo, own = [] }: SeedTalk): KeptForumMessage[] =>
  spreadTimes(count, endsAgo).map((createdAt, index) => ({
    id: `${name}-${index + 1}`,
    senderId: own.includes(index + 1) ? 'artist' : WRITERS[Math.floor(index / 2) % WRITERS.length]!,
    message: getPhrase(index),
    messageType: 'text',
    createdAt,
    reactions: [],
  }));

/** 120 messages that can be seen, and one that was deleted after somebody had answered it. */
function seedMixing(): KeptForumMessage[] {
  const messages = seedTalk({
    name: 'forum-message',
    count: 121,
    endsAgo: 45,
    own: [1, 60, 112, 118],
  });
  // Changes the message in place and returns it, which is how the reactions below reach the list.
  const change = (number: number, given: Partial<KeptForumMessage>) =>
    Object.assign(messages[number - 1]!, given);
  change(1, { message: 'Чем сводите вокал, если студии нет?' });
  change(2, { message: 'Наушники и терпение', replyToId: 'forum-message-1' });
  change(90, { message: 'Зима, батареи сушат воздух, и гитара не строит. Что делаете?' });
  // Only marked, not removed: message 116 quotes it, and taking it out would shift the numbers
  // from the ids.
  change(115, { message: 'Продам микрофон', isDeleted: true });
  change(116, { message: 'Объявления — в соседний форум', replyToId: 'forum-message-115' });
  change(117, { messageType: 'image', message: '📷 Изображение', fileKey: 'chats/studio.jpg' });
  const own = change(118, { message: 'Вот это настоящая студия!' });
  own.reactions = seedReactions(own.id, own.createdAt, [
    ['mint', '🔥'],
    ['sonya', '🔥'],
    ['asya', '❤️'],
  ]);
  return messages;
}

/**
 * Forum-together is last read 1000 days ago, so all its 150 messages are unread for the artist;
 * the other two, read just now, show none.
 */
export const seedForums = (): KeptForum[] => [
  {
    id: 'forum-mixing',
    name: 'Сведение и мастеринг',
    icon: 'Headphones',
    description: 'Как добиться звука, который не стыдно включить в машине',
    messages: seedMixing(),
  },
  {
    id: 'forum-together',
    name: 'Ищу соавтора',
    icon: 'Users',
    description: 'Вокалисты, битмейкеры, авторы текстов',
    messages: seedTalk({ name: 'together-message', count: 150, endsAgo: 20 }),
  },
  {
    id: 'forum-stage',
    name: 'Концерты',
    icon: 'mic-2',
    description: null,
    messages: seedTalk({ name: 'stage-message', count: 3, endsAgo: 60 * 24 * 9 }),
  },
];

/** The artist has never looked into the second one. */
export const seedForumReadTimes = () =>
  new Map([
    ['forum-mixing', hoursAgo(0)],
    ['forum-together', daysAgo(1000)],
    ['forum-stage', hoursAgo(0)],
  ]);
