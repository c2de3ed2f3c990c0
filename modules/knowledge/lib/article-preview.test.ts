/*
 * Checks the preview against short HTML samples, one table row per rule: dropped headings, joined
 * blocks, squeezed spaces and the cut after 150 characters.
 */
import { getArticlePreview } from '@/modules/knowledge/lib/article-preview';

it.each([
  [
    '<h2>Размер</h2><p>Квадрат,<br>не\u00a0меньше</p><blockquote>трёх</blockquote>',
    'Квадрат, не меньше трёх',
  ],
  ['<ul><li>Раз</li><li>Два</li></ul>', 'Раз Два'],
  ['<h2>Скоро</h2><img src="/a.jpg">', ''],
  [`<p>${'а'.repeat(150)}</p>`, 'а'.repeat(150)],
  [`<p>${'а'.repeat(151)}</p>`, `${'а'.repeat(150)}…`],
])('the preview of %s', (html, preview) => {
  expect(getArticlePreview(html)).toBe(preview);
});
