/*
 * Builds the notifications that feeds start with. seedNotifications turns a hand-written table of
 * kinds into entries, repeats one of them and fills up with weekly listening reports to a fixed
 * length. seedReleaseNews makes a run of unread release entries of whatever length is asked. Dates
 * are counted back in hours from the moment of the call, so the entries keep their ages however
 * late the seeding happens.
 */
import { hoursAgo } from '@/server/core/dates';
import type {
  AppNotification,
  NotificationType,
} from '@/shared/api/generated/endpoints/notifications/notifications';

/**
 * hours is the entry's age and also decides whether it is read. about holds what the notification
 * points at and is left out where there is nothing to open. The type column lets in
 * achievement_unlocked beside the API's own kinds.
 */
type Row = [
  hours: number,
  type: NotificationType | 'achievement_unlocked',
  message: string,
  about?: Pick<AppNotification, 'entityId' | 'data'>,
];

/** All kinds, the latest first; those of the last day are unread. */
const ROWS: Row[] = [
  [0, 'release_approved', 'Релиз «Первый снег» одобрен', { entityId: 'release-first-snow' }],
  [
    1,
    'direct_message',
    'Тим Гроза: «Скинул новую партию бас-гитары»',
    { entityId: 'conversation-tim' },
  ],
  [2, 'post_liked', 'Вашу запись оценили 12 человек', { data: { postId: 'post-own' } }],
  [
    3,
    'comment_reply',
    'Ася Лис ответила на ваш комментарий',
    {
      data: {
        postId: 'post-gallery',
        commentId: 'comment-chain-3',
        replyContent: '@leya-nord пойду переслушаю',
      },
    },
  ],
  [5, 'payment_received', 'Начислены роялти: 12 480,50 ₽'],
  [
    7,
    'release_artist_request',
    'Лейбл «Полюс» просит показать релиз в вашем профиле',
    { entityId: 'request-polus' },
  ],
  [
    8,
    'release_artist_request',
    'Тим Гроза просит показать релиз «Северный ветер» в вашем профиле',
    { entityId: 'request-north-wind' },
  ],
  [
    9,
    'mention',
    'Ася Лис упомянула вас в записи',
    { entityId: 'post-edited', data: { entityType: 'post' } },
  ],
  [20, 'ticket_updated', 'Поддержка ответила на ваше обращение', { entityId: 'ticket-cover' }],
  [
    26,
    'forum_reply',
    'Новый ответ в форуме «Сведение и мастеринг»',
    {
      data: { forumId: 'forum-mixing', messageId: 'forum-message-1' },
    },
  ],
  [
    28,
    'release_status_changed',
    'Релиз «Ночной поезд» отправлен на площадки',
    { entityId: 'release-night-train' },
  ],
  [31, 'post_commented', 'К вашей записи оставили комментарий', { entityId: 'post-own' }],
  [50, 'order_status_changed', 'Заказ «Обложка для релиза» готов'],
  [52, 'achievement_unlocked', 'Новое достижение: 1 000 прослушиваний за день'],
  [54, 'balance_update', 'Баланс пополнен на 5 000 ₽'],
  [
    75,
    'smartlink_updated',
    'Смарт-ссылка «Ночной поезд» обновлена',
    { entityId: 'link-night-train' },
  ],
  [80, 'artist_new_release', 'У Тима Грозы вышел новый релиз'],
  [99, 'artist_new_post', 'Соня Рассвет опубликовала запись', { entityId: 'post-release' }],
  [
    120,
    'release_rejected',
    'Релиз «Море внутри» отклонён: проверьте обложку',
    { entityId: 'release-sea-inside' },
  ],
  [200, 'system_notice', 'Открыт приём заявок на питчинг', { data: { url: '/me/promo' } }],
  [300, 'post_liked', 'Вашу запись оценили 48 человек', { data: { postId: 'post-own' } }],
  [400, 'payment_received', 'Начислены роялти: 8 000 ₽'],
  [520, 'ticket_updated', 'Обращение закрыто', { entityId: 'ticket-payout' }],
  [700, 'release_approved', 'Релиз «Ночной поезд» одобрен', { entityId: 'release-night-train' }],
  [900, 'system_notice', 'Мы обновили условия сотрудничества'],
  [2000, 'balance_update', 'Вывод средств выполнен'],
  [9000, 'system_notice', 'Добро пожаловать в кабинет'],
];

/**
 * The full length of the seeded feed, the repeated entry included. The table must stay at 44 rows
 * or fewer, or the length asked of the filler turns negative and yields no entries to balance it.
 */
const LENGTH = 45;

/** One of them comes twice, as when it slides onto a later page. */
export function seedNotifications(): AppNotification[] {
  // Ids follow the position in the table, so a row put in the middle renumbers all after it. The
  // age test is strict: the rows from 0 to 20 hours are unread, nine in all, and the one at 26
  // hours is already read. Spreading about adds nothing when it is undefined.
  const kinds = ROWS.map(([hours, type, message, about], index) => ({
    id: `notification-${index + 1}`,
    type,
    message,
    isRead: hours > 24,
    createdDate: hoursAgo(hours),
    ...about,
  }));
  // Fills what is left: 45 less 27 rows less the repeat gives 17 reports, for weeks 52 down to 36.
  // They are 168 hours apart, one week, and start at 9100 hours, past the oldest row at 9000, so
  // they continue the order.
  const streams = Array.from({ length: LENGTH - kinds.length - 1 }, (_, index) => ({
    id: `notification-streams-${index + 1}`,
    type: 'system_notice',
    message: `Отчёт о прослушиваниях готов: неделя ${52 - index}`,
    isRead: true,
    createdDate: hoursAgo(9100 + index * 168),
  }));
  // The repeat is the thirteenth row, the finished order from 50 hours ago, with the id
  // notification-13 both times. It comes after the oldest row, out of date order, and is the same
  // object, so a change to one shows in the other.
  return [...kinds, ...kinds.slice(12, 13), ...streams];
}

/** What a label with many artists finds in the morning, all of it unread. */
export const seedReleaseNews = (count: number): AppNotification[] =>
  Array.from({ length: count }, (_, index) => ({
    id: `release-news-${index + 1}`,
    type: 'release_status_changed',
    message: `Релиз № ${count - index} отправлен на площадки`,
    isRead: false,
    createdDate: hoursAgo(index / 2),
  }));
