/*
 * Turns the date of an article into the texts that the news shows, groups articles by month and
 * builds the link to share.
 */
import type { NewsArticle } from '@/shared/api/generated/endpoints/news/news';
import { formatDay, formatMonth, getMonthName } from '@/shared/lib/day-format';
import type { RowGroup } from '@/shared/lib/grouped-rows';
import { formatDate, readDate } from '@/shared/lib/read-date';
import { SITE_LINKS } from '@/shared/lib/site-links';

export const formatNewsDay = (dateCreated: string): string =>
  formatDate(dateCreated, (date) => String(date.getDate()));

export const formatNewsShortMonth = (dateCreated: string): string =>
  formatDate(dateCreated, (date) => getMonthName(date, 'brief'));

export const formatNewsFullDate = (dateCreated: string): string =>
  formatDate(dateCreated, (date) => formatDay(date, 'full', 'plain'));

export type NewsMonthGroup = RowGroup<NewsArticle>;

/** Joins neighbours of one month, so the order of the server stays. */
export function groupNewsByMonth(articles: readonly NewsArticle[]): NewsMonthGroup[] {
  const groups: NewsMonthGroup[] = [];
  for (const article of articles) {
    const date = readDate(article.dateCreated);
    // Only the last group is compared, so a month that returns later opens another group with the
    // same key.
    const last = groups.at(-1);
    // One without a date stays where it is.
    const key = date ? `${date.getFullYear()}-${date.getMonth()}` : (last?.key ?? '');
    // Months count from 0, so January 2024 has the key "2024-0". An undated first article opens a
    // group with an empty key and title, which further undated ones join until a dated one comes.
    if (last?.key === key) last.data.push(article);
    else groups.push({ key, title: date ? formatMonth(date) : '', data: [article] });
  }
  return groups;
}

export const getNewsShareUrl = (newsId: NewsArticle['id']): string =>
  `${SITE_LINKS.cabinet}/me/news#news-${newsId}`;
