/*
 * Pairs HTML with the plain text expected of it: null, line tags, hidden parts, a tag cut off at
 * the end. `&amp;#60;` is decoded once only, so it yields `&#60;`.
 */
import { htmlToPlainText } from '@/shared/lib/html-text';

it.each([
  [null, ''],
  ['<p>a</p>\n<p>b</p>', 'a\nb'],
  ['<ul><li> a&nbsp;&nbsp;b </li><li>c</li></ul>d', 'a b\nc\nd'],
  ['a<!-- <p> -->b<script>1 > 0</script >c<style>', 'abc'],
  ['<link>a<pre>b</pre>', 'ab'],
  ['Текст <b', 'Текст'],
  ['1 < 2', '1 < 2'],
  [
    '&amp;#60; &LT; &#x41;&#65; &unknown; &#x110000; &#zz;',
    '&#60; < AA &unknown; &#x110000; &#zz;',
  ],
])('%j reads "%s"', (html, text) => {
  expect(htmlToPlainText(html)).toBe(text);
});
