/*
 * Makes the members' stories from groups, each of which has an author, an age and the things that
 * set its stories apart. The groups are flattened into one list, where an author's stories stand
 * together and each is newer than the one before. A story's own values are spread over the
 * defaults, so a group names only what differs.
 */
import { hoursAgo } from '@/server/core/dates';
import { SAMPLE_FILM_PATH } from '@/server/films/films';
import type { SeededId } from '@/server/people/seed-people';
import { seedLikes } from '@/server/posts/likes';
import type { KeptUserStory } from '@/server/stories/user-stories';

/**
 * `hours` is the age of the group's first story; the later ones are worked out from it.
 */
type Group = [authorId: SeededId, hours: number, stories: Partial<KeptUserStory>[]];

/**
 * Takes the place of the picture's key that a story gets by default.
 */
const FILM = { isVideo: true, mediaUrl: SAMPLE_FILM_PATH };

const GROUPS: Group[] = [
  [
    'artist',
    9,
    [
      {
        caption: 'Дописали мост ко второй песне',
        views: new Map([
          ['sonya', hoursAgo(6)],
          ['mint', hoursAgo(5)],
          ['asya', hoursAgo(2)],
        ]),
        likes: seedLikes(0, 'mint'),
        comments: [
          {
            id: 'user-story-comment-1',
            authorId: 'mint',
            content: 'Мост держится?',
            createdAt: hoursAgo(4),
            parentId: null,
          },
        ],
      },
      { caption: 'И сразу стёрли' },
    ],
  ],
  [
    'sonya',
    7,
    [
      { caption: 'Северное утро' },
      { ...FILM, caption: 'Микрофон проверен' },
      { caption: 'Сегодня в девять — прямой эфир', likes: seedLikes(12, 'artist') },
    ],
  ],
  ['mint', 12, [{ caption: 'Снег пошёл' }]],
  ['asya', 20, Array.from({ length: 20 }, (_, index) => ({ caption: `День ${index + 1} в туре` }))],
  [
    'mark',
    5,
    [
      // A film that can't be played.
      { isVideo: true, mediaUrl: '/api/files/stories/lost.mp4', duration: 5 },
      { caption: 'Видео не вышло, зато есть фото' },
    ],
  ],
];

/**
 * The ages run from `hours` down towards half of it, never reaching it. For `sonya`, with 7 hours
 * and three stories, the step is 7 / 3 / 2, about 1.17, so they are about 7, 5.83 and 4.67 hours
 * old.
 */
export const seedUserStories = (): KeptUserStory[] =>
  GROUPS.flatMap(([authorId, hours, stories]) =>
    stories.map((given, index) => ({
      id: `user-story-${authorId}-${index + 1}`,
      authorId,
      mediaUrl: `stories/${authorId}-${index + 1}.jpg`,
      isVideo: false,
      caption: null,
      duration: 10,
      createdAt: hoursAgo(hours - index * (hours / stories.length / 2)),
      likes: seedLikes(),
      views: new Map(),
      comments: [],
      ...given,
    })),
  );
