/*
 * Makes comments for the seeded posts, from plain runs of any length to one long discussion with
 * nested replies. Writers, phrases, likes and times follow from the index, so apart from the clock
 * the result is the same on each run. The long discussion starts as a plain run, and chosen
 * comments in it are then overwritten.
 */
import { daysAgo, hoursAgo, minutesAgo } from '@/server/core/dates';
import type { SeededId } from '@/server/people/seed-people';
import { type KeptComment, makeComment } from '@/server/posts/comments';
import { seedLikes } from '@/server/posts/likes';

/**
 * Eight writers against eleven phrases: the two lists share no factor, so the same person repeats
 * the same phrase only after 88 comments.
 */
const WRITERS: SeededId[] = ['mint', 'asya', 'mark', 'quartz', 'olya', 'ignat', 'liza', 'nina'];

const PHRASES = [
  'Слушаю третий раз подряд.',
  'Какой тёплый звук! На чём писали?',
  'Припев не выходит из головы.',
  'Вот это я понимаю, зима.',
  'А будет версия под гитару?',
  'Забрал в плейлист на вечер.',
  'Спасибо, что делитесь такими вещами.',
  'У меня на этом месте мурашки.',
  'Очень узнаваемо, и очень по-вашему.',
  'Обложка — отдельная любовь.',
  'Сведение чистое, бас на месте.',
];

/**
 * The times are spread evenly and stay in the past: a count of 3 since 200 gives steps of 200 / 4
 * = 50, so the comments are 200, 150 and 100 minutes old.
 */
type SeedTalk = {
  /** Begins the ids. */
  name: string;
  count: number;
  /** Minutes since the first one. */
  since: number;
};

/** Short comments of many people, the oldest first. */
export const seedTalk = ({ name, count, since }: SeedTalk): KeptComment[] =>
  Array.from({ length: count }, (_, index) =>
    makeComment({
      id: `${name}-${index + 1}`,
      authorId: WRITERS[index % WRITERS.length]!,
      content: PHRASES[index % PHRASES.length]!,
      createdAt: minutesAgo(since - index * (since / (count + 1))),
      likes: seedLikes((index * 7) % 13),
    }),
  );

const DAY = 24 * 60;

/** 45 first comments: one with 23 replies, a chain of four, a photo alone, the artist's own. */
export function seedLongDiscussion(): KeptComment[] {
  const comments = seedTalk({ name: 'comment', count: 45, since: 3 * DAY });
  // Takes the number from the id, not the index: 2 changes comment-2. Fields that aren't given,
  // such as id and createdAt, stay, so the order by age holds.
  const change = (number: number, given: Partial<KeptComment>) =>
    Object.assign(comments[number - 1]!, given);

  // The replies begin two days ago, while comment-2 is almost three days old, so no reply comes
  // before what it answers.
  change(2, {
    content: 'А чем вы сводите вокал, если студии нет?',
    replies: seedTalk({ name: 'comment-reply', count: 23, since: 2 * DAY }),
  });
  // With its three nested replies this makes the chain of four. Their ages of 30, 28 and 27 hours
  // must keep falling with depth.
  change(4, {
    authorId: 'artist',
    content: 'Записывали ночью на кухне: холодильник пришлось выключить.',
    likes: seedLikes(31, 'sonya'),
    replies: [
      makeComment({
        id: 'comment-chain-1',
        authorId: 'mint',
        content: 'И он не потёк?',
        createdAt: hoursAgo(30),
        replies: [
          makeComment({
            id: 'comment-chain-2',
            authorId: 'artist',
            content: 'Потёк. Теперь это слышно на второй минуте.',
            createdAt: hoursAgo(28),
            isEdited: true,
            replies: [
              makeComment({
                id: 'comment-chain-3',
                authorId: 'asya',
                content: '@leya-nord пойду переслушаю https://example.com/kitchen #кухня',
                createdAt: hoursAgo(27),
              }),
            ],
          }),
        ],
      }),
    ],
  });
  change(5, { content: '', mediaKey: 'comments/kitchen.jpg' });
  // On the third page, below its thread's first comment.
  change(43, {
    replies: [
      makeComment({
        id: 'comment-deep',
        authorId: 'mark',
        content: 'Сюда ведёт ссылка из уведомления.',
        createdAt: daysAgo(0.2),
      }),
    ],
  });
  return comments;
}
