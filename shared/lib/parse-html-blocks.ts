import { decodeHtmlEntities } from '@/shared/lib/html-text';
import { type HtmlTag, readHtmlAttribute, readHtmlTokens } from '@/shared/lib/html-tokens';

/** "hashtag" and "mention" are found in plain text, the others come from tags. */
export type RichTextMark = 'bold' | 'italic' | 'underline' | 'hashtag' | 'mention';

/** A stretch of text that is drawn one way. */
export type RichTextRun = { text: string; marks: RichTextMark[]; href: string | null };

export type RichTextListMarker =
  | { kind: 'bullet' }
  | { kind: 'number'; value: number }
  /** A further block of text within the same item. */
  | { kind: 'continuation' };

export type RichTextListItem = {
  runs: RichTextRun[];
  marker: RichTextListMarker;
  /** 0 in the outermost list. */
  depth: number;
};

export type HeadingLevel = 1 | 2 | 3 | 4 | 5 | 6;

export type RichTextBlock =
  | { kind: 'paragraph' | 'quote'; runs: RichTextRun[] }
  | { kind: 'heading'; level: HeadingLevel; runs: RichTextRun[] }
  /** A whole outer list: nested ones stand among its items, in the order of the document. */
  | { kind: 'list'; items: RichTextListItem[] }
  | { kind: 'image'; url: string };

export type HtmlBlockOptions = {
  /** White space of the source stays as written. */
  keepsLineBreaks?: boolean;
  /** Blank lines part a text into paragraphs. */
  splitsParagraphs?: boolean;
  /** Web addresses, hashtags and mentions outside of links are found. */
  highlightsPlainText?: boolean;
  keepsHeadings?: boolean;
  keepsImages?: boolean;
};

const MARK_OF_TAG: ReadonlyMap<string, RichTextMark> = new Map([
  ['b', 'bold'],
  ['strong', 'bold'],
  ['i', 'italic'],
  ['em', 'italic'],
  ['u', 'underline'],
]);

const LINK = /^(?:https?:\/\/|mailto:|tel:|\/(?!\/))/i;
const IMAGE = /^(?:https?:\/\/|\/)/i;

type Segment = { text: string; href: string | null; mark?: RichTextMark };

const HIGHLIGHT =
  /(https?:\/\/[^\s<>"']+[^\s<>"'.,!?;:)])|(#[\wа-яА-ЯёЁ]+)|(?<![\p{L}\p{N}_.])(@[\w-]+)/gu;

const count = (text: string, sign: string) => text.split(sign).length - 1;

/** Whether the address has opened the bracket that follows it: "…/wiki/Кино_(группа)". */
const ownsBracket = (address: string, next: string | undefined) =>
  next === ')' && count(address, '(') > count(address, ')');

/** Finds web addresses, hashtags and mentions in plain text. */
function splitPlainText(text: string): Segment[] {
  const segments: Segment[] = [];
  let end = 0;
  for (const match of text.matchAll(HIGHLIGHT)) {
    const [, address, hashtag] = match;
    let found = match[0];
    if (address && ownsBracket(address, text[match.index + found.length])) found += ')';
    if (match.index > end) segments.push({ text: text.slice(end, match.index), href: null });
    segments.push({
      text: found,
      href: address ? found : null,
      mark: address ? undefined : hashtag ? 'hashtag' : 'mention',
    });
    end = match.index + found.length;
  }
  if (end < text.length) segments.push({ text: text.slice(end), href: null });
  return segments;
}

const hasSameMarks = (one: RichTextMark[], other: RichTextMark[]) =>
  one.length === other.length && one.every((mark) => other.includes(mark));

/** Without the white space around lines and around the whole. */
function trimRuns(runs: RichTextRun[]): RichTextRun[] {
  return runs
    .map((run, index) => {
      // Each row of blanks is looked at once, however long it is: hence what may not stand before it.
      let text = run.text.replace(/(?<! ) +(?=\n)|(?<=\n) +/g, '');
      if (index === 0) text = text.replace(/^[ \n]+/, '');
      if (index === runs.length - 1) text = text.replace(/(?<![ \n])[ \n]+$/, '');
      return { ...run, text };
    })
    .filter(({ text }) => text !== '');
}

function splitAtBlankLines(runs: RichTextRun[]): RichTextRun[][] {
  const paragraphs: RichTextRun[][] = [[]];
  for (const run of runs) {
    run.text.split(/\n\s*\n/).forEach((text, index) => {
      if (index > 0) paragraphs.push([]);
      paragraphs.at(-1)!.push({ ...run, text });
    });
  }
  return paragraphs.map(trimRuns).filter((paragraph) => paragraph.length > 0);
}

type OpenList = {
  isOrdered: boolean;
  /** The items that have a number of their own. */
  count: number;
  /** Whether the item being read has its number or bullet already. */
  isItemMarked: boolean;
  /** Those of the outermost list, which all lists inside it share. */
  items: RichTextListItem[];
};

function takeMarker(list: OpenList): RichTextListMarker {
  if (list.isItemMarked) return { kind: 'continuation' };
  list.isItemMarked = true;
  if (!list.isOrdered) return { kind: 'bullet' };
  list.count += 1;
  return { kind: 'number', value: list.count };
}

/** Reads HTML of any tidiness as the blocks that the app can draw. */
export function parseHtmlBlocks(
  html: string | null | undefined,
  options: HtmlBlockOptions = {},
): RichTextBlock[] {
  const blocks: RichTextBlock[] = [];
  const lists: OpenList[] = [];
  /** How many tags of each are open. */
  const openMarks = new Map<RichTextMark, number>();
  let runs: RichTextRun[] = [];
  let link: string | null = null;
  let isQuote = false;
  let headingLevel: HeadingLevel | null = null;

  const append = (text: string, href: string | null, mark?: RichTextMark) => {
    const marks = [...openMarks.keys(), ...(mark ? [mark] : [])];
    const last = runs.at(-1);
    if (last && last.href === href && hasSameMarks(last.marks, marks)) last.text += text;
    else runs.push({ text, marks, href });
  };

  const addToList = (list: OpenList, item: RichTextRun[]) =>
    list.items.push({ runs: item, marker: takeMarker(list), depth: lists.length - 1 });

  const closeRuns = () => {
    const closed = trimRuns(runs);
    runs = [];
    if (closed.length === 0) return;
    const list = lists.at(-1);
    if (list) {
      addToList(list, closed);
    } else if (headingLevel) {
      blocks.push({ kind: 'heading', level: headingLevel, runs: closed });
    } else {
      const kind = isQuote ? 'quote' : 'paragraph';
      const texts = options.splitsParagraphs ? splitAtBlankLines(closed) : [closed];
      for (const text of texts) blocks.push({ kind, runs: text });
    }
  };

  const openList = (isOrdered: boolean) => {
    const outer = lists.at(-1);
    // A list directly inside an item stands under that item's own number or bullet.
    if (outer && !outer.isItemMarked) addToList(outer, []);
    lists.push({ isOrdered, count: 0, isItemMarked: false, items: outer?.items ?? [] });
  };

  const closeList = () => {
    const items = lists.pop()?.items ?? [];
    if (lists.length === 0 && items.length > 0) blocks.push({ kind: 'list', items });
  };

  const readText = (source: string) => {
    const text = decodeHtmlEntities(options.keepsLineBreaks ? source : source.replace(/\s+/g, ' '));
    if (!options.highlightsPlainText || link !== null) append(text, link);
    else for (const { text: part, href, mark } of splitPlainText(text)) append(part, href, mark);
  };

  const readTag = (tag: HtmlTag) => {
    const { name, isClosing } = tag;
    const mark = MARK_OF_TAG.get(name);
    if (mark) {
      const count = (openMarks.get(mark) ?? 0) + (isClosing ? -1 : 1);
      if (count > 0) openMarks.set(mark, count);
      else openMarks.delete(mark);
    } else if (name === 'a') {
      const href = isClosing ? '' : readHtmlAttribute(tag, 'href');
      link = LINK.test(href) ? href : null;
    } else if (name === 'br') {
      append('\n', link);
    } else if (name === 'ul' || name === 'ol') {
      closeRuns();
      if (isClosing) closeList();
      else openList(name === 'ol');
    } else if (name === 'li') {
      closeRuns();
      const list = lists.at(-1);
      if (list) list.isItemMarked = false;
    } else if (name === 'blockquote') {
      closeRuns();
      isQuote = !isClosing;
    } else if (name === 'img') {
      const url = options.keepsImages ? readHtmlAttribute(tag, 'src') : '';
      if (!IMAGE.test(url)) return;
      closeRuns();
      blocks.push({ kind: 'image', url });
    } else if (/^(?:p|div|h[1-6])$/.test(name)) {
      closeRuns();
      const isHeading = options.keepsHeadings && !isClosing && name.startsWith('h');
      headingLevel = isHeading ? (Number(name[1]) as HeadingLevel) : null;
    }
  };

  for (const token of readHtmlTokens(html ?? '')) {
    if (typeof token === 'string') readText(token);
    else readTag(token);
  }
  while (lists.length > 0) {
    closeRuns();
    closeList();
  }
  closeRuns();
  return blocks;
}
