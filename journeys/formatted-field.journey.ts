/*
 * Types into the post editor and compares its text, formatted runs and caret with what a user
 * would expect. Each test opens a fresh editor through `openField`, then sends keys to whatever
 * has the focus, so a step that moves the focus decides where the next keys land. Text and caret
 * are read straight from the DOM, and `expect.poll` repeats the reading where the editor may still
 * be catching up. Pauses after caret moves let the editor learn the new position before a button
 * takes over.
 */
import type { Locator, Page } from '@playwright/test';

import { expect, test } from '@/journeys/support/journey';
import { watchDraws } from '@/journeys/support/react-draws';

// The paste test writes to the clipboard from inside the page, which the browser refuses without
// permission.
test.use({ permissions: ['clipboard-read', 'clipboard-write'] });

/**
 * Line breaks are expected as real "\n" characters, which textContent returns as they are.
 */
const read = (field: Locator) => field.evaluate((element) => element.textContent);

/**
 * Stretches a copy of the selection back to the start of the field and measures its text, so the
 * real selection stays put. The result is the end of the selection in UTF-16 units: an emoji such
 * as 🎧 counts as 2. It throws if the page has no selection.
 */
const readCaret = (field: Locator) =>
  field.evaluate((element) => {
    const range = getSelection()!.getRangeAt(0).cloneRange();
    range.setStart(element, 0);
    return range.toString().length;
  });

/** A busy browser tells of the caret only after a moment. */
const letCaretRest = (page: Page) => page.waitForTimeout(100);

/**
 * Nothing clicks the field: the editor must take the focus by itself, and waiting for that keeps
 * the first keys from getting lost.
 */
async function openField(page: Page): Promise<Locator> {
  await page.goto('/posts/new');
  const field = page.getByRole('textbox', { name: 'Текст поста' });
  await expect(field).toBeFocused();
  return field;
}

test('formats show while one types, and the text goes back step by step', async ({ page }) => {
  const field = await openField(page);
  const runs = field.locator('span');
  await page.keyboard.type('Новый сингл 🎧');
  for (let i = 0; i < 8; i++) await page.keyboard.press('Shift+ArrowLeft');
  await letCaretRest(page);
  await page.getByRole('button', { name: 'Жирный' }).tap();
  // Whitespace at the ends of a run is ignored here, so this settles the words in each run and not
  // which run holds the space.
  await expect(runs).toHaveText(['Новый ', 'сингл 🎧']);
  await expect(runs.last()).toHaveCSS('font-family', /650/);
  // Collapses the selection to its end, so "!" extends the bold run and does not replace it.
  await page.keyboard.press('ArrowRight');
  await page.keyboard.type('!');
  await expect(runs).toHaveText(['Новый ', 'сингл 🎧!']);

  // Windows line breaks have to arrive in the field as a single "\n".
  await page.evaluate(() => navigator.clipboard.writeText('раз\r\nдва'));
  await page.keyboard.press('Control+v');
  await expect.poll(() => read(field)).toBe('Новый сингл 🎧!раз\nдва');
  await page.keyboard.press('Control+z');
  await expect.poll(() => read(field)).toBe('Новый сингл 🎧!');
  // One undo removes the whole paste and puts the caret behind the "!", at 15.
  expect(await readCaret(field)).toBe('Новый сингл 🎧!'.length);
  await page.keyboard.press('Control+Shift+z');
  await expect.poll(() => read(field)).toBe('Новый сингл 🎧!раз\nдва');
});

test('an address is put in once at the caret, which goes on behind it', async ({ page }) => {
  const field = await openField(page);
  await page.keyboard.type('Слушать:  — всем');
  // Seven steps back pass " — всем" and leave the caret between the two spaces.
  for (let i = 0; i < 7; i++) await page.keyboard.press('ArrowLeft');
  await letCaretRest(page);
  await page.getByRole('button', { name: 'Вставить ссылку' }).tap();
  await page.getByLabel('Адрес ссылки').fill('a.io');
  // The second click of the pair must not put the address in again.
  await page.getByRole('button', { name: 'Вставить', exact: true }).dblclick();
  await expect.poll(() => read(field)).toBe('Слушать: https://a.io — всем');
  await expect(page.getByLabel('Адрес ссылки')).toBeHidden();
  await field.focus();
  await page.keyboard.type('!');
  await expect.poll(() => read(field)).toBe('Слушать: https://a.io! — всем');
});

test('typing draws the publishing buttons no more than once', async ({ page }) => {
  // Watching starts before the page is opened, so the first draws are counted too.
  const countDraws = await watchDraws(page, ['busyAction', 'onPublishNow']);
  const field = await openField(page);
  await page.keyboard.type('а');
  await expect(page.getByRole('button', { name: 'Опубликовать сейчас' })).toBeEnabled();
  expect(await countDraws()).toBeGreaterThan(0);
  await page.keyboard.type('бвгд');
  await expect.poll(() => read(field)).toBe('абвгд');
  // The count can be 0 here only because each reading starts afresh. The first letter enables the
  // buttons; later letters change nothing for them.
  expect(await countDraws()).toBe(0);
});

test('a word under composition is left alone until it is complete', async ({ page, context }) => {
  const field = await openField(page);
  // Composition can't be produced with ordinary key presses, so it goes through the DevTools
  // protocol, which ties this test to Chromium.
  const keyboard = await context.newCDPSession(page);
  const compose = (text: string) =>
    keyboard.send('Input.imeSetComposition', {
      text,
      selectionStart: text.length,
      selectionEnd: text.length,
    });
  await page.keyboard.type('до ');
  await page.getByRole('button', { name: 'Жирный' }).tap();
  await compose('пос');
  // Replaces "пос" and is not added to it; the insertText below then completes the word. Bold,
  // chosen with nothing selected, must hold through all of this.
  await compose('после');
  await keyboard.send('Input.insertText', { text: 'после' });
  await expect(field.locator('span')).toHaveText(['до ', 'после']);
  await page.keyboard.type('!');
  await expect(field.locator('span')).toHaveText(['до ', 'после!']);
});

test('nothing passes the limit, and the caret comes back with the focus', async ({ page }) => {
  const field = await openField(page);
  const length = () => field.evaluate((element) => element.textContent!.length);
  await page.keyboard.insertText('я'.repeat(5000));
  await page.keyboard.type('я');
  expect(await length()).toBe(5000);
  for (let i = 0; i < 3; i++) await page.keyboard.press('Backspace');
  // After three deletions there is room for 3 units: the line break takes 1 and the first emoji 2,
  // so the second emoji is left out.
  await page.keyboard.insertText('\n🎧🎧');
  expect(await length()).toBe(5000);
  // Moves the caret off the end, so that a field which merely jumps to the end on focus would be
  // caught.
  await page.keyboard.press('ArrowLeft');
  const caret = await readCaret(field);
  await letCaretRest(page);
  await field.blur();
  await field.focus();
  expect(await readCaret(field)).toBe(caret);
});
