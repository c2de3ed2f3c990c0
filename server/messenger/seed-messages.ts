import { minutesAgo } from '@/server/core/dates';
import type { MessageReaction } from '@/shared/api/generated/endpoints/direct/direct';

const PHRASES = [
  'Послушала демо ещё раз — припев цепляет',
  'Сведение закончу к четвергу',
  'А кто будет делать обложку?',
  'Есть контакт фотографа, скину вечером',
  'Бас во втором куплете чуть громче',
  'Согласна',
  'Попробуйте записать вокал в два слоя: тихий дубль под основным даёт объём, а на сведении его почти не слышно отдельно',
  'Да',
  'Завтра в семь на студии?',
  'Нашла старую запись 2019 года, там другая аранжировка',
  'Отправил стемы',
  '🔥🔥',
  'Не хватает воздуха наверху, поднимите после 10 кГц',
  'Метроном оставь 92',
  'Хорошо, так и сделаем',
];

/** Talk without an end: the same number always brings the same phrase. */
export const getPhrase = (index: number): string => PHRASES[(index * 7) % PHRASES.length]!;

/** Times of a long talk, the oldest first: a few lines at once, then a pause. The last one is `endsAgo` minutes old. */
export function spreadTimes(count: number, endsAgo: number): string[] {
  let minutes = endsAgo;
  return Array.from({ length: count }, (_, index) => {
    const time = minutesAgo(minutes);
    minutes += index % 5 === 4 ? 340 : 2;
    return time;
  }).reverse();
}

export const seedReactions = (
  messageId: string,
  createdAt: string,
  given: [userId: string, emoji: string][],
): MessageReaction[] =>
  given.map(([userId, emoji], index) => ({
    id: `reaction-${messageId}-${index + 1}`,
    messageId,
    userId,
    emoji,
    createdAt,
  }));
