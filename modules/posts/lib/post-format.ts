import type { PostAuthor, PostMediaItem } from '@/modules/posts/lib/post';
import type { PostMediaFields } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';
import { formatNearDay } from '@/shared/lib/day-format';
import { readDate } from '@/shared/lib/read-date';

/** Whoever reads an editorial post reads the service. */
export const ECOSYSTEM_AUTHOR: PostAuthor = {
  id: null,
  name: 'Dorudi',
  avatarKey: 'ui/ecologo.png',
  badge: 'team',
  publicSlug: null,
};

const STORED_VIDEO = /(^|\/)post-videos\/[^/]+\/[\da-f-]{36}\.(mp4|webm|mov)$/;

/** The photos and videos of a post, in the server's order. */
export function getPostMedia({ mediaUrl, mediaUrls, mediaType }: PostMediaFields): PostMediaItem[] {
  if (mediaType && mediaType !== 'image' && mediaType !== 'video') return [];
  const urls = mediaUrls?.length ? mediaUrls : [mediaUrl];
  return urls
    .filter((url) => !!url)
    .map((url, index) => ({
      url: url as string,
      isVideo: STORED_VIDEO.test(url as string) || (index === 0 && mediaType === 'video'),
    }));
}

/** A bold first line, with the blank lines after it. */
const BOLD_LINE =
  /^\s*<b>(.*?)<\/b>(?:\s|<br\s*\/?>|<div>\s*(?:<b>)?<br\s*\/?>(?:<\/b>)?\s*<\/div>)*/is;

const normalise = (text: string) =>
  text
    .replace(/<[^>]*>/g, '')
    .replace(/[^\p{L}\p{N}]+/gu, ' ')
    .trim()
    .toLowerCase();

/** Editorial texts may repeat their title in a bold first line, which then goes. */
export function stripLeadingTitle(html: string, title: string): string {
  const [line, text] = BOLD_LINE.exec(html) ?? [];
  const words = normalise(text ?? '');
  return line && words && normalise(title).includes(words) ? html.slice(line.length) : html;
}

const MINUTE_MS = 60 * 1000;

/** How long ago something was written, or on which day. */
export function formatPostTime(time: string, now = new Date()): string {
  const date = readDate(time);
  if (!date) return '';
  const minutes = Math.floor((now.getTime() - date.getTime()) / MINUTE_MS);
  const hours = Math.floor(minutes / 60);
  const days = Math.floor(hours / 24);
  if (minutes < 1) return 'сейчас';
  if (hours < 1) return `${minutes} мин`;
  if (days < 1) return `${hours} ч`;
  if (days < 7) return `${days} дн`;
  return formatNearDay(date, now, 'short', 'plain');
}
