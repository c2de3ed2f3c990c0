/*
 * Makes the house's stories from short rows, filling in what a row leaves out. A row's place
 * decides much of this: each story is a day older than the one before, only the first has
 * comments, and the earlier ones count as seen. What a row gives itself is spread last and so wins
 * over the defaults.
 */
import { daysAgo, hoursAgo } from '@/server/core/dates';
import { seedLikes } from '@/server/posts/likes';
import type { KeptStory } from '@/server/stories/kept-story';

type HouseStory = KeptStory & {
  title: string;
  description?: string;
  imageUrl: string;
  duration?: number;
  linkedPostId?: string;
};

/**
 * `name` doesn't end up in the story: it is taken out to make the id and the picture's key, so
 * `covers` gives `story-covers` and `stories/covers.jpg`.
 */
type Row = Partial<HouseStory> & Pick<HouseStory, 'title'> & { name: string };

/**
 * A row put in at the top would move the comments, the like of `artist` and the views to other
 * stories.
 */
const ROWS: Row[] = [
  {
    name: 'pitching',
    title: 'Питчинг открыт',
    description: 'Расскажите редакторам о зимних релизах до конца недели. Вопросы — @leya-nord',
    duration: 8,
    linkedPostId: 'ecosystem-pitching',
  },
  {
    name: 'covers',
    title: 'Обложка за вечер',
    description: 'Пять приёмов, которые работают и на маленьком экране',
  },
  { name: 'year', title: 'Итоги года', duration: 12 },
  { name: 'mixing', title: 'Сведение без студии', description: '<b>Шаг первый:</b> тишина' },
  { name: 'dates', title: 'Даты на январь' },
  { name: 'voices', title: 'Голоса недели' },
  { name: 'north', title: 'Северный плейлист', duration: 6 },
  // Its picture is gone.
  { name: 'lost', title: 'Потерянный кадр', imageUrl: '/api/files/stories/lost.jpg', duration: 4 },
  { name: 'thanks', title: 'Спасибо, что вы с нами', duration: 5 },
];

/**
 * Rows 0 to 5 of the nine are seen by both readers, which leaves the last three new to them.
 */
const SEEN_COUNT = 6;
const READERS = ['artist', 'sonya'];

/** The house's stories; its readers have seen the first ones. */
export const seedStories = (): HouseStory[] =>
  ROWS.map(({ name, ...given }, index) => ({
    id: `story-${name}`,
    imageUrl: `stories/${name}.jpg`,
    createdAt: daysAgo(1 + index),
    likes: seedLikes(96 + 37 * index, ...(index === 1 ? ['artist'] : [])),
    views: new Map(index < SEEN_COUNT ? READERS.map((id) => [id, daysAgo(1)]) : []),
    comments:
      index === 0
        ? [
            {
              id: 'story-comment-1',
              authorId: 'sonya',
              content: 'А если релиз уже вышел?',
              createdAt: hoursAgo(5),
              parentId: null,
            },
            {
              id: 'story-comment-2',
              authorId: 'artist',
              content: 'Тоже можно, я спрашивала',
              createdAt: hoursAgo(4),
              parentId: 'story-comment-1',
            },
          ]
        : [],
    ...given,
  }));
