/*
 * Builds the ecosystem posts the service starts with from a short table. Texts and ages are
 * written by hand, while the counters are worked out from the row's position, so they come out the
 * same each time.
 */
import { daysAgo } from '@/server/core/dates';
import type { EcosystemPostDto } from '@/shared/api/generated/endpoints/ecosystem-posts/ecosystem-posts';

/**
 * days is the post's age; name becomes part of its id and so must be unique. Without a picture
 * both media fields are null.
 */
type Row = [name: string, days: number, title: string, content: string, picture?: string];

/** The latest first. */
const ROWS: Row[] = [
  [
    'pitching',
    1,
    'Открыт приём заявок на питчинг',
    '<p>Расскажите редакторам площадок о своём релизе: что в нём за история и для кого он.</p>',
    'posts/pitching.jpg',
  ],
  [
    'payouts',
    4,
    'Выплаты за квартал уже на балансе',
    '<p>Отчёты площадок за прошлый квартал обработаны, роялти начислены.</p>',
  ],
  [
    'clips',
    9,
    'К трекам можно добавить клип',
    '<p>Короткое видео появится рядом с треком там, где площадка это умеет.</p>',
    'posts/clips.jpg',
  ],
  [
    'statistics',
    15,
    'Статистика по странам',
    '<p>Теперь видно, <strong>где</strong> вас слушают, за любой период.</p>',
  ],
  [
    'holidays',
    24,
    'Как мы работаем в праздники',
    '<p>Модерация не останавливается, но отправляйте зимние релизы заранее.</p>',
    'posts/holidays.jpg',
  ],
];

/**
 * Adding or moving a row shifts the counters of others. With five rows, likes run 200, 160, 120,
 * 80, 40 while views climb from 1200 to 2600. Only the second post, on payouts, begins as liked.
 */
export const seedEcosystemPosts = (): EcosystemPostDto[] =>
  ROWS.map(([name, days, title, content, picture], index) => ({
    id: `ecosystem-${name}`,
    title,
    content,
    publishedAt: daysAgo(days),
    createdAt: daysAgo(days),
    mediaUrl: picture ?? null,
    mediaType: picture ? 'image' : null,
    likesCount: 40 * (ROWS.length - index),
    commentsCount: 3 * index,
    repostsCount: index,
    viewsCount: 1200 + 350 * index,
    isReposted: false,
    isLiked: index === 1,
  }));
