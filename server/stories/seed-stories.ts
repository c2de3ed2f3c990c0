import { daysAgo } from '@/server/core/dates';
import type { StoryDto } from '@/shared/api/generated/endpoints/stories/stories';

export const seedStories = (): StoryDto[] => [
  {
    id: 'story-pitching',
    title: 'Питчинг открыт',
    description: 'Расскажите редакторам о зимних релизах до конца недели',
    imageUrl: 'stories/pitching.jpg',
    duration: 8,
    createdAt: daysAgo(1),
    linkedPostId: 'ecosystem-pitching',
    likesCount: 214,
    isLiked: false,
    isViewed: false,
  },
  {
    id: 'story-covers',
    title: 'Обложка за вечер',
    description: 'Пять приёмов, которые работают и на маленьком экране',
    imageUrl: 'stories/covers.jpg',
    createdAt: daysAgo(3),
    likesCount: 96,
    isLiked: true,
    isViewed: false,
  },
  {
    id: 'story-year',
    title: 'Итоги года',
    imageUrl: 'stories/year.jpg',
    duration: 12,
    createdAt: daysAgo(6),
    likesCount: 540,
    isLiked: false,
    isViewed: true,
  },
];
