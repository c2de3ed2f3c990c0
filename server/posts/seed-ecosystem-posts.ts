/*
 * Builds the service's own feed: a few handwritten posts followed by numbered fillers up to a
 * fixed length. Both come as the same short rows, and one pass turns them into full posts. That
 * pass derives dates, likes, reposts and views from the place in the joined list, so moving a row
 * changes its numbers as well.
 */
import { daysAgo } from '@/server/core/dates';
import { seedLikes } from '@/server/posts/likes';
import { type GivenPost, type KeptPost, makePost } from '@/server/posts/make-post';
import { seedTalk } from '@/server/posts/seed-comments';

/**
 * The name ends up in the id after "ecosystem-". A seeded member's repost points at
 * ecosystem-pitching, so renaming that row would leave the repost without its origin.
 */
type Row = [name: string, title: string, content: string, given?: Partial<GivenPost>];

/** The latest first. */
const ROWS: Row[] = [
  [
    'pitching',
    'Открыт приём заявок на питчинг',
    '<b>Открыт приём заявок</b><br><br><p>Расскажите редакторам площадок о своём релизе: что в нём за история и для кого он.</p>',
    { media: ['posts/pitching.jpg'] },
  ],
  [
    'payouts',
    'Выплаты за квартал уже на балансе',
    '<p>Отчёты площадок за прошлый квартал обработаны, роялти начислены.</p>',
  ],
  [
    'clips',
    'К трекам можно добавить клип',
    '<p>Короткое видео появится рядом с треком там, где площадка это умеет.</p>' +
      '<ol><li>Откройте трек</li><li>Выберите клип<ul><li>до 30 секунд</li></ul></li></ol>',
    { media: ['posts/clips.jpg'] },
  ],
  [
    'statistics',
    'Статистика по странам',
    '<p>Теперь видно, <strong>где</strong> вас слушают, за любой период.</p>',
  ],
  [
    'holidays',
    'Как мы работаем в праздники',
    '<p>Модерация не останавливается, но зима — горячее время: отправляйте релизы заранее.</p>',
    {
      media: ['posts/holidays.jpg'],
      comments: seedTalk({ name: 'holiday-comment', count: 500, since: 20 * 24 * 60 }),
    },
  ],
];

const TOPICS: [title: string, content: string][] = [
  ['Совет недели: обложка', '<p>Посмотрите на неё размером с ноготь. Узнаёте?</p>'],
  ['Новая площадка', '<p>Ваши релизы появятся на ней сами, ничего делать не нужно.</p>'],
  ['Разбор трека', '<p>Слушаем вместе и честно говорим, что сработало.</p>'],
  ['Короткий опрос', '<p>Расскажите, чего вам не хватает в кабинете.</p>'],
  ['История одного релиза', '<p>От заметки в телефоне до первого миллиона прослушиваний.</p>'],
];

/**
 * Counts the handwritten rows too: five of them leave room for 40 topics, and one more row means
 * one topic fewer.
 */
const FEED_LENGTH = 45;

/** What the service writes to everybody, the latest first. */
export const seedEcosystemPosts = (): KeptPost[] => {
  const topics = Array.from({ length: FEED_LENGTH - ROWS.length }, (_, index): Row => {
    const [title, content] = TOPICS[index % TOPICS.length]!;
    // Keeps ids and titles distinct although the five topics come round again: the first topic
    // returns as № 6, then № 11.
    const number = index + 1;
    // A picture goes to topics 1, 4, 7 and so on, which leaves posts with and without one side by
    // side.
    const media = index % 3 === 0 ? [`posts/topic-${number}.jpg`] : [];
    return [`topic-${number}`, `${title} № ${number}`, content, { media }];
  });
  // Posts stand four days apart, from 1 to 177 days old. Unnamed likes fall from 240 by 40 a row
  // down to 40, where Math.max holds them for all topics. The row's own fields are spread last and
  // win over these values.
  return [...ROWS, ...topics].map(([name, title, content, given], index) =>
    makePost({
      id: `ecosystem-${name}`,
      authorId: null,
      title,
      content,
      createdAt: daysAgo(1 + index * 4),
      likes: seedLikes(
        40 + 40 * Math.max(0, ROWS.length - index),
        ...(index === 1 ? ['artist'] : []),
      ),
      unnamedReposts: index % 5,
      viewsCount: 1200 + ((index * 350) % 2900),
      ...given,
    }),
  );
};
