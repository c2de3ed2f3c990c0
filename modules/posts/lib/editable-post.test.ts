/*
 * Checks the way of a post from HTML to editable text and back, and what an edit does to its
 * formats, its links and the update to be saved. The functions are tested together: toEditablePost
 * prepares the input, and toPostHtml or buildPostUpdate shows the outcome.
 */
import {
  applyTextEdit,
  buildPostUpdate,
  findTextReplacement,
  getFirstLink,
  PLAIN_FORMAT,
  toEditablePost,
  toPostHtml,
} from '@/modules/posts/lib/editable-post';

// These are already in the form that toPostHtml writes, so they must come back unchanged. Entities
// are decoded once: &amp;#60; reads as &#60;, not as <.
it.each([
  ['x<b>y</b>', 'xy'],
  ['a<div><br></div><div>b</div>', 'a\n\nb'],
  ['<blockquote>q1<br>q2</blockquote><div>b</div>', 'q1\nq2\nb'],
  ['<a href="https://a.b/?x&amp;y=&quot;"><b><i><u>c</u></i></b></a>', 'c'],
  ['1 &lt; 2 &amp;#60;', '1 < 2 &#60;'],
])('%s survives being edited', (html, text) => {
  const post = toEditablePost(html);
  expect(post.text).toBe(text);
  expect(toPostHtml(post)).toBe(html);
});

it.each([
  ['<p>a</p>\n<p>b</p>', 'a\n\nb'],
  ['<h1>a</h1><ul><li>b<li>c</ul><img src="/d">', 'a\nb\nc'],
  ['\r\n&nbsp;a\rb<script>c</script> ', 'a\nb'],
])('%j of the service reads %j', (html, text) => {
  expect(toEditablePost(html).text).toBe(text);
});

it('what is typed takes the format around it, and a link only inside it', () => {
  const post = toEditablePost(
    '<b>ab</b><a href="/c">cd</a><div><br></div><blockquote>q</blockquote>',
  );
  const type = (text: string) => toPostHtml(applyTextEdit(post, text));
  expect(type('aXbcd\n\nq')).toContain('<b>aXb</b>');
  expect(type('abcXd\n\nq')).toContain('<a href="/c">cXd</a>');
  expect(type('abcdX\n\nq')).toContain('<a href="/c">cd</a>X');
  expect(type('abcd\n\nXq')).toContain('<blockquote>Xq</blockquote>');
  // Both neighbours of X are line feeds, so it is neither bold nor quoted.
  expect(type('abcd\nX\nq')).toContain('<div>X</div>');
  expect(applyTextEdit(toEditablePost(''), 'X').formats).toEqual([PLAIN_FORMAT]);
});

it('a repeated letter was typed after its equals', () => {
  // The common start is taken first: "aa" matches, then "b" at the end, which leaves one letter
  // inserted at 2.
  expect(findTextReplacement('aab', 'aaab')).toEqual({ start: 2, end: 2, insertedLength: 1 });
});

it('an emoji is never cut, though the next one begins or ends alike', () => {
  // Both emoji open with the same unit, so that one-unit match is given back and the whole first
  // pair counts as removed.
  expect(findTextReplacement('🎧🎤', '🎤')).toEqual({ start: 0, end: 2, insertedLength: 0 });
  expect(findTextReplacement('a🎧', 'a🎤')).toEqual({ start: 1, end: 3, insertedLength: 2 });
});

it.each([
  ['Тут (https://a.b/c_(d)).', 'https://a.b/c_(d)'],
  ['http://a https://bc…', 'https://bc'],
  ['<a href="mailto:a@b.c">https://x.yz</a> <a href="HTTPS://d.e">f</a>', 'HTTPS://d.e'],
  ['<a href="/f">f</a>', null],
])('the first link of %s', (html, link) => {
  expect(getFirstLink(toEditablePost(html))).toBe(link);
});

it('saves the text, and the link of its preview where it has changed', () => {
  const post = toEditablePost('<b>a</b> https://a.bc');
  expect(buildPostUpdate(post, ' a https://a.bc\n')).toBeNull();
  expect(buildPostUpdate(post, 'ab https://a.bc')).toEqual({ content: '<b>ab</b> https://a.bc' });
  // The link is gone, so null is sent; the field is left out while the first link stays the same.
  expect(buildPostUpdate(post, 'a')).toEqual({ content: '<b>a</b>', linkPreviewUrl: null });
});
