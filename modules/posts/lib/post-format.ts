import type { PostAuthor, PostMediaItem } from '@/modules/posts/lib/post';
import type { PostMediaFields } from '@/shared/api/generated/endpoints/profile-posts/profile-posts';

/** Whoever reads an editorial post reads the service. */
export const ECOSYSTEM_AUTHOR: PostAuthor = {
  id: null,
  name: 'Dorudi',
  avatarKey: 'ui/ecologo.png',
  badge: 'team',
  publicSlug: null,
};

const STORED_VIDEO = /(^|\/)post-videos\/[^/]+\/[\da-f-]{36}\.(mp4|webm)$/;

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
