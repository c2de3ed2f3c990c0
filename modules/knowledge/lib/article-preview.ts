/*
 * Turns an article's HTML into one line of plain text, and its timestamp into a written day. For
 * the preview the HTML is parsed into blocks, each block is read as text, and the joined result is
 * squeezed and cut.
 */
import { formatDay } from '@/shared/lib/day-format';
import {
  parseHtmlBlocks,
  type RichTextBlock,
  type RichTextRun,
} from '@/shared/lib/parse-html-blocks';
import { formatDate } from '@/shared/lib/read-date';
import { cutText } from '@/shared/lib/whole-characters';

const PREVIEW_LENGTH = 150;

const joinRuns = (runs: RichTextRun[]) => runs.map(({ text }) => text).join('');

function readBlock(block: RichTextBlock): string {
  switch (block.kind) {
    case 'paragraph':
    case 'quote':
      return joinRuns(block.runs);
    case 'list':
      return block.items.map(({ runs }) => joinRuns(runs)).join(' ');
    // Headings end up here: the parser keeps them as blocks of their own so that they can be left
    // out.
    default:
      return '';
  }
}

/** How an article begins, without its headings. */
export function getArticlePreview(html: string): string {
  const text = parseHtmlBlocks(html, { keepsHeadings: true }).map(readBlock).join(' ');
  // Blocks without text leave double spaces after the join, so the squeezing must come before the
  // cut counts characters.
  return cutText(text.replace(/\s+/g, ' ').trim(), PREVIEW_LENGTH);
}

export const formatArticleDate = (dateTime: string): string =>
  formatDate(dateTime, (date) => formatDay(date, 'full', 'marked'));
