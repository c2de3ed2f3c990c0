/*
 * Writes parsed blocks as short lines of text, so that a table can set a piece of HTML beside what
 * should come of it. Each case runs through parseHtmlBlocks and then write, where a list gives one
 * line for each item and any other block a single line. The last test times the block parser and
 * the plain text reader on very long input.
 */
import { htmlToPlainText } from '@/shared/lib/html-text';
import {
  type HtmlBlockOptions,
  parseHtmlBlocks,
  type RichTextBlock,
  type RichTextRun,
} from '@/shared/lib/parse-html-blocks';

/**
 * Without keepsHeadings and keepsImages, a post shows headings as paragraphs and drops images. An
 * article folds white space and leaves hashtags unmarked.
 */
const POST = { keepsLineBreaks: true, splitsParagraphs: true, highlightsPlainText: true };
const ARTICLE = { keepsHeadings: true, keepsImages: true };

/**
 * A bold run "a" that links to /x becomes "[a](bold /x)"; one with neither marks nor address stays
 * bare.
 */
const writeRun = ({ text, marks, href }: RichTextRun) => {
  const notes = [...marks, ...(href ? [href] : [])].join(' ');
  return notes ? `[${text}](${notes})` : text;
};
const writeRuns = (runs: RichTextRun[]) => runs.map(writeRun).join('');

/** One line for each text, with what stands before it. */
function write(block: RichTextBlock): string[] {
  switch (block.kind) {
    case 'list':
      return block.items.map(({ runs, marker, depth }) => {
        // The sign for a number is empty because the next line builds it from the marker's value,
        // 2 giving "2.".
        const sign = { bullet: '•', number: '', continuation: '…' }[marker.kind];
        const mark = marker.kind === 'number' ? `${marker.value}.` : sign;
        return `${'  '.repeat(depth)}${mark} ${writeRuns(runs)}`;
      });
    case 'image':
      return [`image ${block.url}`];
    case 'heading':
      return [`h${block.level} ${writeRuns(block.runs)}`];
    default:
      return [(block.kind === 'quote' ? '> ' : '') + writeRuns(block.runs)];
  }
}

// Options left out of a row fall back to none. In the nested list, "d" gets "…" because its item
// took number 2 with "b" already. The image in a list comes before that list, which becomes a
// block only once it is closed.
it.each<[string | null, string[], HtmlBlockOptions?]>([
  [null, []],
  ['<p> </p><p>\n</p>', []],
  ['<p>a</p>\n<p>b<i>c</i></p>', ['a', 'b[c](italic)']],
  ['<b>a</b><strong>b</strong><i>c</i>', ['[ab](bold)[c](italic)']],
  ['<constructor>a</constructor> < b', ['a  b']],
  ['a<br><br>b', ['a\n\nb'], { keepsLineBreaks: true }],
  ['a<br> <br><br>b', ['a', 'b'], POST],
  ['<blockquote>a</blockquote>b', ['> a', 'b']],
  ['a &nbsp;&nbsp;b', ['a   b']],
  ['<ol><li>a</li><li>b<ul><li>c</li></ul>d</li></ol>', ['1. a', '2. b', '  • c', '… d']],
  ['<ul><li><ol><li>x</li></ol></li></ul>', ['• ', '  1. x']],
  ['<ul><li>a<img src="/i.png">', ['image /i.png', '• a'], ARTICLE],
  ['<h2>a</h2>b<img src="data:x">', ['h2 a', 'b'], ARTICLE],
  ['<h2>a</h2>b', ['a', 'b']],
  [
    '<a href="https://a.b/?x&amp;y">1</a> <a href="//a.b">2</a> <a href=/a>3</a> <a href="javascript:x">4</a>',
    ['[1](https://a.b/?x&y) 2 3 4'],
  ],
  [
    'Тут (https://a.b/c). #зима#лето a@b.c @leya-nord <a href="/x">#d</a>',
    [
      'Тут ([https://a.b/c](https://a.b/c)). [#зима#лето](hashtag) a@b.c [@leya-nord](mention) [#d](/x)',
    ],
    POST,
  ],
  [
    '(https://a.b/c_(d)) https://a.b/(e)f). https://a.b/g)',
    [
      '([https://a.b/c_(d)](https://a.b/c_(d))) [https://a.b/(e)f](https://a.b/(e)f)). [https://a.b/g](https://a.b/g))',
    ],
    POST,
  ],
])('%j becomes %j', (html, lines, options = {}) => {
  expect(parseHtmlBlocks(html, options).flatMap(write)).toEqual(lines);
});

// What one member writes, the apps of all others read while they draw.
it.each([' ', '<a', '<ul>'])('a text of 60,000 times %j keeps nobody waiting', (part) => {
  const html = `x${part.repeat(60_000)}x`;
  const start = performance.now();
  // With keepsLineBreaks the 60,000 blanks aren't folded into one, so they reach the trimming
  // patterns at full length.
  parseHtmlBlocks(html, { keepsLineBreaks: true });
  htmlToPlainText(html);
  // Read from every "<" or blank anew, it would take minutes.
  expect(performance.now() - start).toBeLessThan(4000);
});
