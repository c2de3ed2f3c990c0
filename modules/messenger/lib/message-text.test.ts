/*
 * Checks, in tables of cases, what the text and type of a message turn into: a file name, a
 * bubble, an article, a quote, a list preview or large emoji.
 */
import {
  describeLastMessage,
  describeReplySnippet,
  getAttachmentName,
  getVisibleText,
  isEmojiOnly,
  parseKnowledgeArticle,
} from '@/modules/messenger/lib/message-text';

const ARTICLE = '[KNOWLEDGE_ARTICLE]:';

// Only the first line counts: with nothing after the prefix the fallback is used, not the second
// line.
it.each([
  ['📎 Файл: Договор.pdf\nвторая строка', 'Договор.pdf'],
  ['📎 Договор.pdf  ', 'Договор.pdf'],
  ['📎 Файл: \nвторая строка', 'Файл'],
  ['Договор.pdf', 'Файл'],
])('the file of %j is called %s', (text, name) => {
  expect(getAttachmentName(text)).toBe(name);
});

// The paperclip hides a text only in a picture or file message.
it.each([
  ['text', '📎 купить скрепки', '📎 купить скрепки'],
  ['file', '📎 Файл: Договор.pdf', ''],
  ['image', '📷 Изображение', ''],
  ['image', 'Моя новая обложка', 'Моя новая обложка'],
])('of a message of type %s with %j a bubble shows %j', (messageType, message, shown) => {
  expect(getVisibleText({ message, messageType })).toBe(shown);
});

// A number as id isn't accepted, and broken JSON still yields an article, only without an id.
it.each([
  ['Привет', null],
  [`${ARTICLE}{"id":"7","title":"Обложка"}`, { id: '7', title: 'Обложка' }],
  [`${ARTICLE}{"id":7,"title":""}`, { id: null, title: 'Статья базы знаний' }],
  [`${ARTICLE}{broken`, { id: null, title: 'Статья базы знаний' }],
  [`${ARTICLE}null`, { id: null, title: 'Статья базы знаний' }],
])('%s names the article %j', (text, article) => {
  expect(parseKnowledgeArticle(text)).toEqual(article);
});

// Spaces are trimmed before the 200 are counted. After 198 letters the family emoji no longer fits
// and is dropped whole, not split.
it.each([
  ['text', ` ${'а'.repeat(200)} `, 'а'.repeat(200)],
  ['text', 'а'.repeat(201), `${'а'.repeat(200)}…`],
  ['text', `${'а'.repeat(198)}👨‍👩‍👧 дома`, `${'а'.repeat(198)}…`],
  ['text', `${ARTICLE}{"title":"Обложка"}`, 'Статья: Обложка'],
  ['image', 'Моя новая обложка', '[Изображение]'],
  ['file', '📎 Файл: Договор.pdf', 'Договор.pdf'],
])('a quote of type %s with %j reads %j', (messageType, message, quote) => {
  expect(describeReplySnippet({ message, messageType })).toBe(quote);
});

it.each([
  [null, 'Нет сообщений'],
  ['', 'Нет сообщений'],
  [`${ARTICLE}{"title":"Обложка"}`, 'Статья: Обложка'],
  ['Привет', 'Привет'],
])('a list shows %j as %s', (text, shown) => {
  expect(describeLastMessage(text)).toBe(shown);
});

// Three emoji are the most; digits don't count as pictographs.
it.each([
  ['👍', true],
  ['👍 👍\n👍', true],
  ['👨‍👩‍👧‍👦', true],
  ['🇷🇺', true],
  ['❤️', true],
  ['👍🏽', true],
  ['👍👍👍👍', false],
  ['Ура 👍', false],
  ['12', false],
  ['  ', false],
])('%s is shown large: %s', (text, isLarge) => {
  expect(isEmojiOnly(text)).toBe(isLarge);
});
