/*
 * Builds the members' feed in three layers, from newest to oldest: one post of each kind, short
 * filler thoughts, and a long diary by one member. The layers are joined without sorting, so their
 * order rests on the ages given to them. Some posts lean on other seeds: releases must already be
 * in the state, and reposts name their origins by id.
 */
import { daysAgo, hoursAgo, minutesAgo } from '@/server/core/dates';
import type { State } from '@/server/core/state';
import { getMemberFilmPath } from '@/server/films/films';
import type { SeededId } from '@/server/people/seed-people';
import { seedLikes } from '@/server/posts/likes';
import { findPreview } from '@/server/posts/link-previews';
import { type GivenPost, type KeptPost, makePost, toPostRelease } from '@/server/posts/make-post';
import { seedLongDiscussion, seedTalk } from '@/server/posts/seed-comments';
import { listAllReleases } from '@/server/releases/catalogue';

const LINES = [
  'Семь утра, студия ещё холодная',
  'Включаю лампы, жду, пока согреются',
  'Кружка чая, плед, наушники',
  'Первый дубль всегда мимо',
  'Второй — уже похоже на песню',
  'Третий оставляем как есть',
  'И можно идти за хлебом',
  'А потом начать всё сначала',
];

/**
 * The breaks stand between the lines alone: 7 lines have 6 of them. A count above 8 still gives 8
 * lines, as slice stops at the end.
 */
const writeLines = (count: number) => LINES.slice(0, count).join('<br>');

/**
 * Narrows the author to a seeded person, which rules out both null and a misspelt id when the code
 * is compiled.
 */
type GivenMemberPost = Omit<GivenPost, 'authorId'> & { authorId: SeededId };

/** One of each kind that a feed can hold, the latest first. */
function listKinds(state: State): GivenMemberPost[] {
  // The release has to exist: for an unknown id find gives undefined, and toPostRelease throws on
  // reading it, which stops the whole seeding.
  const getRelease = (id: string) =>
    toPostRelease(listAllReleases(state).find((release) => release.id === id)!);

  // The place in this list sets the age, at three hours a step. post-own is second, so it is 25 +
  // 180 = 205 minutes old, just older than its first comment at 200; moved to the top, it would be
  // younger than its comments. The id post-gone belongs to no post seeded here, which gives a
  // repost whose origin can't be found.
  return [
    {
      id: 'post-gallery',
      authorId: 'sonya',
      content: 'Четыре вечера на севере. Второй — с чайками',
      media: ['posts/north-1.jpg', getMemberFilmPath(1), 'posts/north-2.jpg', 'posts/north-3.jpg'],
      likes: seedLikes(57, 'asya'),
      comments: seedLongDiscussion(),
      viewsCount: 1520,
    },
    {
      id: 'post-own',
      authorId: 'artist',
      content:
        '<b>Новый альбом готов.</b> Подробности — <a href="https://example.com/album">на сайте</a>.' +
        '<div><br></div><blockquote>Лучшее, что я слышал этой зимой<br>— мой сосед</blockquote>',
      likes: seedLikes(112, 'sonya', 'mint'),
      unnamedReposts: 6,
      comments: seedTalk({ name: 'own-post-comment', count: 3, since: 200 }),
      viewsCount: 2310,
    },
    { id: 'post-quiet', authorId: 'quartz', content: 'Проверка связи', viewsCount: 4 },
    {
      id: 'post-release',
      authorId: 'sonya',
      content: 'Вышел мой первый сингл! Спасибо всем, кто ждал #премьера',
      release: getRelease('release-first-light'),
      likes: seedLikes(205, 'artist'),
      viewsCount: 3900,
    },
    {
      id: 'post-seven-lines',
      authorId: 'mint',
      content: writeLines(7),
      likes: seedLikes(12),
      viewsCount: 240,
    },
    {
      id: 'post-eight-lines',
      authorId: 'mint',
      content: writeLines(8),
      likes: seedLikes(18),
      viewsCount: 260,
    },
    {
      id: 'post-edited',
      authorId: 'asya',
      content: 'Ищу барабанщика на весенний тур. Пишите мне или @leya-nord',
      isEdited: true,
      likes: seedLikes(9),
      viewsCount: 180,
    },
    {
      id: 'post-film',
      authorId: 'mark',
      content: 'Репетиция без купюр',
      media: [getMemberFilmPath(2)],
      likes: seedLikes(44),
      viewsCount: 870,
    },
    {
      id: 'post-preview',
      authorId: 'olya',
      content: 'Хорошая статья о том, как слышать низ: https://example.com/low-end',
      linkPreview: findPreview('https://example.com/low-end'),
      likes: seedLikes(23),
      viewsCount: 410,
    },
    {
      id: 'post-release-link',
      authorId: 'asya',
      content: 'Наконец-то на всех площадках',
      linkPreview: {
        url: '/r/rooftops',
        siteName: 'Dorudi',
        title: 'Крыши — Ася Лис | Dorudi',
        description: 'Новый сингл. Слушайте на Dorudiе.',
        imageUrl: '/api/images/covers/rooftops.jpg',
      },
      likes: seedLikes(31),
      viewsCount: 520,
    },
    {
      id: 'post-smart-link',
      authorId: 'mint',
      content: 'Собрали всё в одном месте',
      smartLink: {
        url: 'https://dorudi.example/warm-snow',
        title: 'Тёплый снег',
        artistName: 'Мята и Дым',
        artworkUrl: 'covers/warm-snow.jpg',
      },
      likes: seedLikes(16),
      viewsCount: 330,
    },
    {
      id: 'repost-of-member',
      authorId: 'sonya',
      content: 'Слушать всем',
      repostOf: { id: 'post-own', type: 'profile' },
      likes: seedLikes(8),
      viewsCount: 150,
    },
    {
      id: 'repost-of-house',
      authorId: 'mark',
      content: '',
      repostOf: { id: 'ecosystem-pitching', type: 'ecosystem' },
      viewsCount: 95,
    },
    {
      id: 'repost-of-deleted',
      authorId: 'asya',
      content: 'Жаль, что удалили',
      repostOf: { id: 'post-gone', type: 'profile' },
      viewsCount: 60,
    },
  ];
}

/**
 * None of these people writes a post in listKinds, so their pages are filled by the thoughts
 * alone.
 */
const WRITERS: SeededId[] = ['ignat', 'liza', 'rodion', 'veranda', 'nina', 'gleb', 'saturday'];

/**
 * Used by the fillers and again by the diary, where a day number goes before the text. Eight
 * thoughts against seven writers pair up anew for 56 posts, more than the 31 fillers needed.
 */
const THOUGHTS = [
  'Записал демо на телефон. Кажется, так и оставлю.',
  'Кто идёт в субботу на квартирник?',
  'Новый микрофон слышит соседей лучше меня.',
  'Доделал сведение. Завтра услышу всё, что не так.',
  'Зима — лучшее время для медленных песен #зима',
  'Сегодня ровно год, как вышел первый трек.',
  'Пишу текст третий день. Рифма к слову «провода» найдена.',
  'Отдаю в хорошие руки синтезатор, две клавиши с характером.',
];

/**
 * Covers the kinds and the thoughts: 14 kinds leave 31 thoughts. The diary's 22 posts come on top,
 * 67 in all.
 */
const FEED_LENGTH = 45;
/**
 * In minutes, as minutesAgo takes them.
 */
const HOUR = 60;

/** Older than all others: only who reads on, or opens their page, comes to them. */
const seedDiary = (): KeptPost[] =>
  Array.from({ length: 22 }, (_, index) =>
    makePost({
      id: `post-diary-${index + 1}`,
      authorId: 'mint',
      content:
        index === 0
          ? 'Запись окончена. Спасибо @Asya_Lis за хор и за пироги'
          : `День ${22 - index} в студии. ${THOUGHTS[index % THOUGHTS.length]}`,
      createdAt: daysAgo(30 + index),
      likes: seedLikes(20 + index),
      viewsCount: 300 + index * 7,
    }),
  );

/** What members have written, the latest first. */
export const seedProfilePosts = (state: State): KeptPost[] => {
  const kinds = listKinds(state);
  // Fills what the kinds leave free, so a new kind takes the place of a thought. The picture's
  // name uses the index and the id the index plus one: post-thought-2 shows posts/thought-1.jpg.
  const others = Array.from({ length: FEED_LENGTH - kinds.length }, (_, index) => ({
    id: `post-thought-${index + 1}`,
    authorId: WRITERS[index % WRITERS.length]!,
    content: THOUGHTS[index % THOUGHTS.length]!,
    media: index % 4 === 1 ? [`posts/thought-${index}.jpg`] : [],
    likes: seedLikes((index * 11) % 40),
    viewsCount: 40 + ((index * 37) % 300),
  }));
  // The ages must not overlap. The last of 14 kinds is 2365 minutes old, about 39 hours, and the
  // thoughts start at 48 hours; they end at 528 hours, 22 days, before the diary starts at 30. A
  // 17th kind would be 2905 minutes old and fall behind the first thought at 2880. The date stands
  // before the spread, so a post that brings its own keeps it.
  return [
    ...kinds.map((post, index) =>
      makePost({ createdAt: minutesAgo(25 + index * 3 * HOUR), ...post }),
    ),
    ...others.map((post, index) => makePost({ createdAt: hoursAgo(48 + index * 16), ...post })),
    ...seedDiary(),
  ];
};
